import { generateRandomValue } from '#/utils/random';
import platformFlags from '../flags';
import type { GetProviderToken, IsProviderKnown, SocialProvider } from './types';

export type { SocialProvider } from './types';

/** iPhones and iPads have a system dialog for signing in with Apple, so they need no web page for it. */
const hasOwnSheet = (provider: SocialProvider) =>
  provider === 'APPLE' && platformFlags.isIOS && !platformFlags.isTV;

async function askAppleSheet() {
  const apple = await import('expo-apple-authentication');
  const { FULL_NAME, EMAIL } = apple.AppleAuthenticationScope;
  try {
    const { user, identityToken } = await apple.signInAsync({
      requestedScopes: [FULL_NAME, EMAIL],
    });
    const state = await apple.getCredentialStateAsync(user);
    const isValid = state === apple.AppleAuthenticationCredentialState.AUTHORIZED;
    return (isValid && identityToken) || undefined;
  } catch (failure) {
    if ((failure as { code?: string }).code === 'ERR_REQUEST_CANCELED') return undefined;
    throw failure;
  }
}

/**
 * Providers send the result of a sign-in to `redirectUrl`, a page of the streaming service. That page opens the app
 * again with this address.
 */
const returnAddress = 'mivo://social-sign-in';

const providers = {
  GOOGLE: {
    page: 'https://accounts.google.com/o/oauth2/v2/auth',
    clientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID,
    redirectUrl: process.env.EXPO_PUBLIC_GOOGLE_REDIRECT_URL,
    asks: { scope: 'openid email profile', response_type: 'token', prompt: 'select_account' },
    token: 'access_token',
  },
  FACEBOOK: {
    page: 'https://www.facebook.com/dialog/oauth',
    clientId: process.env.EXPO_PUBLIC_FACEBOOK_CLIENT_ID,
    redirectUrl: process.env.EXPO_PUBLIC_FACEBOOK_REDIRECT_URL,
    asks: { scope: 'public_profile,email', response_type: 'token' },
    token: 'access_token',
  },
  APPLE: {
    page: 'https://appleid.apple.com/auth/authorize',
    clientId: process.env.EXPO_PUBLIC_APPLE_CLIENT_ID,
    redirectUrl: process.env.EXPO_PUBLIC_APPLE_REDIRECT_URL,
    asks: { scope: 'name email', response_type: 'code id_token', response_mode: 'form_post' },
    token: 'id_token',
  },
};

export const isProviderKnown: IsProviderKnown = (provider) =>
  hasOwnSheet(provider) || (!!providers[provider].clientId && !!providers[provider].redirectUrl);

export const getProviderToken: GetProviderToken = async (provider) => {
  if (hasOwnSheet(provider)) return askAppleSheet();
  const { page, clientId, redirectUrl, asks, token } = providers[provider];
  if (!clientId || !redirectUrl) throw new Error(`This build has no client id for ${provider}`);

  const state = generateRandomValue(16);
  const { getShaHashValue } = await import('#/utils/hash');
  const query = new URLSearchParams({
    ...asks,
    client_id: clientId,
    redirect_uri: redirectUrl,
    state,
    nonce: getShaHashValue(generateRandomValue(16)),
  });
  // Imported only here, because the package fails on import on tvOS, which has no browser.
  const { openAuthSessionAsync } = await import('expo-web-browser');
  const result = await openAuthSessionAsync(`${page}?${query}`, returnAddress);
  if (result.type !== 'success') return undefined;

  const answer = new URLSearchParams(result.url.replace(/^[^?#]*[?#]/, ''));
  // Without this check, a forged answer could sign the viewer in to a stranger's account.
  if (answer.get('state') !== state) throw new Error('The answer belongs to another sign-in');
  return answer.get(token) ?? undefined;
};

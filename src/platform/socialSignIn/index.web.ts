import { confirmInPlace, hasStandIns } from '../standInDialog.web';
import type { GetProviderToken, IsProviderKnown } from './types';

export type { SocialProvider } from './types';

const names = { GOOGLE: 'a Google', FACEBOOK: 'a Facebook', APPLE: 'an Apple' };

export const isProviderKnown: IsProviderKnown = () => hasStandIns;

/** Returns a made-up token, which only the demo backend accepts. In browsers the app never contacts the provider. */
export const getProviderToken: GetProviderToken = async (provider) => {
  const isWilling = await confirmInPlace(`Sign in with ${names[provider]} account made up here?`, {
    yes: 'Continue',
    no: 'Cancel',
  });
  return isWilling ? `demo-${provider.toLowerCase()}-viewer` : undefined;
};

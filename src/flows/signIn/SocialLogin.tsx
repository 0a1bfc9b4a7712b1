/*
 * Offers one button for each social provider that the platform knows, above links to the terms and
 * the privacy policy. A press runs two steps in order: `getProviderToken` gets a token from the
 * provider, then `signIn.signInBy` exchanges it for a session at the service. The token step has
 * its own page call, while the second step uses the one the parent passes in. A failure in either
 * step is reported to analytics and shown as a toast.
 */
import { StyleSheet, Text, View } from 'react-native';
import { gaEvents, logGAEvent } from '#/analytics';
import { colors, failureToast, normalize, typography } from '#/components';
import { SSO } from '#/constants/account';
import { useText } from '#/localisation';
import { getProviderToken, isProviderKnown } from '#/platform/socialSignIn';
import { usePageCall } from '#/services/fetching/oneCall';
import { socialLogin } from '#/services/signIn';
import { PageLinks } from './PageLinks';
import { SocialSignInButton } from './SocialSignInButton';
import type { SignInCall } from './useSignInCall';

/**
 * Computed once, when the module loads. If no provider passes the filter, the heading and the row
 * of buttons are left out, but the page links still appear.
 */
const providers = Object.values(SSO).filter(isProviderKnown);

export function SocialLogin({ signIn }: { signIn: Pick<SignInCall, 'signInBy' | 'isBusy'> }) {
  const text = useText();
  const { run } = usePageCall();

  // The steps have separate `try` blocks because their reports name the provider differently. For
  // Facebook, a failure to get the token is logged with "META", but a refusal by the service with
  // "FACEBOOK".
  const signInWith = async (provider: keyof typeof SSO) => {
    // Analytics expects "META" instead of "FACEBOOK" in events that are sent before the token arrives.
    const asked = provider === SSO.FACEBOOK ? 'META' : provider;
    // The e-mail address stays empty because the account is only known once the service has
    // answered.
    const reportFailure = (login_type: string, failure: unknown) =>
      logGAEvent(gaEvents.LOGIN_FAILURE, {
        email: '',
        login_type,
        error: (failure as Error).message,
      });

    logGAEvent(gaEvents.LOGIN_SOCIAL, { login_type: asked });
    let token: string | undefined;
    try {
      token = await run(() => getProviderToken(provider));
    } catch (failure) {
      reportFailure(asked, failure);
      return failureToast(failure);
    }
    // A missing token without an exception counts as a cancellation, so the viewer sees no toast
    // and the service gets no request.
    if (!token) {
      // Analytics expects a failure event for a cancelled sign-in, but only with Google.
      if (provider === SSO.GOOGLE) reportFailure(asked, new Error('Cancelled'));
      return;
    }

    const body = { socialLoginAccessToken: token, socialLoginType: provider };
    try {
      // When this resolves with a session, `signInBy` has already stored it and left the form. It
      // resolves with undefined if the account has reached its device limit. The page for removing
      // devices then completes the sign-in, so no success is logged here.
      const session = await signIn.signInBy(() => socialLogin(body));
      const email = session?.subscriber?.email;
      if (session) logGAEvent(gaEvents.LOGIN_SOCIAL_SUCCESS, { email, login_type: provider });
    } catch (failure) {
      reportFailure(provider, failure);
      failureToast(failure);
    }
  };

  return (
    <View style={styles.block}>
      {providers.length > 0 && (
        <>
          <Text role="heading" aria-level={2} style={styles.heading}>
            {text('sign_in_with_social_media')}
          </Text>
          <View style={styles.providers}>
            {providers.map((provider) => (
              <SocialSignInButton
                key={provider}
                provider={provider}
                onPress={() => signInWith(provider)}
                disabled={signIn.isBusy}
              />
            ))}
          </View>
        </>
      )}
      <PageLinks
        before="by_clicking_proceed"
        links={[
          ['terms_and_conditions', 'TERMS_AND_CONDITIONS'],
          ['Privacy_Policy', 'PRIVACY_POLICY'],
        ]}
        between="&"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: normalize(16), paddingVertical: normalize(28) },
  heading: {
    ...typography.label,
    color: colors.textSoft,
  },
  providers: { flexDirection: 'row', gap: normalize(20) },
});

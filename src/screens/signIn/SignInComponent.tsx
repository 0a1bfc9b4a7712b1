/*
 * Frames the whole sign-in flow and shows one step of it at a time. `useSignIn` owns the state,
 * and its `currentLayout` picks the component from `steps`. Each step receives the same `signIn`
 * object and moves the flow on by changing the layout, so the steps share data without route
 * changes. Going back, whether by the button here or the platform, runs through `signIn.goBack`
 * until the first step is reached.
 */
import { type ComponentType, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { gaEvents, logGAEvent } from '#/analytics';
import { AppLogo, GradientWrapper, IconButton, normalize } from '#/components';
import { useText } from '#/localisation';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import { useSwipeBack } from '#/navigation/useSwipeBack';
import platformFlags from '#/platform/flags';
import { useBack } from '#/platform/focus';
import { fetchFeatureFlag } from '#/services/configuration';
import { ForgotPassword } from './ForgotPassword';
import { LanguagePicker } from './LanguagePicker';
import { Login } from './Login';
import { OtpScreen } from './OtpScreen';
import { Password } from './Password';
import { ResetPassword } from './ResetPassword';
import { SignUp } from './SignUp';
import { type SignIn, useSignIn } from './useSignIn';

/**
 * The `Record` type demands an entry for every layout, so a layout added in `useSignIn` without a
 * component here fails to compile.
 */
const steps: Record<SignIn['currentLayout'], ComponentType<{ signIn: SignIn }>> = {
  LOGIN: Login,
  SIGN_UP: SignUp,
  PASSWORD: Password,
  OTP: OtpScreen,
  FORGOT_PASSWORD: ForgotPassword,
  RESET_PASSWORD: ResetPassword,
};

export function SignInComponent() {
  const text = useText();
  const { top, bottom } = useSafeAreaInsets();
  // The default covers visits without a `fromScreen` parameter, so the event below still carries a
  // string.
  const { fromScreen = '' } = useRouteParams<'SignInComponent'>();
  const navigation = useAppNavigation();
  const signIn = useSignIn();
  const Step = steps[signIn.currentLayout];

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useEffect(() => {
    logGAEvent(gaEvents.REGISTER_LOGIN_INITIATE, { screen_name: fromScreen });
    // `Login` needs the feature flags, which other pages only fetch for signed-in viewers.
    fetchFeatureFlag().catch(() => {});
  }, []);

  useBack(() => {
    // On the first step there is no earlier step to return to, so the press is declined with
    // false. The same goes for a page that isn't in focus, which would otherwise change its step
    // unseen. True reports the press as handled.
    if (signIn.isAtStart || !navigation.isFocused()) return false;
    signIn.goBack();
    return true;
  });
  // Gets the same condition, since only on the first step does going back mean leaving the page.
  useSwipeBack(signIn.isAtStart);

  return (
    <GradientWrapper>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        bounces={false}
        contentContainerStyle={[
          styles.page,
          { paddingTop: top + normalize(8), paddingBottom: bottom + normalize(24) },
        ]}
      >
        <View style={styles.topRow}>
          {signIn.isAtStart ? (
            <View />
          ) : (
            <IconButton icon="BackArrow" label={text('back')} onPress={signIn.goBack} />
          )}
          <LanguagePicker />
        </View>
        <AppLogo style={styles.logo} />
        <View style={styles.step}>
          <Step signIn={signIn} />
        </View>
      </ScrollView>
    </GradientWrapper>
  );
}

/**
 * `space-between` is the reason for the empty `View` in the top row on the first step: as the only
 * child, the language picker would move to the left edge. `flexGrow` lets short steps fill the
 * page while long ones still scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', paddingHorizontal: normalize(16) },
  topRow: {
    alignSelf: 'stretch',
    minHeight: normalize(44),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  logo: {
    width: normalize(120),
    height: normalize(44),
    marginTop: normalize(platformFlags.isTab ? 96 : 12),
    marginBottom: normalize(12),
  },
  step: { width: '100%', maxWidth: normalize(440) },
});

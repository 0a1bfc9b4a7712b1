/*
 * Switches between the ways to sign in on one page, without navigating. `way` decides what is
 * drawn: the tabs with the password or sign-up form, or a page with a title that asks for a code.
 * The password form and the social sign-in share one `signIn`, so both see the same state of a
 * running call.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppLogo, formColumn, normalize, ScrollPage, TabBar, TextLink } from '#/components';
import { SocialLogin } from '#/flows/signIn/SocialLogin';
import { useSignInCall } from '#/flows/signIn/useSignInCall';
import { useText } from '#/localisation';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { useBack } from '#/platform/focus';
import type { OnboardFlow } from '../../olderCodes';
import { useSteps } from '../../steps';
import { CodeForm } from './CodeForm';
import { PasswordForm } from './PasswordForm';
import { SignUpForm } from './SignUpScreen';

/**
 * Keys are the ways that have a tab, in the order of the tabs; values are text keys.
 */
const tabs = { PASSWORD: 'signIn', SIGN_UP: 'signUp' };
const formTitles = { SIGN_IN: 'sign_in_with_otp', FORGOT_PASSWORD: 'forgotPassword' };

type Way = 'PASSWORD' | OnboardFlow;

/**
 * Where this is false, the type leaves just the keys of `formTitles`, so the title can be looked
 * up without a fallback.
 */
const isTab = (way: Way): way is keyof typeof tabs => way in tabs;

export function LoginComponent() {
  const text = useText();
  const { isFocused } = useSteps();
  const [way, setWay] = useState<Way>('PASSWORD');
  const signIn = useSignInCall();

  // Has to stay the same function between renders. A new one would run the focus effect again
  // after each choice and set `way` back to 'PASSWORD' at once.
  const startOver = useCallback(() => setWay('PASSWORD'), []);
  useFocusEffect(startOver);
  useBack(() => {
    // With SIGN_IN or FORGOT_PASSWORD on screen, going back leads to the password tab. On a tab,
    // or while another page has the focus, the press isn't claimed here.
    if (isTab(way) || !isFocused()) return false;
    startOver();
    return true;
  });

  if (!isTab(way)) {
    return (
      <ScrollPage title={text(formTitles[way])} onBackPress={startOver} contentStyle={formColumn}>
        <CodeForm flowType={way} />
      </ScrollPage>
    );
  }
  return (
    <ScrollPage contentStyle={formColumn}>
      <AppLogo style={styles.logo} />
      <TabBar
        tabs={Object.entries(tabs).map(([key, title]) => ({ key, title: text(title) }))}
        selected={way}
        onSelect={(key) => setWay(key as Way)}
      />
      {way === 'SIGN_UP' ? (
        <SignUpForm />
      ) : (
        <>
          <PasswordForm signIn={signIn} />
          <View>
            <TextLink label={text('sign_in_with_otp')} onPress={() => setWay('SIGN_IN')} />
            <TextLink label={text('forgotPassword')} onPress={() => setWay('FORGOT_PASSWORD')} />
            <TextLink
              label={text('skipForNow')}
              onPress={() => ResetStack(routeNames.HOME_SCREEN)}
            />
          </View>
          <SocialLogin signIn={signIn} />
        </>
      )}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', width: normalize(120), height: normalize(44) },
});

/*
 * Asks for an identifier and sends the viewer on according to what the backend knows about it.
 * `proceed` runs `findAccount` with a captcha proof: a new identifier goes to the one-time code,
 * while an existing account goes to the password step or, if codes are allowed, to a sheet that
 * offers both ways. Choosing the code there runs `signInWithCode`, which requests one before
 * changing the step.
 */
import { useState } from 'react';
import { gaEvents, logGAEvent } from '#/analytics';
import { TextLink } from '#/components';
import { isOtpLimit, showOtpFailure } from '#/components/otp';
import { FLOW_TYPE, LOGIN_FLOW_LAYOUTS } from '#/constants/account';
import { IdentifierForm } from '#/flows/signIn/IdentifierForm';
import { SocialLogin } from '#/flows/signIn/SocialLogin';
import { useText } from '#/localisation';
import { fetchSignInWithOTPUpdated } from '#/services/signIn';
import { useAppSelector } from '#/store';
import { identifierBody, isPhoneNumber } from '#/utils/identifier';
import { findAccount } from './findAccount';
import { SignInOptionModal } from './SignInOptionModal';
import { StepCard } from './StepCard';
import { useCaptcha } from './useCaptcha';
import { contactParameters, type SignIn } from './useSignIn';

/** The first step of signing in. Viewers with an account then enter a password or one-time code, others sign up. */
export function Login({ signIn }: { signIn: SignIn }) {
  const text = useText();
  const { identifier } = signIn;
  const { withProof, captcha } = useCaptcha(signIn.cancel);
  const codesFor = useAppSelector((state) => state.auth.featureFlags.login);
  const [isChoosing, setChoosing] = useState(false);

  // The flag is chosen by the kind of identifier. For a phone number with `mobileNumber_with_OTP`
  // false, `canUseCode` is false even if `emailID_with_OTP` is true, and an existing account goes
  // straight to the password step.
  const isPhone = isPhoneNumber(identifier);
  // While the feature flags load, the app offers one-time codes.
  const canUseCode =
    !codesFor || (isPhone ? codesFor.mobileNumber_with_OTP : codesFor.emailID_with_OTP);

  const proceed = async () => {
    const contact = contactParameters(identifier);
    logGAEvent(isPhone ? gaEvents.REGISTER_LOGIN_MN : gaEvents.REGISTER_LOGIN_EMAIL, contact);
    try {
      const account = await signIn.run(() =>
        withProof((proof) => findAccount({ ...identifierBody(identifier), ...proof })),
      );
      if (account === 'new') {
        logGAEvent(gaEvents.REGISTER_OTP_ENTER, contact);
        // `findAccount` has already requested the sign-up code by the time it answers 'new', so
        // requesting one here would send a second.
        signIn.showOtp(FLOW_TYPE.SIGN_UP);
      } else if (canUseCode) {
        // No code has been requested at this point. That waits for the viewer's choice, so signing
        // in by password uses up none.
        setChoosing(true);
      } else {
        signIn.setCurrentLayout(LOGIN_FLOW_LAYOUTS.password);
      }
    } catch (failure) {
      showOtpFailure(failure);
    }
  };

  const signInWithCode = async () => {
    setChoosing(false);
    try {
      await signIn.run(() => fetchSignInWithOTPUpdated(identifierBody(identifier)));
    } catch (failure) {
      showOtpFailure(failure);
      // At the limit the backend sends no further code, but the viewer may still have a valid one to enter.
      if (!isOtpLimit(failure)) return;
    }
    // Reached after a code was sent or when the limit was hit. Any other failure has returned
    // above and leaves the viewer on this step.
    signIn.showOtp(FLOW_TYPE.SIGN_IN);
  };

  return (
    <>
      <StepCard
        title={text('login_register')}
        info={text('login_with_your')}
        onClose={signIn.close}
      >
        <IdentifierForm identifier={identifier} onProceed={proceed} isBusy={signIn.isBusy} />
        <TextLink label={text('ResetPassword')} onPress={signIn.recoverPassword} />
      </StepCard>
      <SocialLogin signIn={signIn} />
      <SignInOptionModal
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        onPassword={() => signIn.setCurrentLayout(LOGIN_FLOW_LAYOUTS.password)}
        onCode={signInWithCode}
      />
      {captcha}
    </>
  );
}

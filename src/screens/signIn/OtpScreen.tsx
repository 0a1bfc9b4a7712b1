/*
 * Takes the one-time code and verifies it for whichever flow led here. `onVerifyPress` guards and
 * reports, while `confirm` talks to the backend: signing in opens a session directly, and the
 * other flows only verify the code and then switch the layout. Wrong codes leave the viewer here
 * with the message under the boxes. Resending is offered through `OtpTimer` until `endResends`
 * withdraws it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { gaEvents, logGAEvent } from '#/analytics';
import {
  AlertText,
  CodeBoxes,
  colors,
  FONTS,
  OtpTimer,
  RoundButton,
  typography,
  useCodeEntry,
} from '#/components';
import { isOtpLimit, recordGenerateOtp, showOtpFailure, useOtpResend } from '#/components/otp';
import { FLOW_TYPE, LOGIN_FLOW_LAYOUTS } from '#/constants/account';
import { useRichText, useText } from '#/localisation';
import { failureText } from '#/services/failures';
import { otpVerifyUpdated, signInWithOtp } from '#/services/signIn';
import { identifierBody } from '#/utils/identifier';
import { StepCard } from './StepCard';
import { contactParameters, type SignIn } from './useSignIn';

/**
 * Keyed by the value of `flowType`. An undefined entry means that a resend in that flow logs no
 * event.
 */
const resendEvents = {
  SIGN_IN: undefined,
  SIGN_UP: gaEvents.REGISTER_OTP_RESEND,
  FORGOT: gaEvents.FORGOT_PASSWORD_OTP_RESEND,
};

const failureEvents = {
  SIGN_IN: undefined,
  SIGN_UP: gaEvents.REGISTER_OTP_FAILURE,
  FORGOT: gaEvents.FORGOT_PASSWORD_FAILURE,
};

/** `flowType` decides what follows the one-time code: signing in, creating an account or setting a new password. */
export function OtpScreen({ signIn }: { signIn: SignIn }) {
  const text = useText();
  const richText = useRichText();
  const { identifier, flowType } = signIn;
  // Built anew on each render, so it would be a changed dependency every time if an effect listed
  // it.
  const recipient = { ...identifier, flowType };
  const contact = contactParameters(identifier);
  /** The backend's message about a wrong code. */
  const [error, setError] = useState('');
  const { canResend, endResends, resend } = useOtpResend(recipient);
  const entry = useCodeEntry({
    nonDigits: 'accept',
    focusAfter: 1000,
    onEmpty: () => setError(''),
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: once per visit of this step
  useEffect(() => recordGenerateOtp(recipient, false), []);

  const confirm = async () => {
    // The 'phoneNumber' argument names the field under which a number is sent, and `flowType`
    // tells the backend which kind of code it is checking.
    const body = { ...identifierBody(identifier, 'phoneNumber'), otp: entry.code, flowType };
    if (flowType === FLOW_TYPE.SIGN_IN) {
      // The code itself is the credential here, so no separate verification comes first and no
      // further step is set.
      await signIn.signInBy(() => signInWithOtp(body));
      return;
    }
    const { data } = await signIn.run(() => otpVerifyUpdated(body));
    if (flowType === FLOW_TYPE.FORGOT) {
      logGAEvent(gaEvents.FORGOT_PASSWORD_CONFIRM, contact);
      // The token goes into a ref on the shared `signIn`, because this step disappears with the
      // layout change. `ResetPassword` later sends it as `userResetToken`. An answer without a
      // token stores an empty string.
      signIn.resetToken.current = data?.userToken ?? '';
      signIn.setCurrentLayout(LOGIN_FLOW_LAYOUTS.resetPassword);
    } else {
      signIn.setCurrentLayout(LOGIN_FLOW_LAYOUTS.signUp);
    }
  };

  const onVerifyPress = async () => {
    // The button is disabled for an incomplete code, but submitting from the keyboard calls this
    // function too and needs its own check.
    if (!entry.isComplete) return;
    try {
      await confirm();
    } catch (failure) {
      const message = failureText(failure);
      const event = failureEvents[flowType];
      if (event) logGAEvent(event, { ...contact, error: message });
      setError(message);
      entry.focus();
      // At the limit the inline message is not enough: `endResends` withdraws the resend timer,
      // and the general failure display explains the limit. The boxes stay usable for a code that
      // was already received.
      if (isOtpLimit(failure)) {
        endResends();
        showOtpFailure(failure);
      }
    }
  };

  const onResendPress = () => {
    const event = resendEvents[flowType];
    if (event) logGAEvent(event, contact);
    return resend();
  };

  return (
    <StepCard
      title={text('otp_to_verify')}
      info={
        <>
          {richText('we_have_sent_otp', {
            address: <Text style={styles.recipient}>{identifier.userName}</Text>,
          })}
          {`\n${text('verify_otp_to_process')}`}
        </>
      }
    >
      <Text style={styles.label}>{text('enter_pin')}</Text>
      <CodeBoxes
        entry={entry}
        label={text('enter_pin')}
        error={!!error}
        onSubmitEditing={onVerifyPress}
      />
      {!!error && <AlertText style={styles.error}>{error}</AlertText>}
      <RoundButton
        text={text('verify')}
        onPress={onVerifyPress}
        disabled={!entry.isComplete || signIn.isBusy}
        loading={signIn.isBusy}
      />
      {canResend && <OtpTimer resendOtp={onResendPress} />}
    </StepCard>
  );
}

const styles = StyleSheet.create({
  recipient: { color: colors.text, fontFamily: FONTS.ROBOTO_BOLD },
  label: typography.label,
  error: {
    ...typography.body,
    color: colors.dangerText,
  },
});

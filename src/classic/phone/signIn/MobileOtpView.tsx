/*
 * Takes the one-time code and tells where it was sent and what it is for. `useCodeEntry` holds the
 * digits, and `useCodeStep` gets that entry and returns the actions for verifying and sending
 * again. The button needs a complete code and no running call, while the keyboard calls `verify`
 * directly.
 */
import { StyleSheet, Text } from 'react-native';
import {
  CodeBoxes,
  colors,
  FONTS,
  formColumn,
  OtpTimer,
  RoundButton,
  ScrollPage,
  typography,
  useCodeEntry,
} from '#/components';
import { useRichText, useText } from '#/localisation';
import { useFetched } from '#/services/fetching/fetched';
import { type AccountIdentifier, isPhoneNumber } from '#/utils/identifier';
import { getEncrypedEmail } from '#/utils/text';
import { useCodeStep } from '../../useCodeStep';

/** Text keys of the sentences that say what the one-time code is for. */
const reasons = {
  SIGN_IN: 'please_verify_otp_signIn',
  SIGN_UP: 'verify_otp_to_process',
  FORGOT_PASSWORD: 'please_verify_otp_forgot',
};

/**
 * Gives the address in the form that is shown on the page, by the kind of identifier. The module
 * with the phone number rules is loaded when a number has to be shown, so an email address doesn't
 * need it.
 */
async function mask(identifier: AccountIdentifier) {
  if (!isPhoneNumber(identifier)) return getEncrypedEmail(identifier.userName);
  const { maskPhoneNumber } = await import('#/components/fields/CountryCodeInput');
  return maskPhoneNumber(identifier.userName);
}

export function MobileOtpView() {
  const text = useText();
  const richText = useRichText();
  const entry = useCodeEntry({ focusAfter: 400 });
  const { flowType, identifier, isBusy, verify, resend } = useCodeStep(entry);
  // `mask` returns a promise, which can't be drawn, so its answer comes through `useFetched`.
  const { answer: recipient } = useFetched(() => mask(identifier));

  return (
    <ScrollPage title={text('enter_otp')} contentStyle={formColumn}>
      <Text style={styles.text}>
        {richText('we_have_sent_otp', {
          address: <Text style={styles.recipient}>{recipient}</Text>,
        })}
        {`\n${text(reasons[flowType])}`}
      </Text>
      <CodeBoxes entry={entry} label={text('enter_otp')} onSubmitEditing={verify} />
      <OtpTimer resendOtp={resend} />
      <RoundButton
        text={text('verify')}
        onPress={verify}
        loading={isBusy}
        disabled={!entry.isComplete || isBusy}
      />
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  text: typography.paragraph,
  recipient: { color: colors.text, fontFamily: FONTS.ROBOTO_BOLD },
});

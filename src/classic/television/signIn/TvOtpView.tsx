/*
 * Takes the code that was sent to the viewer and has it verified, or requests another one.
 * `useCodeEntry` holds the digits, and `useCodeStep` reads them for the request and decides which
 * page follows.
 */
import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { CodeBoxes, colors, FONTS, OtpTimer, textSizes, useCodeEntry } from '#/components';
import { useRichText, useText } from '#/localisation';
import { useCodeStep } from '../../useCodeStep';
import { FormPage } from '../FormPage';
import { focus, TvButton } from '../kit';

export function TvOtpView() {
  const text = useText();
  const richText = useRichText();
  const entry = useCodeEntry();
  const { identifier, isBusy, verify, resend } = useCodeStep(entry);

  // Moves the focus to the button when the last digit is in, without submitting. Clearing the
  // entry turns `isComplete` false again, so completing the next code moves the focus once more.
  useEffect(() => {
    if (entry.isComplete) focus('verify');
  }, [entry.isComplete]);

  // Clears the boxes only after a new code was sent; after a failure the typed digits stay. The
  // result is handed on to `OtpTimer`.
  const resendAndStartOver = async () => {
    const isSent = await resend(entry.code);
    if (isSent) entry.clear();
    return isSent;
  };

  return (
    <FormPage
      title={text('enter_otp')}
      note={
        <>
          {richText('we_have_sent_otp', {
            address: <Text style={styles.recipient}>{identifier.userName}</Text>,
          })}
          {`\n${text('please_verify_otp')}`}
        </>
      }
    >
      <CodeBoxes entry={entry} label={text('enter_otp')} onSubmitEditing={verify} />
      <OtpTimer style={styles.timer} resendOtp={resendAndStartOver} />
      <TvButton
        focusId="verify"
        buttonText={text('verify')}
        disabled={!entry.isComplete}
        loading={isBusy}
        onPress={verify}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  recipient: { color: colors.text, fontFamily: FONTS.ROBOTO_BOLD },
  timer: { fontSize: textSizes.small, textAlign: 'right' },
});

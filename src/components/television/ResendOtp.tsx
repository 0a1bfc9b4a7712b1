/*
 * Draws a question and its answer as one focusable line. `FocusableButton` passes `focused` to the
 * function that draws its content.
 */
import { StyleSheet, Text } from 'react-native';
import { useText } from '#/localisation';
import { FocusableButton } from '../buttons/FocusableButton';
import { normalizeHeight } from '../theme/scaling';
import { colors, FONTS, typography } from '../theme/themeTokens';

/** The television version of the button in `OtpTimer` that requests another code. */
export function ResendOtp({ onPress }: { onPress: () => void }) {
  const text = useText();
  // The answer is nested in the question's `Text`, so both flow as one paragraph, and only the
  // answer becomes bold and underlined on focus.
  return (
    <FocusableButton onPress={onPress} style={styles.button}>
      {({ focused }) => (
        <Text style={styles.question}>
          {text('didnot_get_otp')}
          <Text style={[styles.answer, focused && styles.focused]}>{text('resend_otp')}</Text>
        </Text>
      )}
    </FocusableButton>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', marginTop: normalizeHeight(30) },
  question: {
    ...typography.hint,
    color: colors.textMuted,
  },
  answer: { color: colors.text },
  focused: { fontFamily: FONTS.ROBOTO_BOLD, textDecorationLine: 'underline' },
});

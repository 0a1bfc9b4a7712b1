import { StyleSheet, Text } from 'react-native';
import { useText } from '#/localisation';
import { FocusableButton } from '../buttons/FocusableButton';
import { normalizeHeight } from '../theme/scaling';
import { COLORS, FONTS } from '../theme/themeTokens';
import { textSizes } from './sizes';

/** Asks for another one-time code. */
export function ResendOtp({ onPress }: { onPress: () => void }) {
  const text = useText();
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
    color: COLORS.COLOR_FFFFFF66,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: textSizes.small,
  },
  answer: { color: COLORS.COLOR_FFFFFF },
  focused: { fontFamily: FONTS.ROBOTO_BOLD, textDecorationLine: 'underline' },
});

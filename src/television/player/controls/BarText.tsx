import { StyleSheet, Text } from 'react-native';
import { COLORS, FONTS } from '#/components';
import { textSizes } from '../../parts/sizes';

/** Beside a bar: a time, or a word. */
export const BarText = ({ children }: { children: string }) => (
  <Text style={styles.text}>{children}</Text>
);

const styles = StyleSheet.create({
  text: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.small,
    fontVariant: ['tabular-nums'],
  },
});

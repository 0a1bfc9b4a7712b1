import { StyleSheet, Text, View } from 'react-native';
import { colors, FONTS } from '../theme/themeTokens';
import { BlinkingCursor } from './BlinkingCursor';
import { fieldFont, fieldLength } from './fieldSizes';

/** Covers a password field, whose own text is transparent, with a star for every character. */
export function PasswordMask({ length, hasCursor }: { length: number; hasCursor: boolean }) {
  return (
    <View aria-hidden style={styles.mask}>
      <Text numberOfLines={1} ellipsizeMode="clip" style={styles.stars}>
        {'*'.repeat(length)}
      </Text>
      {hasCursor && <BlinkingCursor style={styles.cursor} />}
    </View>
  );
}

const styles = StyleSheet.create({
  mask: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: fieldLength(20),
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  stars: {
    flexShrink: 1,
    color: colors.text,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: fieldFont(28),
    letterSpacing: fieldLength(3),
    // The font draws the star near the top of the line. This padding moves it to the middle.
    paddingTop: fieldLength(10),
  },
  cursor: { color: colors.text, fontSize: fieldFont(22) },
});

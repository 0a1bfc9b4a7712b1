import { StyleSheet, Text, View } from 'react-native';
import { colors, FONTS } from '../theme/themeTokens';
import { BlinkingCursor } from './BlinkingCursor';
import { normalize, normalizeFont } from './scaling';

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
    paddingLeft: normalize(20),
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  stars: {
    flexShrink: 1,
    color: colors.text,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(28),
    letterSpacing: normalize(3),
    // The star is drawn at the top of its line, so this moves it to the middle.
    paddingTop: normalize(10),
  },
  cursor: { color: colors.text, fontSize: normalizeFont(22) },
});

/*
 * Draws a round badge with the first letter of a `userId` above a larger, faint copy of it, hidden
 * from screen readers.
 */
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, normalize, normalizeFont, textSizes, typography } from '#/components';

export function ProfileIcon({ userId }: { userId: string }) {
  // An empty `userId` gives an empty letter, so just the coloured circle is drawn.
  const letter = userId.charAt(0).toUpperCase();
  return (
    <View aria-hidden style={styles.circle}>
      <Text style={[styles.letter, styles.zoomed]}>{letter}</Text>
      <Text style={styles.letter}>{letter}</Text>
    </View>
  );
}

const size = normalize(60);

/**
 * `zoomed` is positioned absolutely, so the large letter doesn't push the small one off centre.
 */
const styles = StyleSheet.create({
  circle: {
    width: size,
    height: size,
    borderRadius: size / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0AC7AB',
  },
  letter: {
    ...typography.title,
    fontSize: textSizes.hero,
  },
  zoomed: {
    position: 'absolute',
    color: COLORS.COLOR_FFFFFF33,
    fontSize: normalizeFont(82),
    lineHeight: normalize(79),
  },
});

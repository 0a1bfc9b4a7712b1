/*
 * Shows a pack's name on one line, either on the given colour with a text colour from `inkOn`, or
 * as plain text.
 */
import { StyleSheet, Text } from 'react-native';
import { inkOn } from '../theme/inkOn';
import { normalize } from '../theme/scaling';
import { colors, FONTS, textSizes } from '../theme/themeTokens';

export function PackBadge({ name, colour }: { name?: string; colour?: string }) {
  return (
    <Text
      numberOfLines={1}
      style={[
        styles.badge,
        colour ? { backgroundColor: colour, color: inkOn(colour) } : styles.plain,
      ]}
    >
      {name}
    </Text>
  );
}

/**
 * iOS clips a text's background to rounded corners only with `overflow: 'hidden'`. `plain` comes
 * later in the style list, so its zero padding wins.
 */
const styles = StyleSheet.create({
  badge: {
    flexShrink: 1,
    alignSelf: 'flex-start',
    paddingVertical: normalize(4),
    paddingHorizontal: normalize(10),
    borderRadius: normalize(4),
    overflow: 'hidden',
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.regular,
  },
  plain: { paddingHorizontal: 0, color: colors.text },
});

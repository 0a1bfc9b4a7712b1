import { StyleSheet } from 'react-native';
import { COLORS, FONTS, normalizeFont } from '#/components';

/** The four voices of the pages that sell. */
export const texts = StyleSheet.create({
  title: { color: COLORS.COLOR_FFFFFF, fontFamily: FONTS.ROBOTO_BOLD, fontSize: normalizeFont(24) },
  strong: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: normalizeFont(18),
  },
  plain: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(16),
  },
  quiet: {
    color: COLORS.COLOR_FFFFFFCC,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(16),
    lineHeight: normalizeFont(25),
  },
});

import type { TextStyle } from 'react-native';
import platformFlags from '#/platform/flags';
import { colors } from './colors';
import { FONTS } from './fonts';
import { normalize, normalizeFont } from './scaling';

const size = (phone: number, tablet: number, television: number) =>
  platformFlags.isTV ? normalize(television) : normalizeFont(platformFlags.isTab ? tablet : phone);

/** Font sizes for the kind of device. On televisions, text smaller than `small` can't be read from a sofa. */
export const textSizes = {
  tiny: size(13, 14, 26),
  small: size(15, 16, 26),
  regular: size(17, 18, 30),
  heading: size(19, 22, 34),
  title: size(24, 28, 44),
  hero: size(30, 36, 64),
};

const { isTV } = platformFlags;

/** Text styles. Spread one of them at the start of a style, `...typography.body`, and set only what differs. */
export const typography = {
  title: { fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.title, color: colors.text },
  heading: { fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.heading, color: colors.text },
  strong: {
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: isTV ? textSizes.small : textSizes.regular,
    color: colors.text,
  },
  label: {
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: isTV ? textSizes.small : textSizes.regular,
    color: colors.text,
  },
  body: { fontFamily: FONTS.ROBOTO_REGULAR, fontSize: textSizes.regular, color: colors.textSoft },
  /** For text of several lines. */
  paragraph: {
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: textSizes.regular,
    lineHeight: Math.round(textSizes.regular * 1.5),
    color: colors.textSoft,
  },
  hint: { fontFamily: FONTS.ROBOTO_REGULAR, fontSize: textSizes.small, color: colors.textMuted },
} satisfies Record<string, TextStyle>;

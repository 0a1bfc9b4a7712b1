import type { TextStyle } from 'react-native';
import platformFlags from '#/platform/flags';
import { textSizes } from '../television/sizes';
import { colors } from './colors';
import { FONTS } from './fonts';
import { normalizeFont } from './scaling';

const size = (television: number, phone: number) =>
  platformFlags.isTV ? television : normalizeFont(phone);

/** Text styles. Spread one of them at the start of a style, `...typography.body`, and set only what differs. */
export const typography = {
  title: { fontFamily: FONTS.ROBOTO_BOLD, fontSize: size(textSizes.title, 20), color: colors.text },
  heading: {
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: size(textSizes.heading, 18),
    color: colors.text,
  },
  strong: {
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: size(textSizes.small, 16),
    color: colors.text,
  },
  label: {
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: size(textSizes.small, 16),
    color: colors.text,
  },
  body: {
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: size(textSizes.regular, 16),
    color: colors.textSoft,
  },
  hint: {
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: size(textSizes.small, 14),
    color: colors.textMuted,
  },
} satisfies Record<string, TextStyle>;

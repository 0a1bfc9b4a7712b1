import { typefaces } from '#/platform/typefaces';

export const FONTS = {
  ROBOTO_REGULAR: typefaces.regular,
  ROBOTO_MEDIUM: typefaces.medium,
  ROBOTO_BOLD: typefaces.bold,
  /** The app ships no heavier weight than bold. */
  ROBOTO_BLACK: typefaces.bold,
} as const;

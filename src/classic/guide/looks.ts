/*
 * Holds the measures and colours of the guide. `getThemeColors` joins the colours shared by all
 * themes with a dark or a light set; any theme but 'dark', or none, gives the light one.
 */
import { WINDOW_WIDTH } from '#/components';

/** @public */
export const SHOW_ITEM_ROW_NUMBER = 4;
/** @public */
export const SHOW_ITEM_WIDTH = WINDOW_WIDTH / SHOW_ITEM_ROW_NUMBER;

/** @public */
export const ColorsDefault = {
  BLACK: '#000000',
  GRAPHITE: '#5B5B5F',
  INOX: '#D3D3D3',
  ICE: '#ECECEC',
  FOG: '#F4F4F4',
  SAND: '#F6F3EA',
  WHITE: '#FFFFFF',
  TRANSPARENT: 'transparent',
};

/** @public */
export const ColorsDark = {
  PRIMARY: '#EC0000',
  SECONDARY: '#000000',
  TERTIARY: '#202020',
  FORTIARY: '#393939',
  BACKGROUND: '#202020',
  ACCENT: '#FFFFFF',
  ACCENT_2: '#D3D3D3',
  PROGRAM_CARD_1: '#5B5B5F',
  PROGRAM_CARD_2: '#393939',
  TOGGLE_ACTIVE: '#767577',
  NO_PROGRAM: '#545454',
};

/** @public */
export const ColorsLight: typeof ColorsDark = {
  PRIMARY: '#EC0000',
  SECONDARY: '#F6F3EA',
  TERTIARY: '#F6F3EA',
  FORTIARY: '#D3D3D3',
  BACKGROUND: '#F6F3EA',
  ACCENT: '#000000',
  ACCENT_2: '#393939',
  PROGRAM_CARD_1: '#808080',
  PROGRAM_CARD_2: '#A9A9A9',
  TOGGLE_ACTIVE: '#767577',
  NO_PROGRAM: '#D3D3D3',
};

/** @public */
export const getThemeColors = (theme?: string) => ({
  default: ColorsDefault,
  app: theme === 'dark' ? ColorsDark : ColorsLight,
});

/** "#FFFFFF" and 0.5 make "#FFFFFF80". */
export function getColorWithTransparency(colour: string, alpha: number) {
  // Expects `alpha` from 0 to 1: 0.5 gives 127.5, rounded to 128, which is 80 in hexadecimal. A
  // value such as 1.5 would give three digits.
  const part = Math.round(alpha * 255).toString(16);
  // Without the padding 0.02 would add a single digit, 5 instead of 05. The digits are simply
  // appended, so `colour` must not contain an opacity yet.
  return colour + part.padStart(2, '0').toUpperCase();
}

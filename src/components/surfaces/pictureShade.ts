import { COLORS } from '../theme/themeTokens';

const { COLOR_000000 } = COLORS;

/**
 * A gradient over a large picture. It darkens the top, behind the status bar, and the bottom, behind the texts, where
 * the picture blends into the black page.
 */
export const pictureShade = {
  colors: [`${COLOR_000000}99`, `${COLOR_000000}00`, `${COLOR_000000}00`, COLOR_000000],
  locations: [0, 0.3, 0.5, 1],
} as const;

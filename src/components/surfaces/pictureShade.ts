import { COLORS } from '../theme/themeTokens';

const { COLOR_000000 } = COLORS;

/** A gradient over a large picture: it begins under the status bar, carries texts and fades into the page. */
export const pictureShade = {
  colors: [`${COLOR_000000}99`, `${COLOR_000000}00`, `${COLOR_000000}00`, COLOR_000000],
  locations: [0, 0.3, 0.5, 1],
} as const;

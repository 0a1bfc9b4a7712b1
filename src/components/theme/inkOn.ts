import { COLORS } from './themeTokens';

/** Returns black or white, whichever is readable on the given background, for example "#C9D0E7". */
export function inkOn(colour: string) {
  const [red = 0, green = 0, blue = 0] = (colour.match(/[\da-f]{2}/gi) ?? ['ff', 'ff', 'ff']).map(
    (part) => Number.parseInt(part, 16),
  );
  return 0.3 * red + 0.59 * green + 0.11 * blue < 110 ? COLORS.COLOR_FFFFFF : COLORS.COLOR_000000;
}

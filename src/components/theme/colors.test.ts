/*
 * Checks that texts in several colour roles reach a contrast of 4.5 to 1 with their backgrounds,
 * the WCAG minimum for normal text. A colour is split into channels, mixed with its ground if
 * half-transparent, and reduced to a luminance.
 */
import { COLORS, colors } from './colors';

/** Red, green and blue, from 0 to 1. A half-transparent colour is mixed with the one behind it. */
function channelsOf(colour: string, behind = COLORS.COLOR_000000 as string): number[] {
  const [red = 0, green = 0, blue = 0, opacity = 1] = (colour.match(/[\dA-F]{2}/g) ?? []).map(
    (part) => Number.parseInt(part, 16) / 255,
  );
  if (opacity === 1) return [red, green, blue];
  const back = channelsOf(behind);
  // `textSoft` on `page` has opacity CC, which is 0.8, so its red becomes 1 * 0.8 + 0.165 * 0.2 =
  // 0.833.
  return [red, green, blue].map((part, at) => part * opacity + (back[at] ?? 0) * (1 - opacity));
}

/** Relative luminance: how bright the colour looks, from 0 to 1. */
function luminanceOf(channels: number[]) {
  const [red = 0, green = 0, blue = 0] = channels.map((part) =>
    part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4,
  );
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

const page = COLORS.COLOR_2A3742;

test.each([
  ['text', colors.accentGround],
  ['text', colors.dangerGround],
  ['text', colors.successGround],
  ['textSoft', page],
  ['textMuted', page],
  ['dangerText', page],
  ['success', page],
  ['warning', page],
] as const)('the colour "%s" is readable on %s', (role, ground) => {
  // Sorting puts the darker luminance first, so the ratio is at least 1 whichever colour is
  // brighter.
  const [dark = 0, light = 0] = [channelsOf(colors[role], ground), channelsOf(ground)]
    .map(luminanceOf)
    .sort((one, other) => one - other);
  expect((light + 0.05) / (dark + 0.05)).toBeGreaterThanOrEqual(4.5);
});

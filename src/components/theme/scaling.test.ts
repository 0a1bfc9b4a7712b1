/*
 * Checks how `scalingFor` converts lengths and font sizes for phones, a tablet and televisions,
 * including the rounding and a phone that starts in landscape.
 */
import { scalingFor } from './scaling';

const phone = { kind: 'phone', width: 390, height: 844, density: 3 } as const;
const smallPhone = { kind: 'phone', width: 375, height: 812, density: 2 } as const;
const tablet = { kind: 'tablet', width: 800, height: 1280, density: 2 } as const;
const television = { kind: 'tv', width: 960, height: 540, density: 2 } as const;
const fullHd = { kind: 'tv', width: 1920, height: 1080, density: 1 } as const;

// A font of 14 on `phone` gives 14 * 1.04 * 3 = 43.68, rounded to 44, and 44 / 3 - 2 rounds to 13.
// Fonts have no lower limit, hence the -1, while lengths never fall below 1.
test.each([
  [phone, 'normalize', 16, 16],
  [phone, 'normalize', 1.125, 1],
  [phone, 'normalizeHeight', 56, 58],
  [phone, 'normalizeFont', 14, 13],
  [smallPhone, 'normalizeFont', 14, 12],
  [smallPhone, 'normalizeFont', 1, -1],
  [tablet, 'normalize', 20, 22],
  [tablet, 'normalizeHeight', 20, 12],
  [tablet, 'normalizeFont', 14, 14],
  [television, 'normalize', 100, 50],
  [television, 'normalizeHeight', 100, 50],
  [television, 'normalizeFont', 24, 10],
  [fullHd, 'normalizeFont', 24, 22],
  [phone, 'normalize', 0, 1],
  [phone, 'normalizeHeight', -60, 1],
] as const)('%j: %s(%d) is %d', (screen, name, length, result) => {
  expect(scalingFor(screen)[name](length)).toBe(result);
});

test('a phone gets the same lengths when the app starts in landscape', () => {
  // The shorter side counts as the width, so swapping the sides changes nothing.
  const onItsSide = scalingFor({ ...phone, width: phone.height, height: phone.width });
  expect(onItsSide.normalizeHeight(56)).toBe(58);
  expect(onItsSide.screenWidth).toBe(390);
});

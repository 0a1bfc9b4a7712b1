import type { QualityEntry } from '#/player/tracks/entries';
import { isLate } from './NextEpisodeCard';
import { pictureFor } from './qualities';

test.each([
  [950, 1000, false],
  [951, 1000, true],
  [970, 1000, true],
  [971, 1000, false],
  [580, 600, false],
  [0, 0, false],
])('at second %d of %d the next episode is offered: %s', (position, duration, isOffered) => {
  expect(isLate(position, duration)).toBe(isOffered);
});

test.each([
  [720, 480],
  [360, 360],
  [270, 240],
  [100, 240],
  [0, ''],
])('who wants %d lines sees %s', (wanted, seen) => {
  const quality = (height: number | '') => ({ height }) as QualityEntry;
  const offered = (['', 240, 360, 480] as const).map(quality);
  expect(pictureFor(quality(wanted), offered).height).toBe(seen);
});

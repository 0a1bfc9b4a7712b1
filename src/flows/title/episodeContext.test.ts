/*
 * Checks which label follows from `nextEpisodeContext`: within a season, past its end, and in a
 * series without seasons.
 */
import { episodeLabel, nextEpisodeContext } from './episodeContext';

const seasonList = [
  { id: 's1', seasonNumber: 1, episodeCount: 6 },
  { id: 's2', seasonNumber: 2, episodeCount: 8 },
];

test.each([
  [5, 's1', false, 'S1 E6'],
  [6, 's2', false, 'S2 E1'],
  [5, undefined, false, 'S1 E6'],
  [6, undefined, false, 'S2 E1'],
  [6, undefined, true, 'E7'],
])(
  'after episode %i, with the next season "%s" (no seasons: %s), %s plays',
  (episodeNumber, seasonId, isOpen, label) => {
    // Neither `series` has a `title`, so `episodeLabel` leaves it out and returns the code of the
    // episode alone.
    const series = isOpen ? { contentId: 'a', isOpen } : { contentId: 'a', seasonList };
    const season = isOpen ? {} : { seasonId: 's1', seasonNumber: 1 };
    const next = nextEpisodeContext({ series, ...season, episodeNumber }, seasonId);
    expect(episodeLabel(next)).toBe(label);
  },
);

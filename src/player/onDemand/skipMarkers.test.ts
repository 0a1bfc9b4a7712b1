/*
 * Checks which skip button `skipModeAt` offers at single positions in a title of 1000 seconds.
 */
import { skipModeAt } from './skipMarkers';

const part = (startTime: number, endTime: number) => ({ startTime, endTime });
const episode = { contentType: 'tv_show', isLastEpisode: false, genre: [] };
const named = { skipIntro: part(10, 30), skipCredit: part(900, 960) };

// Without a marker the credits are assumed from 1000 × 0.98 = 980, so 985 lies in them and 975
// doesn't. A marker without an end runs to 1000. The end of a part is exclusive, which is why 30
// already gives `NONE`.
test.each([
  ['in the intro', { ...episode, skipInfo: named }, 10, 'INTRO'],
  ['at the end of the intro', { ...episode, skipInfo: named }, 30, 'NONE'],
  ['in credits with a marker', { ...episode, skipInfo: named }, 910, 'CREDIT'],
  ['near the end of an episode without a marker', episode, 985, 'CREDIT'],
  [
    'in credits without an end',
    { ...episode, skipInfo: { skipCredit: { startTime: 900 } } },
    985,
    'CREDIT',
  ],
  ['a little earlier in an episode without a marker', episode, 975, 'NONE'],
  ['near the end of the last episode', { ...episode, isLastEpisode: true }, 985, 'NONE'],
  ['near the end of a film', { contentType: 'movies', genre: [] }, 985, 'NONE'],
])('what can be skipped %s', (_, content, position, mode) => {
  expect(skipModeAt({ content, position, duration: 1000 })).toBe(mode);
});

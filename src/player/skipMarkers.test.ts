/*
 * Runs `skipModeAt` over a table of contents and positions, for parts that the platform names and
 * for credits that are assumed.
 */
import { skipModeAt } from './skipMarkers';

const part = (startTime: number, endTime: number) => ({ startTime, endTime });
const episode = { contentType: 'tv_show', isLastEpisode: false, genre: [] };
const named = { skipIntro: part(10, 30), skipCredit: part(900, 960) };

test.each([
  ['the intro', { ...episode, skipInfo: named }, 10, 'INTRO'],
  ['the end of the intro', { ...episode, skipInfo: named }, 30, 'NONE'],
  ['the credits that the platform names', { ...episode, skipInfo: named }, 910, 'CREDIT'],
  ['the last moments of any other episode', episode, 985, 'CREDIT'],
  ['what comes before them', episode, 975, 'NONE'],
  ['the credits of a last episode', { ...episode, isLastEpisode: true }, 985, 'NONE'],
  ['the credits of a film', { contentType: 'movies', genre: [] }, 985, 'NONE'],
])('%s', (_, content, position, mode) => {
  // The assumed credits of a 1000-second episode start at 1000 × 0.98 = 980, so 985 lies within
  // them and 975 before.
  expect(skipModeAt({ content, position, duration: 1000 })).toBe(mode);
});

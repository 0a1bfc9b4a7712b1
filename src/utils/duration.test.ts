/*
 * Runs the same durations through all five formatters, so that each row shows where they differ:
 * in the hours, in leading zeros and in parts left out.
 */
import {
  formatTimeSecondsToHMS,
  formatTimeSecondsToHMS_V2,
  secondsToTimeString,
  secondToTime,
  toHHMMSS,
} from './duration';

// Fractions are cut off, not rounded, and 100 hours keep their third digit.
test.each([
  [0, '00:00:00', '00:00', '00:00', ''],
  [45.9, '00:00:45', '00:45', '00:45', ''],
  [125, '00:02:05', '02:05', '02:05', '2min'],
  [3600, '01:00:00', '01:00:00', '1:00:00', '1h'],
  [5400, '01:30:00', '01:30:00', '1:30:00', '1h 30min'],
  [360_000, '100:00:00', '100:00:00', '100:00:00', '100h'],
])('formats %d seconds as "%s", "%s", "%s" and "%s"', (seconds, full, long, short, words) => {
  expect(formatTimeSecondsToHMS(seconds)).toBe(full);
  expect(formatTimeSecondsToHMS_V2(seconds)).toBe(long);
  expect(secondsToTimeString(seconds)).toBe(long);
  expect(secondToTime(seconds)).toBe(short);
  expect(toHHMMSS(String(seconds))).toBe(words);
});

test('a duration that is not a number becomes an empty text', () => {
  // `Number(null)` is 0, so without the check before the conversion this would be "00:00".
  expect(secondsToTimeString(null)).toBe('');
  expect(secondsToTimeString(Number.NaN)).toBe('');
  expect(toHHMMSS('soon')).toBe('');
});

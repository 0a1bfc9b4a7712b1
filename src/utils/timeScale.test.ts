/*
 * Checks the conversions between times and horizontal positions on an axis that ends with the day
 * of its start, at 240 units per hour.
 */
import dayjs from 'dayjs';
import { nextDay } from './dates';
import { hourAt, hoursOf, placeOf } from './timeScale';

const at = (time: string, day = '2026-12-03') => dayjs(`${day}T${time}`).valueOf();
const scaleFrom = (start: number) => ({ start, end: nextDay(start), hourWidth: 240 });

test.each([
  ['an afternoon', at('14:00'), 10],
  ['the last hour', at('23:00'), 1],
  ['a whole day', at('00:00'), 24],
])('the time scale of a guide for %s', (_, start, hours) => {
  const scale = scaleFrom(start);
  expect(hoursOf(scale)).toHaveLength(hours);
  expect(placeOf(scale, start + 30 * 60_000)).toBe(120);
  expect(placeOf(scale, scale.end)).toBe(hours * 240);
});

test('finds the nearest hour of the day for a position', () => {
  const scale = scaleFrom(at('14:00'));
  // 119 / 240 rounds to 0 and 120 / 240 to 1, so half an hour already moves on. Positions outside
  // the axis give its first or last hour.
  expect([-50, 119, 120, 600, 9999].map((place) => hourAt(scale, place))).toEqual(
    ['14:00', '14:00', '15:00', '17:00', '23:00'].map((time) => at(time)),
  );
});

import dayjs from 'dayjs';
import * as dates from './dates';

const evening = dayjs('2026-12-03T21:05:00').valueOf();
const later = dayjs('2026-12-03T22:00:00').valueOf();

beforeEach(() => {
  jest.useFakeTimers({ now: evening });
});
afterEach(() => {
  jest.useRealTimers();
});

test('texts of times', () => {
  expect(dates.getEpgDayDateTime(evening, later)).toBe('Thu, 03 Dec 9:05PM - 10:00PM');
  expect(dates.formatEpochToDateTZ(evening)).toBe('Thu, 3 Dec 9:05 PM');
  expect(dates.formatEpochToDateTZ(evening, later)).toBe('Thu, 3 Dec 9:05 PM - 10:00 PM');
  expect(dates.getTime(evening)).toBe('21:05');
  expect(dates.formatDay(evening)).toBe('03 Dec 2026');
  expect(dates.formatDay(`${evening}`, 'MMMM')).toBe('03 December 2026');
  expect(dates.formatDay('2026-09-05')).toBe('05 Sep 2026');
  expect([undefined, null, '', 'soon'].map((time) => dates.formatDay(time))).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
  expect(dates.getCurrentDateFormatted()).toBe('03-12-2026');
  expect(dates.formatEPGDatesEpoch(later, () => 'Leo')).toBe('Leo');
  expect(dates.formatEPGDatesEpoch(later + 86_400_000, () => 'Leo')).toBe('Fri, 4 Dec');
});

test.each([
  ['00:10', '12:10 am'],
  ['09:05', '9:05 am'],
  ['12:00', '12:00 pm'],
  ['23:59', '11:59 pm'],
  ['', undefined],
])('%s on a clock of twelve hours', (time, expected) => {
  expect(dates.convertTo12Hour(time)).toBe(expected);
});

test('days as epochs', () => {
  expect(dates.convertToEpoch('03-12-2026')).toBe(dayjs('2026-12-03T00:00:00').valueOf());
  expect(dates.convertToEpoch(5)).toBe(5);
  for (const wrong of ['2026-12-03', '31-02-2026', '', -1]) {
    expect(() => dates.convertToEpoch(wrong)).toThrow('Invalid input');
  }
  expect(dates.convertTimestampToDate('2026-12-03T23:59:59Z')).toBe('2026-12-03');
  expect(() => dates.convertTimestampToDate()).toThrow();
});

test('a programme is on air from its start to before its end', () => {
  expect(dates.isActiveEpg(evening, later)).toBe(true);
  expect(dates.isActiveEpg(evening - 1, evening)).toBe(false);
  expect(dates.isActiveEpg(evening)).toBe(false);
});

test('days from today on', () => {
  const midnight = dayjs('2026-12-03T00:00:00').valueOf();
  expect(dates.filterTimestampsFromToday([midnight - 1, later, midnight])).toEqual([
    later,
    midnight,
  ]);
});

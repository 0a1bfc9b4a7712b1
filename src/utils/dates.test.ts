/*
 * Checks how dates and programme times are read, written and compared. The clock stands still at
 * an evening in December 2026, so "today" and "tomorrow" have fixed answers. The sample times
 * carry no zone and are read as local time, as the tested functions do. The language is state
 * shared within the module, so the test that changes it sets English again for the tests after it.
 */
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

test('formats days', () => {
  expect(dates.formatDay(evening)).toBe('03 Dec 2026');
  expect(dates.formatDay(`${evening}`, 'MMMM')).toBe('03 December 2026');
  // Ten digits count as seconds and thirteen as milliseconds, so both texts give the same day.
  expect(dates.formatDay(`${evening / 1000}`)).toBe('03 Dec 2026');
  // "05-09-2026" is read day first: 5 September, not 9 May.
  for (const time of ['2026-09-05', '05-09-2026', '5 September 2026', '05 Sep 2026 21:05:00']) {
    expect(dates.formatDay(time)).toBe('05 Sep 2026');
  }
  // `dayjs(undefined)` is the current time, so a missing time needs its own check besides
  // `isValid`.
  expect([undefined, null, '', 'soon'].map((time) => dates.formatDay(time))).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
});

const at = (time: string, day = '2026-12-03') => dayjs(`${day}T${time}`).valueOf();

// The last two programmes take 48 and 29 hours, so their end gets a day too. Only the last one
// also gets a day at its start, which lies before today's midnight.
test.each([
  ['on the day itself', at('18:00'), at('18:30'), '6:00 – 6:30 PM', '18:00 – 18:30'],
  ['past noon', at('11:30'), at('12:15'), '11:30 AM – 12:15 PM', '11:30 – 12:15'],
  [
    'begun yesterday',
    at('23:30', '2026-12-02'),
    at('00:30'),
    '11:30 PM – 12:30 AM',
    '23:30 – 00:30',
  ],
  [
    'on the next day',
    at('00:00', '2026-12-04'),
    at('01:00', '2026-12-04'),
    'tomorrow 12:00 – 1:00 AM',
    'tomorrow 00:00 – 01:00',
  ],
  [
    'on a later day',
    at('09:00', '2026-12-05'),
    at('10:00', '2026-12-05'),
    'Sat, 5 Dec 9:00 – 10:00 AM',
    'Jmos, 5 Des 09:00 – 10:00',
  ],
  [
    'for a whole day',
    at('06:00'),
    at('06:00', '2026-12-05'),
    '6:00 AM – Sat, 5 Dec 6:00 AM',
    '06:00 – Jmos, 5 Des 06:00',
  ],
  [
    'for a whole day since yesterday',
    at('18:00', '2026-12-02'),
    at('23:00'),
    'Wed, 2 Dec 6:00 PM – today 11:00 PM',
    'Jtan, 2 Des 18:00 – today 23:00',
  ],
])('the time of a programme %s', (_, start, end, english, swahili) => {
  // Returning the key itself leaves "today" and "tomorrow" untranslated in both languages.
  const write = () => dates.formatProgrammeTime(start, end, (key) => key);
  expect(write()).toBe(english);
  dates.setDateLanguage('swa');
  expect(write()).toBe(swahili);
  expect(dates.formatDay(evening, 'MMMM')).toBe('03 Desemba 2026');
  // The code of Swedish also begins with "sw", the short code of Swahili.
  dates.setDateLanguage('swe');
  expect(dates.formatDay(evening, 'MMMM')).toBe('03 December 2026');
  dates.setDateLanguage('eng');
});

test('the time of a programme has no date if it runs on the selected day', () => {
  const [start, end] = [at('09:00', '2026-12-05'), at('10:00', '2026-12-05')];
  expect(dates.formatProgrammeTime(start, end, String, start)).toBe('9:00 – 10:00 AM');
  // "today" follows the clock, not the selected day.
  expect(dates.formatProgrammeTime(evening, later, String, start)).toBe('today 9:05 – 10:00 PM');
});

test('a programme is on air from its start to before its end', () => {
  expect(dates.isActiveEpg(evening, later)).toBe(true);
  expect(dates.isActiveEpg(evening - 1, evening)).toBe(false);
  expect(dates.isActiveEpg(evening)).toBe(false);
});

test('drops times before today', () => {
  const midnight = dayjs('2026-12-03T00:00:00').valueOf();
  expect(dates.filterTimestampsFromToday([midnight - 1, later, midnight])).toEqual([
    later,
    midnight,
  ]);
});

import dayjs from 'dayjs';
import swahili from 'dayjs/locale/sw';
import { getShortCode } from './languages';

/** Times are epoch milliseconds, shown in the device's time zone. */
type Time = number;
type Text = (key: string) => string;

let language = 'en';

/** The languages besides English in which dates can be written, by two-letter code. */
const locales: Record<string, typeof swahili> = { sw: swahili };

/** Languages without an entry in `locales` get English dates. */
export function setDateLanguage(languageCode: string) {
  language = getShortCode(languageCode);
}

const written = (time: Time | string | Date | null | undefined, format: string) =>
  dayjs(time)
    .locale(locales[language] ?? 'en')
    .format(format);

const has12HourClock = () => language === 'en';

/** "9:05 PM" in English, "21:05" in other languages. */
export const formatAMPM = (time: Time | Date) =>
  written(time, has12HourClock() ? 'h:mm A' : 'HH:mm');

/**
 * Returns "6:00 – 6:30 PM", or "Tomorrow 6:00 – 6:30 PM" if the programme doesn't run on `shownDay`. A programme of 24
 * hours or more also gets the day of its end.
 */
export function formatProgrammeTime(start: Time, end: Time, text: Text, shownDay = Date.now()) {
  const midnight = dayjs(shownDay).startOf('day');
  const isOnShownDay = end > midnight.valueOf() && start < midnight.add(1, 'day').valueOf();
  const isLong = end >= dayjs(start).add(1, 'day').valueOf();
  const needsDay = !isOnShownDay || (isLong && start < midnight.valueOf());
  const isWithinHalf = has12HourClock() && !isLong && written(start, 'A') === written(end, 'A');
  return [
    needsDay && formatEPGDatesEpoch(start, text),
    isWithinHalf ? written(start, 'h:mm') : formatAMPM(start),
    '–',
    isLong && formatEPGDatesEpoch(end, text),
    formatAMPM(end),
  ]
    .filter(Boolean)
    .join(' ');
}

const MONTHS = 'jan|feb|mar|apr|may|jun|jul|aug|sep|oct|nov|dec';
const DAY_FIRST = new RegExp(
  `^(\\d{1,2})[-/ ](0?[1-9]|1[0-2]|(?:${MONTHS})[a-z]*)[-/ ](\\d{4})(.*)$`,
  'i',
);

/**
 * Services also send epoch seconds or milliseconds as text, which `dayjs` would misread, and dates such as "02 Jan 2027"
 * or "02-01-2027", which phones can't read.
 */
function readTime(time?: Time | string | null) {
  if (typeof time !== 'string') return dayjs(time);
  if (/^\d+$/.test(time)) return dayjs(toMilliseconds(time) ?? 0);
  const [, day, month = '', year, hours] = DAY_FIRST.exec(time) ?? [];
  if (!day) return dayjs(time);
  const monthNumber =
    Number(month) || MONTHS.split('|').indexOf(month.slice(0, 3).toLowerCase()) + 1;
  return dayjs(`${year}-${monthNumber}-${day}${hours}`);
}

/**
 * The device's clock may be wrong, so the result must not decide what a viewer may watch. A missing or invalid time is
 * never past.
 */
export const isPast = (time?: Time | string | null) =>
  !!time && readTime(time).valueOf() <= Date.now();

/** "03 Dec 2026" or "03 December 2026". Returns undefined for a missing or invalid time. */
export function formatDay(time?: Time | string | null, month: 'MMM' | 'MMMM' = 'MMM') {
  const day = readTime(time);
  return time && day.isValid() ? written(day.toDate(), `DD ${month} YYYY`) : undefined;
}

/** "03 Dec 2026, 9:05 PM" */
export const formatTimestamp = (time?: Time) => time && `${formatDay(time)}, ${formatAMPM(time)}`;

export const isSameDayByDate = (one: Time | Date = Date.now(), other: Time | Date = Date.now()) =>
  dayjs(one).isSame(other, 'day');

/** "Today", "Tomorrow", else "Thu, 3 Dec". */
export function formatEPGDatesEpoch(day: Time, text: Text) {
  if (isSameDayByDate(day)) return text('today');
  const isTomorrow = dayjs(day).subtract(1, 'day').isSame(Date.now(), 'day');
  return isTomorrow ? text('tomorrow') : written(day, 'ddd, D MMM');
}

export const isActiveEpg = (start?: Time, end?: Time, now = Date.now()) =>
  !!start && !!end && start <= now && end > now;

/**
 * A day is represented by its local midnight. Use `nextDay` instead of adding 24 hours, because a day on which the
 * clocks change has 23 or 25 hours.
 */
export const dayOf = (time: Time) => dayjs(time).startOf('day').valueOf();
export const hourOf = (time: Time) => dayjs(time).startOf('hour').valueOf();
export const nextDay = (time: Time) => dayjs(time).add(1, 'day').startOf('day').valueOf();

export const filterTimestampsFromToday = (times: Time[]) =>
  times.filter((time) => time >= dayOf(Date.now()));

/**
 * Returns the second word of a greeting such as "Good Morning".
 * @public
 */
export function timeOfDay(hour = new Date().getHours()) {
  if (hour < 4 || hour >= 21) return 'Night';
  if (hour < 12) return 'Morning';
  return hour < 17 ? 'Afternoon' : 'Evening';
}

/** Reads a time of the payment services: seconds since 1970, or milliseconds if it has 13 digits. */
export function toMilliseconds(stamp?: number | string): Time | undefined {
  const digits = `${stamp ?? ''}`.trim();
  if (!/^\d*[1-9]\d*$/.test(digits)) return undefined;
  return Number(digits) * (digits.length === 13 ? 1 : 1000);
}

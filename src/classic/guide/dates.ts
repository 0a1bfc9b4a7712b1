import dayjs, { type ManipulateType } from 'dayjs';
import type { EpgEvent } from '#/services/readers/channel';
import { hourOf, isSameDayByDate } from '#/utils/dates';

/** A date, or epoch milliseconds. Days and hours are those of the device's time zone. */
type Time = Date | number;

const DAY_FORMAT = 'DD-MM-YYYY';

export const formatDate_DDMMYYYY = (time: Time = Date.now()) => dayjs(time).format(DAY_FORMAT);
/** @public */
export const getCurrentDateStartFromDay = () => formatDate_DDMMYYYY();

/** Returns the epoch milliseconds at which a "DD-MM-YYYY" day begins. */
export function getEpochFromDate(text: string) {
  const [day, month, year] = text.split('-').map(Number) as [number, number, number];
  return new Date(year, month - 1, day).getTime();
}

/** @public */
export const isSameDay = isSameDayByDate;

/** @public */
export const dateIsEqual = (one: Time, other: Time) => +one === +other;
/** @public */
export const isDateAfter = (one: Time, other: Time) => +one > +other;
/** @public */
export const isDateBefore = (one: Time, other: Time) => +one < +other;

const distance = (unit: 'minute' | 'day', one: Time, other: Time) =>
  Math.abs(dayjs(one).diff(other, unit));

export const timeDiffInMinute = (one: Time = Date.now(), other: Time = Date.now()) =>
  distance('minute', one, other);
/** @public */
export const timeDiffInDays = (one: Time = Date.now(), other: Time = Date.now()) =>
  distance('day', one, other);

const moved = (unit: ManipulateType, sign: 1 | -1) => (time: Time, count: number) =>
  dayjs(time)
    .add(sign * count, unit)
    .toDate();

export const addDateDays = moved('day', 1);
/** @public */
export const subDateDays = moved('day', -1);
/** @public */
export const addDateHours = moved('hour', 1);
/** @public */
export const subDateHours = moved('hour', -1);
/** @public */
export const addDateMinutes = moved('minute', 1);
/** @public */
export const subDateMinutes = moved('minute', -1);

/** Returns the start of every day or hour between two times, including the one that `start` is in. */
const beginnings = (unit: 'day' | 'hour') => (start: Time, end: Time) => {
  const dates: Date[] = [];
  let next = dayjs(start).startOf(unit);
  while (!next.isAfter(end)) {
    dates.push(next.toDate());
    next = next.add(1, unit);
  }
  return dates;
};

export const getEachDayOfInterval = beginnings('day');
export const getEachHourOfInterval = beginnings('hour');

const units = ['years', 'months', 'days', 'hours', 'minutes', 'seconds'] as const;

/** Splits the time between two dates into whole years, the remaining months, the remaining days and so on. */
export function duration(start: Time, end: Time) {
  let from = dayjs(start);
  const parts = units.map((unit) => {
    const count = dayjs(end).diff(from, unit);
    from = from.add(count, unit);
    return [unit, count];
  });
  return Object.fromEntries(parts) as Record<(typeof units)[number], number>;
}

/** @public */
export const startOfHourInEpoch = () => hourOf(Date.now());

type Programme = Pick<EpgEvent, 'eventStartUtc' | 'eventEndUtc'>;

export const generateFillerData = (eventStartUtc: number, eventEndUtc: number) => ({
  eventId: 'filler',
  eventStartUtc,
  eventEndUtc,
  isFiller: true,
});

const TEN_MINUTES = 600_000;

/**
 * Inserts a filler between programmes that are more than `gap` milliseconds apart. The guide begins with the current
 * hour, so a first programme that began earlier gets the start of this hour as its `eventStartUtc`.
 */
export function addFillerData<Item extends Programme, Filler>(
  programmes: Item[],
  makeFiller: (start: number, end: number) => Filler,
  gap = TEN_MINUTES,
) {
  return programmes.flatMap((programme, index): (Item | Filler)[] => {
    const { eventStartUtc: start } = programme;
    const previous = programmes[index - 1];
    if (!previous) {
      return [{ ...programme, eventStartUtc: Math.max(start, startOfHourInEpoch()) }];
    }
    const isOpen = start - previous.eventEndUtc > gap;
    return [...(isOpen ? [makeFiller(previous.eventEndUtc, start)] : []), { ...programme }];
  });
}

import type { ControlState, ProgrammeEnd } from '../controlState';
import type { Channel } from './channel';
import { findChannel } from './channels';

export type Showing = {
  eventId: string;
  title: string;
  description: string;
  cast: string[];
  /** Epoch milliseconds. */
  start: number;
  end: number;
};

const minute = 60_000;
const day = 24 * 60 * minute;
const guideDays = 7;
const morning = 9 * 60 * minute;

/** Converts "GMT+03:00" to milliseconds. Returns 0 for anything else. */
export const readTimeZone = (text: unknown) => {
  const [, sign, hours, minutes] = /^GMT([+-])(\d{2}):?(\d{2})$/.exec(String(text ?? '')) ?? [];
  if (!sign) return 0;
  return (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(minutes)) * minute;
};

const startOfDay = (time: number, timeZone: number) =>
  Math.floor((time + timeZone) / day) * day - timeZone;

/**
 * Returns the programme at any time. Each channel repeats its list of programmes, counted from 1970. The id consists of
 * channel and start time, so that it always leads to the same programme.
 */
const showingAt = ({ id, programmes }: Channel, time: number): Showing | undefined => {
  const round = programmes.reduce((sum, [, minutes]) => sum + minutes * minute, 0);
  let start = Math.floor(time / round) * round;
  for (const [title, minutes, description, cast = []] of programmes) {
    const end = start + minutes * minute;
    if (time < end) {
      return { eventId: `${id}_${start / minute}`, title, description, cast, start, end };
    }
    start = end;
  }
  return undefined;
};

/** Yields programmes without end, or none if the channel has no guide. Gaps in the guide have no title. */
function* showingsFrom(channel: Channel, from: number) {
  for (let showing = showingAt(channel, from); showing; showing = showingAt(channel, showing.end)) {
    yield showing;
  }
}

/** Gives the programme that was on air at `orderedAt` another end, at which the next one then starts. */
const endCurrent = (showings: Showing[], { orderedAt, end }: ProgrammeEnd) => {
  const current = showings.find((showing) => showing.end > orderedAt);
  if (!current) return showings;
  const lastStart = Math.max(current.end, end);
  const later = showings
    .filter((showing) => showing.start > orderedAt && showing.end > end)
    .map((showing) => (showing.start > lastStart ? showing : { ...showing, start: end }));
  return [...showings.slice(0, showings.indexOf(current)), { ...current, end }, ...later];
};

/**
 * Returns the programmes between two moments, including one that is already running. Gaps in the guide are left out.
 */
export const showingsBetween = (
  channel: Channel,
  from: number,
  end: number,
  { programmeEnds }: ControlState,
) => {
  const showings: Showing[] = [];
  // The programme on air at `from` is an earlier one of the guide if that was given a later end.
  const start = Math.min(from, ...programmeEnds.map(({ orderedAt }) => orderedAt));
  for (const showing of showingsFrom(channel, start)) {
    showings.push(showing);
    // Includes the first programme after `end`, because it may now start before `end`.
    if (showing.start >= end) break;
  }
  return programmeEnds
    .reduce(endCurrent, showings)
    .filter((showing) => showing.title && showing.end > from && showing.start < end);
};

/** Returns the programme on air at a moment, and the rest of that day. */
export const restOfDay = (
  channel: Channel,
  from: number,
  timeZone: number,
  control: ControlState,
) => showingsBetween(channel, from, startOfDay(from, timeZone) + day, control);

/** Returns the programme on air in a list, which is empty if the guide has a gap. */
export const onAir = (channel: Channel, control: ControlState) => {
  const now = Date.now();
  return showingsBetween(channel, now, now + day, control)
    .filter(({ start }) => start <= now)
    .slice(0, 1);
};

/** Returns a day's programmes, the latest first, because the real platform doesn't sort them by time either. */
export const wholeDay = (
  channel: Channel,
  moment: number,
  timeZone: number,
  control: ControlState,
) => {
  const midnight = startOfDay(moment, timeZone);
  return showingsBetween(channel, midnight, midnight + day, control).reverse();
};

/** Returns a time on each day of the guide, starting with yesterday. */
export const guideDates = (timeZone: number, now = Date.now()) => {
  const yesterday = startOfDay(now, timeZone) - day;
  return Array.from({ length: guideDays + 1 }, (_, index) => yesterday + index * day + morning);
};

export const findShowing = (eventId: string, control: ControlState) => {
  const [, channelId = '', minutes] = /^(.+)_(\d{1,10})$/.exec(eventId) ?? [];
  const channel = findChannel(channelId);
  if (!channel) return undefined;
  const start = Number(minutes) * minute;
  // The programme starts at another time if the one before it was given another end.
  const showings = showingsBetween(channel, start - 1, start + day, control);
  const showing = showings.find((one) => one.eventId === eventId);
  return showing && { channel, showing };
};

/** Reads a time in epoch milliseconds, or a day like "31-12-2026". */
export const readMoment = (text: string, timeZone: number) => {
  const [, date, month, year] = /^(\d{2})-(\d{2})-(\d{4})$/.exec(text) ?? [];
  const moment = date
    ? Date.UTC(Number(year), Number(month) - 1, Number(date)) - timeZone
    : Number(text);
  const isSensible = Number.isFinite(moment) && Math.abs(moment) < 1e14 && text !== '';
  return isSensible ? moment : Date.now();
};

import { type Channel, findChannel } from './channels';

export type Showing = {
  eventId: string;
  title: string;
  description: string;
  /** Epoch milliseconds. */
  start: number;
  end: number;
};

const minute = 60_000;
const day = 24 * 60 * minute;
const guideDays = 7;

/** "GMT+03:00" as milliseconds; no or odd text counts as Greenwich itself. */
export const readTimeZone = (text: unknown) => {
  const [, sign, hours, minutes] = /^GMT([+-])(\d{2}):?(\d{2})$/.exec(String(text ?? '')) ?? [];
  if (!sign) return 0;
  return (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(minutes)) * minute;
};

const startOfDay = (time: number, timeZone: number) =>
  Math.floor((time + timeZone) / day) * day - timeZone;

/**
 * A channel shows its programmes in a circle that began in 1970, so any moment's programme can be
 * worked out, and an id made of channel and start finds the same programme again.
 */
const showingAt = ({ id, programmes }: Channel, time: number): Showing => {
  const round = programmes.reduce((sum, [, minutes]) => sum + minutes * minute, 0);
  let start = Math.floor(time / round) * round;
  for (const [title, minutes, description] of programmes) {
    const end = start + minutes * minute;
    if (time < end) return { eventId: `${id}_${start / minute}`, title, description, start, end };
    start = end;
  }
  throw new Error(`${id} has no programmes`);
};

export const onAir = (channel: Channel, now = Date.now()) => showingAt(channel, now);

/** What is on at the moment given, then the rest of that day. */
export const restOfDay = (channel: Channel, from: number, timeZone: number) => {
  const end = startOfDay(from, timeZone) + day;
  const showings: Showing[] = [];
  for (let time = from; time < end; ) {
    const showing = showingAt(channel, time);
    showings.push(showing);
    time = showing.end;
  }
  return showings;
};

/** The same with the programme that is on at `end` over by then, and the next one on. */
export const cutAt = (showings: Showing[], end = 0) => {
  const cut = showings.findIndex((showing) => showing.start < end && end < showing.end);
  return showings.map((showing, index) => {
    if (cut < 0 || index < cut || index > cut + 1) return showing;
    return index === cut ? { ...showing, end } : { ...showing, start: end };
  });
};

/** Local midnights, today's first. */
export const guideDates = (timeZone: number, now = Date.now()) =>
  Array.from({ length: guideDays }, (_, index) => startOfDay(now, timeZone) + index * day);

export const findShowing = (eventId: string) => {
  const [, channelId = '', start] = /^(.+)_(\d{1,10})$/.exec(eventId) ?? [];
  const channel = findChannel(channelId);
  if (!channel) return undefined;
  const showing = showingAt(channel, Number(start) * minute);
  return showing.eventId === eventId ? { channel, showing } : undefined;
};

/** Epoch milliseconds, or a day written "DD-MM-YYYY". */
export const readMoment = (text: string, timeZone: number) => {
  const [, date, month, year] = /^(\d{2})-(\d{2})-(\d{4})$/.exec(text) ?? [];
  const moment = date
    ? Date.UTC(Number(year), Number(month) - 1, Number(date)) - timeZone
    : Number(text);
  const isSensible = Number.isFinite(moment) && Math.abs(moment) < 1e14 && text !== '';
  return isSensible ? moment : Date.now();
};

import { isActiveEpg } from './dates';

/** Both times are epoch milliseconds. */
interface Timed {
  eventStartUtc: number;
  eventEndUtc: number;
}

/** Returns how much of a programme is over, in percent, or undefined while it isn't on air. */
export function progressAt(now: number, { eventStartUtc, eventEndUtc }: Timed) {
  if (!isActiveEpg(eventStartUtc, eventEndUtc, now)) return undefined;
  return (100 * (now - eventStartUtc)) / (eventEndUtc - eventStartUtc);
}

export const onAirAt = <Programme extends Timed>(now: number, programmes: Programme[]) =>
  programmes.find(({ eventStartUtc, eventEndUtc }) => isActiveEpg(eventStartUtc, eventEndUtc, now));

export const leftAt = <Programme extends Timed>(now: number, programmes: Programme[]) =>
  programmes.filter(({ eventEndUtc }) => eventEndUtc > now);

/** A part of a channel's schedule. Without a `programme` it is a gap in the guide. */
export interface Slot<Programme = Timed> {
  start: number;
  end: number;
  programme?: Programme;
}

/**
 * Fills the time between `from` and `to` with programmes and gaps. Where programmes overlap, the earlier one ends when
 * the later one starts.
 */
export function fillSlots<Programme extends Timed>(
  programmes: Programme[],
  from: number,
  to: number,
) {
  const slots: Slot<Programme>[] = [];
  let filledUntil = from;
  const fill = (until: number, programme?: Programme) => {
    if (until <= filledUntil) return;
    slots.push({ start: filledUntil, end: until, programme });
    filledUntil = until;
  };
  programmes.forEach((programme, index) => {
    const next = programmes[index + 1]?.eventStartUtc ?? to;
    fill(Math.min(programme.eventStartUtc, to));
    fill(Math.min(programme.eventEndUtc, next, to), programme);
  });
  fill(to);
  return slots;
}

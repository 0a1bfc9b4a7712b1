import { isActiveEpg } from './dates';

/** A programme, as far as the clock cares. Epoch milliseconds. */
interface Timed {
  eventStartUtc: number;
  eventEndUtc: number;
}

/** The percentage of a programme that is over; nothing while it isn't on air. */
export function progressAt(now: number, { eventStartUtc, eventEndUtc }: Timed) {
  if (!isActiveEpg(eventStartUtc, eventEndUtc, now)) return undefined;
  return (100 * (now - eventStartUtc)) / (eventEndUtc - eventStartUtc);
}

export const onAirAt = <Programme extends Timed>(now: number, programmes: Programme[]) =>
  programmes.find(({ eventStartUtc, eventEndUtc }) => isActiveEpg(eventStartUtc, eventEndUtc, now));

/** What is on air, and what is still to come. */
export const leftAt = <Programme extends Timed>(now: number, programmes: Programme[]) =>
  programmes.filter(({ eventEndUtc }) => eventEndUtc > now);

/** A stretch of a channel's time. Without a programme the guide knows nothing about it. */
export interface Slot<Programme = Timed> {
  start: number;
  end: number;
  programme?: Programme;
}

/** A channel's time between two moments, without gaps. A programme ends at the latest when the next one begins. */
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

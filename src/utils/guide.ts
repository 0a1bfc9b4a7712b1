import type { EpgEvent } from '#/store/records';
import { isActiveEpg } from './dates';

/** The percentage of a programme that is over; nothing while it isn't on air. */
export function progressAt(now: number, { eventStartUtc, eventEndUtc }: EpgEvent) {
  if (!isActiveEpg(eventStartUtc, eventEndUtc, now)) return undefined;
  return (100 * (now - eventStartUtc)) / (eventEndUtc - eventStartUtc);
}

export const onAirAt = (now: number, programmes: EpgEvent[] = []) =>
  programmes.find(({ eventStartUtc, eventEndUtc }) => isActiveEpg(eventStartUtc, eventEndUtc, now));

/** What is on air, and what is still to come. */
export const leftAt = (now: number, programmes: EpgEvent[] = []) =>
  programmes.filter(({ eventEndUtc }) => eventEndUtc > now);

/** A stretch of a channel's time. Without a programme the guide knows nothing about it. */
export interface Slot {
  start: number;
  end: number;
  programme?: EpgEvent;
}

/** A channel's time between two moments, without gaps. A programme ends at the latest when the next one begins. */
export function fillSlots(programmes: EpgEvent[], from: number, to: number) {
  const slots: Slot[] = [];
  let filledUntil = from;
  const fill = (until: number, programme?: EpgEvent) => {
    if (until <= filledUntil) return;
    slots.push({ start: filledUntil, end: until, programme });
    filledUntil = until;
  };
  const ordered = [...programmes].sort((one, other) => one.eventStartUtc - other.eventStartUtc);
  ordered.forEach((programme, index) => {
    const next = ordered[index + 1]?.eventStartUtc ?? to;
    fill(Math.min(programme.eventStartUtc, to));
    fill(Math.min(programme.eventEndUtc, next, to), programme);
  });
  fill(to);
  return slots;
}

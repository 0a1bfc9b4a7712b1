import type { LastWatched } from './unsent';

/** Whether the service's last position of a title is one that it had before, or got from this device. */
export const isExpected = (expected: (LastWatched | null)[], last: LastWatched | null) =>
  expected.some(
    (one) => one?.contentId === last?.contentId && one?.watchDuration === last?.watchDuration,
  );

/**
 * Whether a running player has to leave the service's position alone, because the viewer got further on another device.
 * `expected` are the seconds that the service can have without another device, `found` those that it has; 0 is none.
 */
export const isOvertaken = (
  watchDuration: number,
  { expected, found }: { expected: number[]; found: number },
) =>
  // A film that was watched to its end here is finished, however far the other device got.
  watchDuration > 0 && !expected.includes(found) && (found === 0 || found > watchDuration);

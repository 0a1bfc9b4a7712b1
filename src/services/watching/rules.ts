import type { LastWatched } from './unsent';

/** False if the newest entry at the service, `last`, comes from another device. */
export const isExpected = (expected: (LastWatched | null)[], last: LastWatched | null) =>
  expected.some(
    (one) => one?.contentId === last?.contentId && one?.watchDuration === last?.watchDuration,
  );

/**
 * Whether the viewer got further on another device than in the player that runs here. `found` is the position at the
 * service, `expected` contains the positions that this device has fetched or sent.
 */
export const isOvertaken = (
  watchDuration: number,
  { expected, found }: { expected: number[]; found: number },
) =>
  // `found` is 0 if the history has no entry, because the viewer has finished or restarted the film or episode.
  watchDuration > 0 && !expected.includes(found) && (found === 0 || found > watchDuration);

import type { LastWatched } from './unsent';

/**
 * Whether `last`, the newest entry at the service, is one of `UnsentTitle.expected`. If it isn't, the viewer has used
 * another device in the meantime.
 */
export const isExpected = (expected: (LastWatched | null)[], last: LastWatched | null) =>
  expected.some(
    (one) => one?.contentId === last?.contentId && one?.watchDuration === last?.watchDuration,
  );

/**
 * Whether the viewer got further on another device than in the player that runs here. `found` is the position at the
 * service, `expected` contains the positions that this device has fetched or sent. 0 stands for a missing entry.
 */
export const isOvertaken = (
  watchDuration: number,
  { expected, found }: { expected: number[]; found: number },
) =>
  // A `watchDuration` of 0 means that the film was watched to its end here, so no other device can be further.
  watchDuration > 0 && !expected.includes(found) && (found === 0 || found > watchDuration);

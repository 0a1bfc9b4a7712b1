import type { LastWatched } from './unsent';

/**
 * False if the viewer has used another device since: `last`, the newest entry at the service, is then none of those in
 * `UnsentTitle.expected`.
 */
export const isExpected = (expected: (LastWatched | null)[], last: LastWatched | null) =>
  expected.some(
    (one) => one?.contentId === last?.contentId && one?.watchDuration === last?.watchDuration,
  );

/**
 * Whether the viewer got further on another device than in the player that runs here. `found` are the seconds at the
 * service, `expected` those that it can have from this device. Both are 0 without an entry in the history.
 */
export const isOvertaken = (
  watchDuration: number,
  { expected, found }: { expected: number[]; found: number },
) =>
  // A `watchDuration` of 0 means that the film was watched to its end here, so no other device can be further.
  watchDuration > 0 && !expected.includes(found) && (found === 0 || found > watchDuration);

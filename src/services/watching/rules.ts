import type { LastWatched } from './unsent';

/** Whether no other device has changed what the service has as watched last of a title. See `UnsentTitle.expected`. */
export const isExpected = (expected: (LastWatched | null)[], last: LastWatched | null) =>
  expected.some(
    (one) => one?.contentId === last?.contentId && one?.watchDuration === last?.watchDuration,
  );

/**
 * Whether the viewer got further in a film or an episode on another device than in the player that runs here.
 * `expected` are the seconds that the service can have without another device, `found` those that it has, both 0 for a
 * title that isn't in its history.
 */
export const isOvertaken = (
  watchDuration: number,
  { expected, found }: { expected: number[]; found: number },
) =>
  // 0 means that the film was watched to its end here. Nobody can get further than that.
  watchDuration > 0 && !expected.includes(found) && (found === 0 || found > watchDuration);

import type { LastWatched } from './unsent';

/** Whether the service's last position of a title is one that it had before, or got from this device. */
export const isExpected = (expected: (LastWatched | null)[], last: LastWatched | null) =>
  expected.some((one) =>
    one && last
      ? one.contentId === last.contentId &&
        [undefined, last.watchDuration].includes(one.watchDuration)
      : one === last,
  );

/**
 * Whether a running player has to leave the service's position of its film or episode alone, because the viewer got
 * further on another device. `expected` are the seconds that the service can have without another device.
 */
export const isOvertaken = (
  watchDuration: number,
  { expected, found }: { expected: number[]; found: number },
) => !expected.includes(found) && (found === 0 || found > watchDuration);

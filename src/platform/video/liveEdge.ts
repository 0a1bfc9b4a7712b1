import platformFlags from '../flags';

type Progress = { currentTime: number; seekableDuration: number };

/**
 * Estimates the live edge of a stream: its end, minus the smallest distance to the end that playback has had so far. On
 * Android, `seekableDuration` serves as the end, because `currentTime` counts from the oldest part that can still be
 * played. On iOS, `currentTime` goes on counting when old parts are removed, and nothing is reported during a pause. So
 * the clock serves as the end, which advances at the same speed.
 */
export function createLiveEdge() {
  let length = 0;
  let distance: number | undefined;
  const end = () => (platformFlags.isIOS ? Date.now() / 1000 : length);

  return {
    follow({ currentTime, seekableDuration }: Progress) {
      // The values mean nothing until the stream is ready.
      if (seekableDuration <= 0) return;
      length = seekableDuration;
      distance = Math.min(distance ?? Number.POSITIVE_INFINITY, end() - currentTime);
    },
    /** Returns the current live edge in seconds, or undefined if the stream hasn't played yet. */
    find: () => (distance === undefined ? undefined : end() - distance),
  };
}

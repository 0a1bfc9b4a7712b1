import platformFlags from '../flags';

type Progress = { currentTime: number; seekableDuration: number };

/**
 * Estimates the live edge of a stream: as close to the end of the stream as playback has ever been. On Android,
 * `currentTime` counts from the oldest part that can still be played, so `seekableDuration` is the end. On iOS,
 * `currentTime` goes on counting when old parts are removed, and nothing is reported during a pause. There the clock
 * serves as the end, because both advance at the same speed.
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

import platformFlags from '../flags';

type Progress = { currentTime: number; seekableDuration: number };

/**
 * Estimates the live edge. Players always stay some seconds behind the end of a live stream, so the live edge is that
 * end minus the smallest distance that playback has had to it.
 */
export function createLiveEdge() {
  let length = 0;
  let distance: number | undefined;
  // On iOS `seekableDuration` hardly changes while `currentTime` grows, so `currentTime` is compared with the clock.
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

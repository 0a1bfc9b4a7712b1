import platformFlags from '../flags';

type Progress = { currentTime: number; seekableDuration: number };

/** Estimates the live edge: the furthest position that players reach, always some seconds before the stream's end. */
export function createLiveEdge() {
  let length = 0;
  let distance: number | undefined;
  // On iOS `seekableDuration` hardly changes during playback, so the clock replaces it. `distance` then also contains
  // the difference between the clock and the stream's time.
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

import platformFlags from '../flags';

type Progress = { currentTime: number; seekableDuration: number };

/** Estimates a stream's live edge: its end, minus the smallest distance that playback has had to the end so far. */
export function createLiveEdge() {
  let length = 0;
  let distance: number | undefined;
  // On iOS, `currentTime` keeps growing while the oldest parts of the stream are removed, so it can't be compared with
  // the stream's length. The clock, which advances at the same speed, takes the place of the end.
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

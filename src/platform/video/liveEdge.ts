import platformFlags from '../flags';

type Progress = { currentTime: number; seekableDuration: number };

/**
 * Where a live stream is on air: as close to its end as it has ever played. Android counts from the oldest moment that
 * is kept, so that the length of what is kept says where the end is. Apple counts on while old moments go, and tells no
 * more than that length, and nothing during a pause: but the end moves with the clock.
 */
export function createLiveEdge() {
  let length = 0;
  let distance: number | undefined;
  const end = () => (platformFlags.isIOS ? Date.now() / 1000 : length);

  return {
    follow({ currentTime, seekableDuration }: Progress) {
      // Before a stream is ready its numbers mean nothing.
      if (seekableDuration <= 0) return;
      length = seekableDuration;
      distance = Math.min(distance ?? Number.POSITIVE_INFINITY, end() - currentTime);
    },
    /** In seconds, as of now; nothing before the stream has played. */
    find: () => (distance === undefined ? undefined : end() - distance),
  };
}

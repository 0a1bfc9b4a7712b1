import platformFlags from '../flags';

type Progress = { currentTime: number; seekableDuration: number };

/**
 * Where a live stream is on air. Android counts from the oldest moment that is kept, so that its length says it. Apple
 * counts on while old moments go, and tells no more than the length: but a stream begins on air, and goes on with the
 * clock.
 */
export function createLiveEdge() {
  let start: { place: number; at: number } | undefined;

  return ({ currentTime, seekableDuration }: Progress) => {
    if (!platformFlags.isIOS) return seekableDuration;
    start ??= { place: currentTime, at: Date.now() };
    return start.place + (Date.now() - start.at) / 1000;
  };
}

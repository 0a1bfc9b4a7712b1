import type { AdBreak } from '#/services/readers/streamAds';

/** `startTime` and `endTime` are positions in the stream, in seconds. */
export interface ServerAd {
  adId: string;
  /** The first address is the advertiser's page. */
  clickThrough?: { beaconUrls: string[] };
  startTime: number;
  endTime: number;
  totalAdDuration: number;
}

/** An ad break: advertisements that follow each other in the stream. */
export interface AdPod {
  ads: ServerAd[];
  startTime: number;
  endTime: number;
  hasWatched: boolean;
}

/** Breaks that end before `resumePosition` count as watched, so that the viewer doesn't see them again. */
export const parseAvailsData = (breaks: AdBreak[], resumePosition = 0): AdPod[] =>
  breaks.flatMap(({ ads: scheduled }) => {
    const ads = scheduled.map(
      ({ adId, startTimeInSeconds, durationInSeconds, trackingEvents }) => ({
        adId,
        clickThrough: trackingEvents?.find(({ eventType }) => eventType === 'clickThrough'),
        startTime: startTimeInSeconds,
        endTime: startTimeInSeconds + durationInSeconds,
        totalAdDuration: durationInSeconds,
      }),
    );
    const [first] = ads;
    if (!first) return [];
    const { startTime } = first;
    const endTime = ads.reduce((end, { totalAdDuration }) => end + totalAdDuration, startTime);
    return { ads, startTime, endTime, hasWatched: endTime < resumePosition };
  });

/** Ignores watched breaks, because they are skipped instead of being shown again. */
export const breakAt = (pods: AdPod[], position: number) =>
  pods.find(
    ({ startTime, endTime, hasWatched }) =>
      !hasWatched && startTime <= position && position < endTime,
  );

export const adAt = (pods: AdPod[], position: number) =>
  breakAt(pods, position)?.ads.findLast(({ startTime }) => startTime <= position);

export const breakBefore = (pods: AdPod[], position: number) =>
  pods.findLast(({ startTime }) => startTime <= position);

/** Watched breaks are skipped this early, because their first pictures could appear between two progress events. */
const AHEAD_SECONDS = 1;
/** A seek may land slightly too early, so the skip leads to a point this long after the end of the break. */
const BEHIND_SECONDS = 0.5;

const seenAt = (pods: AdPod[], position: number) =>
  pods.find(
    ({ startTime, endTime, hasWatched }) =>
      hasWatched && startTime - AHEAD_SECONDS <= position && position < endTime,
  );

/** Moves a position within a watched break to the end of the break, so that the viewer doesn't see it again. */
export function behindSeen(pods: AdPod[], position: number) {
  const pod = seenAt(pods, position);
  return pod ? pod.endTime + BEHIND_SECONDS : position;
}

/** Converts a position in the stream with advertisements to the position in the stream without them. */
export const withoutBreaks = (pods: AdPod[], position: number) =>
  pods.reduce(
    (result, { startTime, endTime }) =>
      result - Math.max(0, Math.min(position, endTime) - startTime),
    position,
  );

/** The opposite of `withoutBreaks`. */
export const withBreaks = (pods: AdPod[], position: number) =>
  pods.reduce(
    (result, { startTime, endTime }) =>
      startTime <= result ? result + endTime - startTime : result,
    position,
  );

/**
 * For jumps back: moves a target within a watched break to a point before the break. Otherwise playback would skip the
 * break, and the viewer would be back where they started.
 */
export function beforeSeen(pods: AdPod[], position: number) {
  const pod = seenAt(pods, position);
  return pod ? position - (pod.endTime - pod.startTime) - AHEAD_SECONDS : position;
}

export const markWatched = (pods: AdPod[], ad: ServerAd, position: number) =>
  pods.map((pod) =>
    pod.ads.includes(ad) && position >= pod.endTime ? { ...pod, hasWatched: true } : pod,
  );

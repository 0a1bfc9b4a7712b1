import type { AdBreak } from '#/services/records/streamAds';

/** An advertisement in the stream. Times are seconds of the stream. */
export interface ServerAd {
  adId: string;
  /** The first address is the advertiser's page. */
  clickThrough?: { beaconUrls: string[] };
  startTime: number;
  endTime: number;
  totalAdDuration: number;
}

/** A break: advertisements that follow each other in the stream. Times are seconds of the stream. */
export interface AdPod {
  ads: ServerAd[];
  startTime: number;
  endTime: number;
  hasWatched: boolean;
}

/** Breaks that end before the viewer's resume point count as seen. */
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

/** Leaves out watched breaks, because they are skipped instead of being shown again. */
export const breakAt = (pods: AdPod[], position: number) =>
  pods.find(
    ({ startTime, endTime, hasWatched }) =>
      !hasWatched && startTime <= position && position < endTime,
  );

export const adAt = (pods: AdPod[], position: number) =>
  breakAt(pods, position)?.ads.findLast(({ startTime }) => startTime <= position);

export const breakBefore = (pods: AdPod[], position: number) =>
  pods.findLast(({ startTime }) => startTime <= position);

/** The position is reported only twice a second, so a watched break is skipped a moment before it starts. */
const AHEAD_SECONDS = 1;
const BEHIND_SECONDS = 0.5;

const seenAt = (pods: AdPod[], position: number) =>
  pods.find(
    ({ startTime, endTime, hasWatched }) =>
      hasWatched && startTime - AHEAD_SECONDS <= position && position < endTime,
  );

/** Moves a position that is in a watched break to the end of the break, so that it is skipped. */
export function behindSeen(pods: AdPod[], position: number) {
  const pod = seenAt(pods, position);
  return pod ? pod.endTime + BEHIND_SECONDS : position;
}

/** Converts a position in the stream to the position in the title without advertisements. */
export const withoutBreaks = (pods: AdPod[], position: number) =>
  pods.reduce(
    (result, { startTime, endTime }) =>
      result - Math.max(0, Math.min(position, endTime) - startTime),
    position,
  );

/**
 * Returns the target of a jump back. If that is in a watched break, the length of the break is added to the jump.
 * Otherwise the jump would always end behind the break.
 */
export function beforeSeen(pods: AdPod[], position: number) {
  const pod = seenAt(pods, position);
  return pod ? position - (pod.endTime - pod.startTime) - AHEAD_SECONDS : position;
}

/** Returns the breaks, with that of `ad` marked as watched if it has been played to its end. */
export const markWatched = (pods: AdPod[], ad: ServerAd, position: number) =>
  pods.map((pod) =>
    pod.ads.includes(ad) && position >= pod.endTime ? { ...pod, hasWatched: true } : pod,
  );

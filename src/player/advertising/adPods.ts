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

/** The break that plays at a position; one that was seen before isn't shown as one again. */
export const breakAt = (pods: AdPod[], position: number) =>
  pods.find(
    ({ startTime, endTime, hasWatched }) =>
      !hasWatched && startTime <= position && position < endTime,
  );

export const adAt = (pods: AdPod[], position: number) =>
  breakAt(pods, position)?.ads.findLast(({ startTime }) => startTime <= position);

/** The nearest break that has begun by then. */
export const breakBefore = (pods: AdPod[], position: number) =>
  pods.findLast(({ startTime }) => startTime <= position);

/** Positions come twice a second: so long before a break that was seen it is time to leave it out. */
const AHEAD_SECONDS = 1;
const BEHIND_SECONDS = 0.5;

const seenAt = (pods: AdPod[], position: number) =>
  pods.find(
    ({ startTime, endTime, hasWatched }) =>
      hasWatched && startTime - AHEAD_SECONDS <= position && position < endTime,
  );

/** The same position, or the one behind a break that was seen. */
export function behindSeen(pods: AdPod[], position: number) {
  const pod = seenAt(pods, position);
  return pod ? pod.endTime + BEHIND_SECONDS : position;
}

/** The same place in the stream without its breaks. */
export const withoutBreaks = (pods: AdPod[], position: number) =>
  pods.reduce(
    (place, { startTime, endTime }) => place - Math.max(0, Math.min(position, endTime) - startTime),
    position,
  );

/** For steps back, which count without a break that was seen: else they would always end behind it. */
export function beforeSeen(pods: AdPod[], position: number) {
  const pod = seenAt(pods, position);
  return pod ? position - (pod.endTime - pod.startTime) - AHEAD_SECONDS : position;
}

/** The breaks, those marked as seen that the viewer has played to their end. */
export const markWatched = (pods: AdPod[], ad: ServerAd, position: number) =>
  pods.map((pod) =>
    pod.ads.includes(ad) && position >= pod.endTime ? { ...pod, hasWatched: true } : pod,
  );

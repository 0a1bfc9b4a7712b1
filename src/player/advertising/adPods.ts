import type { AdBreak } from '#/services/playback';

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

/** The advertisement at a position; one whose break was seen before isn't shown as one again. */
export function adAt(pods: AdPod[], position: number): ServerAd | undefined {
  const pod = pods.find(
    ({ startTime, endTime, hasWatched }) =>
      !hasWatched && startTime <= position && position < endTime,
  );
  return pod?.ads.findLast(({ startTime }) => startTime <= position);
}

/** The breaks, those marked as seen that the viewer has played to their end. */
export const markWatched = (pods: AdPod[], ad: ServerAd, position: number) =>
  pods.map((pod) =>
    pod.ads.includes(ad) && position >= pod.endTime ? { ...pod, hasWatched: true } : pod,
  );

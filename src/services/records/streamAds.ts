import { id, list, number, record, text, texts } from './reading';

/** A stream with advertisements in it. Both are paths of the server that was asked for it. */
export interface AdSession {
  manifestUrl?: string;
  /** Where the schedule of its advertisements is. */
  trackingUrl?: string;
}

export const toAdSession = record<AdSession>({ manifestUrl: text, trackingUrl: text });

/** Times are seconds of the stream. */
export interface ScheduledAd {
  adId: string;
  startTimeInSeconds: number;
  durationInSeconds: number;
  trackingEvents?: { eventType?: string; beaconUrls: string[] }[];
}

const seconds = (value: unknown) => number(value) ?? 0;

/** A break of advertisements that follow each other. */
export interface AdBreak {
  ads: ScheduledAd[];
}

const toAds = list(
  record<ScheduledAd>({
    adId: id,
    startTimeInSeconds: seconds,
    durationInSeconds: seconds,
    trackingEvents: list(
      record({ eventType: text, beaconUrls: (urls: unknown) => texts(urls) ?? [] }),
    ),
  }),
);

export const toAdBreaks = list(record<AdBreak>({ ads: (ads) => toAds(ads) ?? [] }));

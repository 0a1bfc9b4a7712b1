import { id, list, number, record, text, texts } from './reading';

/** A stream with inserted advertisements. Both URLs are paths on the server that sent them. */
export interface AdSession {
  manifestUrl?: string;
  /** Responds with the times at which the advertisements begin and end. */
  trackingUrl?: string;
}

export const toAdSession = record<AdSession>({ manifestUrl: text, trackingUrl: text });

/** `startTimeInSeconds` counts from the beginning of the stream. */
export interface ScheduledAd {
  adId: string;
  startTimeInSeconds: number;
  durationInSeconds: number;
  trackingEvents?: { eventType?: string; beaconUrls: string[] }[];
}

const seconds = (value: unknown) => number(value) ?? 0;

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

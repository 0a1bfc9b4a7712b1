import { SSAI_IDENTIFIER, VIDEO_TYPE } from '#/constants/playback';
import type { SessionRecord } from '#/store/types';

export interface AdInformation {
  contentId?: string;
  contentType?: string;
  title?: string;
  currentAudioTrack?: { language?: string };
  /** Missing for live channels. */
  secondsOfContentWatched?: number;
  partnerId?: string;
}

function adParameters(ad: AdInformation, session?: SessionRecord) {
  const isLive = ad.contentType === 'channel';
  const parameters = {
    contentType: isLive ? VIDEO_TYPE.LIVE : VIDEO_TYPE.VOD,
    contentId: ad.contentId,
    title: ad.title,
    language: ad.currentAudioTrack?.language,
    position: isLive ? undefined : ad.secondsOfContentWatched,
    customerId: session?.subscriber?.customerId,
  };
  return Object.entries(parameters)
    .filter(([, value]) => value)
    .map(([name, value]) => `${name}=${encodeURIComponent(value as string | number)}`)
    .join('&');
}

/** Fills in the `name=[name]` placeholders of an ad tag. A placeholder without a value stays as it is. */
export function getAdTag(template: string, session: SessionRecord | undefined, ad: AdInformation) {
  const values: Record<string, string | undefined> = {
    vid: ad.partnerId,
    cust_params: adParameters(ad, session),
    correlator: String(Date.now()),
    description_url: ad.title,
  };
  return template.replace(/(\w+)=\[\1\]/g, (place, name: string) =>
    values[name] ? `${name}=${encodeURIComponent(values[name])}` : place,
  );
}

/**
 * Returns the URL of the stream with advertisements as `manifestUrl`. If `getManifestURL` is true, the caller has to
 * request this URL with `params` and put `baseURL` in front of it.
 */
export function getAdVideoURL(
  manifestUrl: string,
  ad: AdInformation,
  session: SessionRecord | undefined,
  identifier: string,
) {
  const params = adParameters(ad, session);
  if (identifier === SSAI_IDENTIFIER.AMAGI) {
    const custParams = encodeURIComponent(params);
    return {
      getManifestURL: false as const,
      manifestUrl: `${manifestUrl}?player_params.cust_params=${custParams}`,
    };
  }
  return { getManifestURL: true as const, params, baseURL: manifestUrl.split('/v1')[0] ?? '' };
}

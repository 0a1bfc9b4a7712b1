import { SSAI_IDENTIFIER } from '#/constants/playback';
import type { ContentMeta, PlaybackUrls } from '#/services/readers/title';
import { requestAdSession } from '#/services/streamAds';
import { store } from '#/store';
import { selectSession } from '#/store/selectors';
import { getAdVideoURL } from '#/utils/ads';
import { within } from '#/utils/timing';
import { streamAddress, withStreamAddress } from '../preparation/streamAddress';

/** Milliseconds that the start of a film or episode waits for the ad server. */
const TIMEOUT = 3_000;

/**
 * Asks the ad server for a version of the stream with advertisements. Resolves with undefined if that fails, so that
 * playback starts without advertisements.
 */
export async function openAdSession(
  urls: PlaybackUrls,
  { contentId, contentType, title }: ContentMeta,
) {
  const address = streamAddress(urls) ?? '';
  const session = selectSession(store.getState()) ?? undefined;
  const ad = getAdVideoURL(
    address,
    { contentId, contentType, title },
    session,
    SSAI_IDENTIFIER.NON_SSAI,
  );
  if (!ad.getManifestURL) return undefined;
  try {
    const answer = await within(TIMEOUT, requestAdSession(address, ad.params));
    if (!answer?.manifestUrl || !answer.trackingUrl) return undefined;
    return {
      playbackUrl: withStreamAddress(urls, `${ad.baseURL}${answer.manifestUrl}`),
      trackingUrl: `${ad.baseURL}${answer.trackingUrl}`,
    };
  } catch {
    return undefined;
  }
}

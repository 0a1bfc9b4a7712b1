/*
 * Opens an ad session by posting to a stream's manifest address, and reads the ad breaks from a
 * tracking address.
 */
import type { ApiEnvelope } from './failures';
import { toAdBreaks, toAdSession } from './readers/streamAds';
import { sendGetRequest, sendPostRequest } from './requests';

export const requestAdSession = async (manifestUrl: string, parameters: unknown) =>
  toAdSession(
    await sendPostRequest(manifestUrl, {
      player_params: { cust_params: parameters, 'reporting Mode': 'server' },
    }),
  );

export async function fetchAdBreaks(trackingUrl: string) {
  // `avails` is read next to `data`, not inside it, so the envelope type is widened.
  const answer: ApiEnvelope & { avails?: unknown } = await sendGetRequest(trackingUrl);
  return toAdBreaks(answer.avails) ?? [];
}

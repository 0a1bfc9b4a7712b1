import type { ApiEnvelope } from './failures';
import { toAdBreaks, toAdSession } from './records/streamAds';
import { sendGetRequest, sendPostRequest } from './requests';

/** Opens a stream with advertisements in it. */
export const getMediaTrailorURL = async (manifestUrl: string, parameters: unknown) =>
  toAdSession(
    await sendPostRequest(manifestUrl, {
      player_params: { cust_params: parameters, 'reporting Mode': 'server' },
    }),
  );

/** The schedule of such a stream. */
export async function trackMediaTrailorURL(trackingUrl: string) {
  const answer: ApiEnvelope & { avails?: unknown } = await sendGetRequest(trackingUrl);
  return toAdBreaks(answer.avails) ?? [];
}

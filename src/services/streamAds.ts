import type { ApiEnvelope } from './failures';
import { toAdBreaks, toAdSession } from './records/streamAds';
import { sendGetRequest, sendPostRequest } from './requests';

/** Requests a version of a stream with inserted advertisements. */
export const getMediaTrailorURL = async (manifestUrl: string, parameters: unknown) =>
  toAdSession(
    await sendPostRequest(manifestUrl, {
      player_params: { cust_params: parameters, 'reporting Mode': 'server' },
    }),
  );

/** Fetches when the inserted advertisements begin and end. */
export async function trackMediaTrailorURL(trackingUrl: string) {
  const answer: ApiEnvelope & { avails?: unknown } = await sendGetRequest(trackingUrl);
  return toAdBreaks(answer.avails) ?? [];
}

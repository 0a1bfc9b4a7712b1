import { apiConstants } from './endpoints';
import { type ApiEnvelope, ServiceFailure } from './failures';
import { accepted, postRequestAuthenticated, sendGetRequest, sendPostRequest } from './requests';

/** `contentDtl` is the `encryptedData` of the title, `subscriptionDtl` the pack's validation code. */
export interface DrmTokenRequest {
  offlineDownload: boolean;
  contentDtl?: string;
  subscriptionDtl?: string;
}

export interface DrmCredentials {
  authXmlToken?: string;
  /** Follows the stream's address as it is. */
  cdnToken?: string;
  certificateURL?: string;
  widevineLicenseServer?: string;
  fairPlayLicenseServer?: string;
}

async function postForData<Data>(path: string, body: object, options?: { keepalive: boolean }) {
  const answer = await accepted(postRequestAuthenticated<Data>(path, { ...body }, options));
  if (!answer.data) throw new ServiceFailure({ envelope: answer });
  return answer.data;
}

/** What a protected stream's licence is asked for with. */
export const getDrmToken = (body: DrmTokenRequest) =>
  postForData<DrmCredentials>(apiConstants.GET_DRM_AUTH_TOKEN, body);

/** Few streams may play at a time: a session reserves one for this device while it is kept alive. */
export interface PlaybackSessionRequest {
  contentDtl?: string;
  subscriberDtl?: string;
  deviceId: string;
}

export interface PlaybackSession {
  token?: string;
  isSessionAlive?: boolean;
}

/** Rejects when other devices use up what the viewer's packs allow. */
export async function initializePlaybackSession(body: PlaybackSessionRequest) {
  const answer = await accepted(
    postRequestAuthenticated<PlaybackSession>(apiConstants.INITIALIZE_PLAYBACK_SESSION, {
      ...body,
    }),
    ({ status, data }) => status === true && data?.isSessionAlive === true,
  );
  return answer.data;
}

/** `token` is the last answer's. */
export const keepAlivePlaybackSession = (body: PlaybackSessionRequest & { token?: string }) =>
  postForData<PlaybackSession>(apiConstants.KEEPALIVE_PLAYBACK_SESSION, body);

/** Many a session ends with the browser's page: `keepalive` lets the request finish after that. */
export const invalidatePlaybackSession = (body: PlaybackSessionRequest) =>
  postForData<PlaybackSession>(apiConstants.INVALIDATE_PLAYBACK_SESSION, body, {
    keepalive: true,
  });

/** Opens a stream with advertisements in it. The answer's addresses are paths of the same server. */
export const getMediaTrailorURL = (manifestUrl: string, parameters: unknown) =>
  sendPostRequest(manifestUrl, {
    player_params: { cust_params: parameters, 'reporting Mode': 'server' },
  }) as Promise<ApiEnvelope & { manifestUrl?: string; trackingUrl?: string }>;

/** A break of advertisements in the stream. Times are seconds of the stream. */
export interface AdBreak {
  availId: string;
  ads: {
    adId: string;
    startTimeInSeconds: number;
    durationInSeconds: number;
    trackingEvents?: { eventType: string; beaconUrls: string[] }[];
  }[];
}

export async function trackMediaTrailorURL(trackingUrl: string) {
  const answer = (await sendGetRequest(trackingUrl)) as ApiEnvelope & { avails?: AdBreak[] };
  return answer.avails ?? [];
}

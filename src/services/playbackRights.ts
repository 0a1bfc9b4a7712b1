import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
import { toDrmCredentials, toPlaybackSession } from './readers/playbackRights';
import { accepted, postRequestAuthenticated } from './requests';

/**
 * `contentDtl` is the `encryptedData` of a film, episode or channel, `subscriptionDtl` the `packValidationCode` of the
 * viewer's subscriptions.
 */
export interface DrmTokenRequest {
  offlineDownload: boolean;
  contentDtl?: string;
  subscriptionDtl?: string;
}

export async function getDrmToken(body: DrmTokenRequest) {
  const answer = await accepted(
    postRequestAuthenticated(apiConstants.GET_DRM_AUTH_TOKEN, { ...body }),
  );
  if (!answer.data) throw new ServiceFailure({ envelope: answer });
  return toDrmCredentials(answer.data);
}

/**
 * An account may play only a few streams at a time. A playback session reserves one of them as long as it is kept
 * alive.
 */
export interface PlaybackSessionRequest {
  contentDtl?: string;
  subscriberDtl?: string;
  deviceId: string;
}

/** Rejects if other devices already play as many streams as the viewer's packs allow. */
export async function initializePlaybackSession(body: PlaybackSessionRequest) {
  const { data } = await accepted(
    postRequestAuthenticated<{ isSessionAlive?: unknown }>(
      apiConstants.INITIALIZE_PLAYBACK_SESSION,
      { ...body },
    ),
    ({ status, data }) => status === true && !!toPlaybackSession(data).isSessionAlive,
  );
  return toPlaybackSession(data);
}

/** `token` comes from the response to the last `initializePlaybackSession` or `keepAlivePlaybackSession`. */
export async function keepAlivePlaybackSession(body: PlaybackSessionRequest & { token?: string }) {
  const { data } = await accepted(
    postRequestAuthenticated(apiConstants.KEEPALIVE_PLAYBACK_SESSION, { ...body }),
  );
  return toPlaybackSession(data);
}

/** Often called while the browser's page is closing: `keepalive` lets the request finish after that. */
export const invalidatePlaybackSession = (body: PlaybackSessionRequest) =>
  accepted(
    postRequestAuthenticated(
      apiConstants.INVALIDATE_PLAYBACK_SESSION,
      { ...body },
      { keepalive: true },
    ),
  );

import { apiConstants } from './endpoints';
import { ServiceFailure } from './failures';
import { toDrmCredentials, toPlaybackSession } from './records/playbackRights';
import { accepted, postRequestAuthenticated } from './requests';

/** `contentDtl` is the `encryptedData` of the title, `subscriptionDtl` the pack's validation code. */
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

/** Few streams may play at a time: a session reserves one for this device while it is kept alive. */
export interface PlaybackSessionRequest {
  contentDtl?: string;
  subscriberDtl?: string;
  deviceId: string;
}

/** Rejects when other devices use up what the viewer's packs allow. */
export async function initializePlaybackSession(body: PlaybackSessionRequest) {
  const { data } = await accepted(
    postRequestAuthenticated<{ isSessionAlive?: unknown }>(
      apiConstants.INITIALIZE_PLAYBACK_SESSION,
      { ...body },
    ),
    (answer) => answer.status === true && answer.data?.isSessionAlive === true,
  );
  return toPlaybackSession(data);
}

/** `token` is the last answer's. */
export async function keepAlivePlaybackSession(body: PlaybackSessionRequest & { token?: string }) {
  const { data } = await accepted(
    postRequestAuthenticated(apiConstants.KEEPALIVE_PLAYBACK_SESSION, { ...body }),
  );
  return toPlaybackSession(data);
}

/** Many a session ends with the browser's page: `keepalive` lets the request finish after that. */
export const invalidatePlaybackSession = (body: PlaybackSessionRequest) =>
  accepted(
    postRequestAuthenticated(
      apiConstants.INVALIDATE_PLAYBACK_SESSION,
      { ...body },
      { keepalive: true },
    ),
  );

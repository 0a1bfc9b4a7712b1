import { deviceInfo } from '#/platform/deviceInfo';
import { onLastMoment } from '#/platform/lastMoment';
import { isRefusal } from '#/services/failures';
import {
  initializePlaybackSession,
  invalidatePlaybackSession,
  keepAlivePlaybackSession,
} from '#/services/playback';
import { store } from '#/store';
import { selectConfig, selectIsSignedIn } from '#/store/selectors';
import { throttle } from '#/utils/timing';

const DEFAULT_INTERVAL_SECONDS = 60;

const ignore = () => {};

interface PlaybackSessionOptions {
  /** Others are watching. A service out of order refuses nobody. */
  onRefuse: () => void;
  /** The session is prolonged. */
  onKeepAlive?: () => void;
}

/**
 * A player's right to play while few devices of an account may. Where the platform sets no such
 * limit, and for guests, it asks for nothing.
 */
export function createPlaybackSession({ onRefuse, onKeepAlive }: PlaybackSessionOptions) {
  let request: Parameters<typeof initializePlaybackSession>[0] | undefined;
  let token: string | undefined;
  let isClosed = false;

  const concurrency = selectConfig(store.getState())?.config?.concurrency;

  const keepAlive = throttle(
    () => {
      if (!request) return;
      onKeepAlive?.();
      keepAlivePlaybackSession({ ...request, token }).then((answer) => {
        if (answer.token && answer.isSessionAlive) token = answer.token;
      }, ignore);
    },
    (concurrency?.playbackSessionInterval || DEFAULT_INTERVAL_SECONDS) * 1000,
  );

  const release = () => {
    if (request) invalidatePlaybackSession(request).catch(ignore);
  };
  const stopListening = onLastMoment(release);

  return {
    /** `contentDtl` is the `encryptedData` of what is played. */
    async open(contentDtl?: string) {
      const state = store.getState();
      if (!concurrency?.enabled || !selectIsSignedIn(state)) return;
      const subscriberDtl = state.home.userSubscriptionDetails?.packValidationCode;
      const deviceId = await deviceInfo.getDeviceId();
      if (isClosed) return;
      request = { contentDtl, subscriberDtl, deviceId };
      try {
        token = (await initializePlaybackSession(request)).token;
      } catch (failure) {
        if (!isClosed && isRefusal(failure)) onRefuse();
      }
    },
    /** To be called while something plays, as often as convenient. */
    keepAlive,
    close() {
      isClosed = true;
      keepAlive.cancel();
      stopListening();
      release();
      request = undefined;
    },
  };
}

export type PlaybackSession = ReturnType<typeof createPlaybackSession>;

import { deviceInfo } from '#/platform/deviceInfo';
import { onLastMoment } from '#/platform/lastMoment';
import { isRefusal } from '#/services/failures';
import {
  initializePlaybackSession,
  invalidatePlaybackSession,
  keepAlivePlaybackSession,
} from '#/services/playbackRights';
import { store } from '#/store';
import { selectConfig, selectIsSignedIn } from '#/store/selectors';
import { debounce, throttle } from '#/utils/timing';

const DEFAULT_INTERVAL_SECONDS = 60;

/** So long after a pause the viewer may have gone to another device. */
const REST_MILLISECONDS = 10_000;

const ignore = () => {};

interface PlaybackSessionOptions {
  /** Others are watching. A service out of order refuses nobody. */
  onRefuse: () => void;
  /** Playback goes on after a while in which others could watch. */
  onReturn?: () => void;
  /** The session is prolonged. */
  onKeepAlive?: () => void;
}

/**
 * A player's right to play while few devices of an account may. Where the platform sets no such
 * limit, and for guests, it asks for nothing.
 */
export function createPlaybackSession({ onRefuse, onReturn, onKeepAlive }: PlaybackSessionOptions) {
  let request: Parameters<typeof initializePlaybackSession>[0] | undefined;
  let token: string | undefined;
  let isPaused = false;
  /** A paused player has left its place to others. */
  let isResting = false;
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

  async function ask() {
    if (!request) return;
    try {
      token = (await initializePlaybackSession(request)).token;
    } catch (failure) {
      if (!isClosed && isRefusal(failure)) onRefuse();
    }
  }

  function release() {
    keepAlive.cancel();
    if (request) invalidatePlaybackSession(request).catch(ignore);
  }
  const stopListening = onLastMoment(release);

  function rest() {
    restLater.cancel();
    isResting = true;
    release();
  }
  const restLater = debounce(rest, REST_MILLISECONDS);

  async function goOn() {
    // What begins anew and stays paused plays for this moment only.
    await undefined;
    if (isPaused || !isResting || isClosed) return;
    isResting = false;
    onReturn?.();
    ask();
  }

  return {
    /** `contentDtl` is the `encryptedData` of what is played. */
    async open(contentDtl?: string) {
      const state = store.getState();
      if (!concurrency?.enabled || !selectIsSignedIn(state)) return;
      const subscriberDtl = state.home.userSubscriptionDetails?.packValidationCode;
      const deviceId = await deviceInfo.getDeviceId();
      if (isClosed) return;
      request = { contentDtl, subscriberDtl, deviceId };
      isResting = isPaused;
      if (!isPaused) await ask();
    },
    /** To be called while something plays, as often as convenient. */
    keepAlive,
    /** Leaves the place to others until playback goes on. */
    rest,
    pauseChanged(hasPaused: boolean) {
      isPaused = hasPaused;
      restLater.cancel();
      if (isPaused) restLater();
      else goOn();
    },
    close() {
      isClosed = true;
      restLater.cancel();
      stopListening();
      release();
      request = undefined;
    },
  };
}

export type PlaybackSession = ReturnType<typeof createPlaybackSession>;

import { deviceInfo } from '#/platform/deviceInfo';
import { onPageClose } from '#/platform/pageClose';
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

/** After a pause of this length the session is released, because the viewer may want to continue on another device. */
const REST_MILLISECONDS = 10_000;

/**
 * A page that announces its closing may stay open, such as after a press on an e-mail address. If it still plays after
 * this time, it reserves its stream again.
 */
const LEAVE_MILLISECONDS = 10_000;

const ignore = () => {};

interface PlaybackSessionOptions {
  /** Called when too many devices are playing. Other failures don't stop playback. */
  onRefuse: () => void;
  onKeepAlive?: () => void;
}

/**
 * Requests wait for each other: a release that overtakes the request for the same stream would leave it reserved, and no
 * other device could play.
 */
let lastRequest: Promise<unknown> = Promise.resolve();

function inTurn<Answer>(request: () => Promise<Answer>) {
  const answer = lastRequest.then(request);
  lastRequest = answer.catch(ignore);
  return answer;
}

/**
 * Reserves one of the few streams that an account may play at the same time. Sends no requests for guests, or if the
 * backend sets no such limit. There is none on televisions either: they get no `encryptedData`, and without it every
 * session would be refused.
 */
export function createPlaybackSession({ onRefuse, onKeepAlive }: PlaybackSessionOptions) {
  let request: Parameters<typeof initializePlaybackSession>[0] | undefined;
  let token: string | undefined;
  let isPaused = false;
  /** The session was released during a pause, so that another device can play. */
  let isResting = false;
  /**
   * Until this time, the browser page may be closing. It plays on until the next page has arrived. If it renewed its
   * session meanwhile, the stream could stay reserved, and no other device could play.
   */
  let leavingUntil = 0;
  let isClosed = false;

  const concurrency = selectConfig(store.getState())?.config?.concurrency;

  const keepAliveLater = throttle(
    () => {
      if (!request) return;
      onKeepAlive?.();
      keepAlivePlaybackSession({ ...request, token }).then((answer) => {
        if (answer.token && answer.isSessionAlive) token = answer.token;
      }, ignore);
    },
    (concurrency?.playbackSessionInterval || DEFAULT_INTERVAL_SECONDS) * 1000,
  );

  async function renew() {
    isResting = false;
    const wanted = request;
    if (!wanted) return;
    try {
      token = (await inTurn(() => initializePlaybackSession(wanted))).token;
    } catch (failure) {
      if (!isClosed && isRefusal(failure)) onRefuse();
    }
  }

  function release() {
    keepAliveLater.cancel();
    const held = request;
    if (held) inTurn(() => invalidatePlaybackSession(held)).catch(ignore);
  }

  function rest() {
    restLater.cancel();
    isResting = true;
    release();
  }
  const restLater = debounce(rest, REST_MILLISECONDS);

  const stopListening = onPageClose(() => {
    keepAliveLater.cancel();
    isResting = true;
    leavingUntil = Date.now() + LEAVE_MILLISECONDS;
    // There is no time to wait for earlier requests.
    if (request) invalidatePlaybackSession(request).catch(ignore);
  });

  return {
    async open(encryptedData?: string) {
      const state = store.getState();
      if (!encryptedData || !concurrency?.enabled || !selectIsSignedIn(state)) return;
      const subscriberDtl = state.home.userSubscriptionDetails?.packValidationCode;
      const deviceId = await deviceInfo.getDeviceId();
      if (isClosed) return;
      request = { contentDtl: encryptedData, subscriberDtl, deviceId };
      isResting = isPaused;
      if (!isPaused) await renew();
    },
    /** Called at every progress event, but only sends a request once per interval. */
    keepAlive() {
      if (!isResting) keepAliveLater();
      else if (Date.now() > leavingUntil) renew();
    },
    /** Releases the session until playback continues, so that another device can play. */
    rest,
    /** Reserves the stream again: after a standstill, another device may be playing instead. */
    renew,
    pauseChanged(hasPaused: boolean) {
      isPaused = hasPaused;
      restLater.cancel();
      if (isPaused) restLater();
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

import { V3_CONTENT_TYPE } from '#/constants/content';
import type { PlayerResult } from '#/navigation/openPlayer';
import type { EpisodeContext } from '#/navigation/params';
import { onPageClose } from '#/platform/pageClose';
import type { VideoEvents } from '#/platform/video/types';
import type { Episode } from '#/services/records/title';
import { forgetKnownAtService, playerLeft } from '#/services/watching/positions';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { debounce, throttle, within } from '#/utils/timing';
import { createClientAds } from './advertising/clientAds';
import { createServerAds } from './advertising/serverAds';
import { createOnDemandControl } from './controlStore';
import { createJumps } from './jumps';
import { createPlayerCore } from './playerCore';
import { createResumePoints, thresholdsOf } from './preparation/resumePoints';
import { createPlayback, type Ending } from './preparation/titlePlayback';
import { videoSource } from './preparation/videoSource';
import { skipModeAt } from './skipMarkers';
import { offerTracks } from './tracks/offerTracks';

/**
 * Seeks stop this many seconds before the end, because reaching the end closes the player or starts the next episode.
 */
const LEFT_AT_END = 5;

/** Milliseconds that a retry waits for the schedule of advertisements before it starts without the schedule. */
const SCHEDULE_TIMEOUT = 3_000;

/** Milliseconds after which a stream with advertisements that doesn't load is replaced by the stream without them. */
const AD_STREAM_TIMEOUT = 10_000;

export interface VodPlayerOptions {
  contentId: string;
  contentType: string;
  contentTitle?: string;
  playTrailer?: boolean;
  episodeContext?: EpisodeContext;
  /** A viewer who seeks past an ad break has to watch it first. */
  playsEveryBreak?: boolean;
  /** Closes the player's page. `result` says why the next film or episode can't be played. */
  onLeave(result?: PlayerResult): void;
}

/**
 * `left` is final: the player's page closes, and late responses must not change anything. Between two streams the phase
 * is `loading`, so that late events of the first stream are ignored.
 */
type Phase = 'loading' | 'playing' | 'ended' | 'left';

/** Plays a film, a trailer or an episode, and then the episodes after it. `VodPlayerScreen` renders the player. */
export function createVodPlayer({ onLeave, playsEveryBreak, ...chosen }: VodPlayerOptions) {
  // Registered before the listener with which the playback session releases itself. After a release, the service is
  // first asked for its own position, and a closing page has no time to wait for that answer.
  const stopListening = onPageClose(() => reportPosition({ isPageClosing: true }));
  const control$ = createOnDemandControl();
  const playback = createPlayback({
    ...chosen,
    control$,
    onFailure(prompt) {
      serverAds.takeBack();
      recovery.fail(prompt);
    },
    onSwitch() {
      position = 0;
      duration = 0;
      playerEvents.emit('onContentChange');
    },
  });
  const { playing, session } = playback;
  const clientAds = createClientAds(control$);
  const serverAds = createServerAds({ control$, playsEveryBreak, goTo });

  /** Seconds of the stream, advertisements included. */
  let position = 0;
  let duration = 0;
  let phase: Phase = 'loading';
  const getPlaying = () => ({ content: playing.get('metaData'), position, duration });
  const core = createPlayerCore({ control$, session, getPlaying, begin: beginAnew });
  const { playerEvents, stage, recovery, reports, idleWatch, video } = core;
  const jumps = createJumps(control$, (target) =>
    seekTo(target < position ? serverAds.stepBackTo(target) : target),
  );
  const resumePoints = createResumePoints(control$);

  const isAdPlaying = () =>
    clientAds.showing.get('isAdPlaying') || !!serverAds.showing.get('serverAdsData');

  function reportPosition({ isPageClosing = false } = {}) {
    // A paused player can still seek and close, while another device plays on.
    if (session.isResting()) forgetKnownAtService();
    resumePoints.report({
      ...getPlaying(),
      position: serverAds.resumePositionAt(position),
      next: playback.getNextTitle(),
      isPageClosing,
    });
  }

  const heartbeat = throttle(
    () => {
      if (!isAdPlaying()) reportPosition();
      playback.retryNextEpisode();
      reports.stillWatching();
    },
    thresholdsOf({ genre: [], contentType: chosen.contentType }).cwPollingInterval,
  );

  function goOnWithoutAds() {
    serverAds.leaveOut();
    recovery.tryByItself();
  }
  const leaveAdsOutLater = debounce(goOnWithoutAds, AD_STREAM_TIMEOUT);

  function cover() {
    phase = 'loading';
    leaveAdsOutLater.cancel();
    heartbeat.cancel();
    stage.cover();
  }

  /** Also called for retries, which continue at the same position. */
  async function start() {
    if (phase === 'left') return;
    cover();
    control$.set('playerState', 'IDLE');
    const withAds = !serverAds.areLeftOut();
    if (!withAds && !position) await prepareStartWithoutAds();
    end(await playback.start(serverAds.resumePositionAt(position) || undefined, withAds));
  }

  /**
   * `startPosition` is a position in the stream with advertisements. `serverAds` needs their schedule to convert it for
   * the stream without them.
   */
  async function prepareStartWithoutAds() {
    const metaData = playing.get('metaData');
    position = metaData.startPosition ?? 0;
    if (position) await within(SCHEDULE_TIMEOUT, serverAds.loadSchedule(metaData));
  }

  function beginAnew() {
    // `error` is false after a stall. Advertisements may be the cause, so the retry uses the stream without them.
    if (!control$.get('error')) serverAds.leaveOut();
    start();
  }

  function finish() {
    if (phase === 'left') return;
    phase = 'left';
    heartbeat.cancel();
    reportPosition();
    playerLeft();
    video.current?.exitPictureInPicture();
  }

  function leave(result?: PlayerResult) {
    if (phase === 'left') return;
    finish();
    control$.set('isPaused', true);
    onLeave(result);
  }

  function end(ending: Ending) {
    if (ending) leave(ending === 'last' ? undefined : ending);
  }

  async function goOn(playAnother: () => Promise<Ending>) {
    if (phase === 'left') return;
    // An episode that is left during its credits counts as watched to the end.
    if (control$.get('skipInfoMode') === 'CREDIT') position = duration;
    reportPosition();
    // Converted before the schedule of the advertisements is gone: if the next episode doesn't start, the closing
    // player reports this position again.
    position = serverAds.resumePositionAt(position);
    serverAds.end();
    cover();
    control$.set('skipInfoMode', 'NONE');
    end(await playAnother());
  }

  async function playNextEpisode() {
    // Ignores a second press.
    if (phase === 'loading') return;
    if (playing.get('isTrailer')) await goOn(playback.toggleTrailerToContent);
    else if (!playing.get('metaData').isLastEpisode) await goOn(playback.playNextContent);
  }

  function goTo(target: number) {
    // Set before the seek ends: if the connection fails meanwhile, playback resumes at the target.
    position = target;
    control$.set('currentTime', target);
    playerEvents.emit('updateSeekStatus');
    video.current?.seek(target);
    heartbeat();
  }

  /**
   * Called at the end of the stream, and again when a panel closes: the next episode must not interrupt a viewer who is
   * filling in a form.
   */
  function followEnd() {
    if (phase !== 'ended' || control$.get('selectedModal') !== 'NONE') return;
    const { contentType, isLastEpisode } = playing.get('metaData');
    const goesOn = playing.get('isTrailer')
      ? selectIsSignedIn(store.getState())
      : contentType === V3_CONTENT_TYPE.EPISODE && !isLastEpisode;
    if (goesOn) playNextEpisode();
    else leave();
  }

  function seekTo(wanted: number) {
    // An advertisement that is playing can't be skipped.
    if (serverAds.showing.get('serverAdsData')) return;
    const latest = duration ? Math.max(position, duration - LEFT_AT_END) : wanted;
    const target = Math.max(0, Math.round(Math.min(wanted, latest)));
    if (target !== position) reports.sought(position, target);
    goTo(serverAds.wayTo(target));
  }

  function followSkipMarkers() {
    if (isAdPlaying()) return;
    const mode = skipModeAt(getPlaying());
    if (mode === control$.get('skipInfoMode')) return;
    control$.set('skipInfoMode', mode);
    // The controls would shine through an open panel.
    const isPanelOpen = control$.get('selectedModal') !== 'NONE';
    if (mode !== 'NONE' && !isPanelOpen) stage.overlay.setOverlayTimeoutShow();
  }

  const videoEvents: VideoEvents = {
    ...core.videoEvents,
    onLoadStart() {
      core.videoEvents.onLoadStart();
      if (playing.get('metaData').trackingUrl) leaveAdsOutLater();
    },
    onLoad(event) {
      if (phase === 'left') return;
      const metaData = playing.get('metaData');
      phase = 'playing';
      leaveAdsOutLater.cancel();
      recovery.loaded();
      duration = event.duration;
      reports.loaded(videoSource(metaData)?.uri);
      offerTracks(control$, event, videoSource(metaData)?.uri);
      control$.assign({
        duration,
        currentTime: metaData.startPosition ?? 0,
        isBuffering: false,
        playerState: 'READY',
      });
      playerEvents.emit('onLoad', event);
      serverAds.begin(metaData).then(() => {
        // The player may have closed or started another stream while the schedule was fetched.
        if (phase !== 'playing') return;
        serverAds.checkAds(control$.get('currentTime'));
        // With an ad tag, the video view plays an advertisement first. The cover stays until the advertisement starts.
        if (!metaData.adTagUrl) stage.uncover();
      });
    },
    onProgress(event) {
      if (phase !== 'playing') return;
      position = event.currentTime;
      stage.uncover();
      if (control$.get('isBuffering')) control$.set('isBuffering', false);
      serverAds.checkAds(position);
      if (!playing.get('isTrailer')) followSkipMarkers();
      playerEvents.emit('onProgress', event);
      heartbeat();
      session.keepAlive();
      recovery.moved();
      idleWatch.check();
    },
    onEnd() {
      if (phase !== 'playing') return;
      reports.ended();
      recovery.rest();
      position = duration;
      phase = 'ended';
      followEnd();
    },
    onError(error) {
      if (!playing.get('metaData').trackingUrl) {
        serverAds.takeBack();
        core.videoEvents.onError(error);
        return;
      }
      reports.failed(error);
      goOnWithoutAds();
    },
    onReceiveAdEvent: clientAds.onReceiveAdEvent,
  };

  control$.onChange('selectedModal', followEnd);

  clientAds.showing.onChange('isAdPlaying', (isPlaying) => {
    if (!isPlaying) return;
    recovery.rest();
    stage.uncover();
  });

  serverAds.showing.onChange('serverAdsData', (ad) => {
    if (!ad) stage.overlay.setOverlayTimeoutShow();
  });

  // While casting, no video view reports the position. `currentTime` is then the receiver's position, at which playback
  // continues when casting ends.
  control$.onChange('currentTime', (time) => {
    if (control$.get('googleCastConnected')) position = time;
  });
  control$.onChange('googleCastConnected', (isConnected) => {
    if (!isConnected) return playback.moveStart(position);
    recovery.rest();
    // The offer of the next episode would count down and replace the episode that the receiver plays.
    control$.set('skipInfoMode', 'NONE');
    // Keeps the receiver from starting in the middle of an ad break.
    control$.set('currentTime', serverAds.resumePositionAt(control$.get('currentTime')));
    serverAds.end();
  });

  return {
    stage,
    playing,
    video,
    videoEvents,
    adBreaks: { client: clientAds.showing, server: serverAds.showing },
    operations: {
      ...core.operations,
      videoType: 'vod' as const,
      seekTo,
      jump: jumps.jump,
      landJump: jumps.land,
      playNextEpisode,
      playEpisode: (episode: Episode) => goOn(() => playback.playEpisode(episode)),
      onBackPress() {
        if (phase !== 'left') reports.left();
        leave();
      },
      onRestartButtonPress() {
        seekTo(0);
        resumePoints.restart(playing.get('metaData'));
      },
    },
    start,
    appStateChanged(appState: string) {
      core.appStateChanged(appState);
      // The system may end an app in the background without notice.
      if (appState === 'background') reportPosition();
    },
    close() {
      stopListening();
      leaveAdsOutLater.cancel();
      finish();
      reports.closed();
      playback.close();
      clientAds.close();
      jumps.cancel();
      core.close();
    },
  };
}

import { V3_CONTENT_TYPE } from '#/constants/content';
import type { PlayerResult } from '#/navigation/openPlayer';
import type { EpisodeContext } from '#/navigation/params';
import { onPageClose } from '#/platform/pageClose';
import type { VideoEvents } from '#/platform/video/types';
import type { Episode } from '#/services/readers/title';
import { playerLeft } from '#/services/watching/positions';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { debounce, throttle, within } from '#/utils/timing';
import { createClientAds } from '../advertising/clientAds';
import { createServerAds } from '../advertising/serverAds';
import { createOnDemandControl } from '../controlStore';
import { createJumps } from '../jumps';
import { createPlayerCore } from '../playerCore';
import { videoSource } from '../preparation/videoSource';
import { offerTracks } from '../tracks/offerTracks';
import { reportPosition, thresholdsOf } from './resumePoints';
import { skipModeAt } from './skipMarkers';
import { createPlayback, type Ending } from './titlePlayback';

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
 * `left` is final: the player's page closes, and late responses must not change anything. Between two streams the step
 * is `loading`, so that late events of the first stream are ignored.
 */
type Step = 'loading' | 'playing' | 'ended' | 'left';

/** Plays a film, a trailer or an episode, and then the episodes after it. `VodPlayerScreen` renders the player. */
export function createVodPlayer({
  onLeave,
  playsEveryBreak,
  contentId,
  contentType,
  contentTitle,
  playTrailer: isTrailer = false,
  episodeContext,
}: VodPlayerOptions) {
  // Registered before the listener with which the playback session releases itself, because the first requests of a
  // closing page are the most likely to arrive.
  const stopListening = onPageClose(savePosition);
  const control$ = createOnDemandControl();
  const playback = createPlayback({
    control$,
    choice: { contentId, contentType, episodeContext, isTrailer },
    contentTitle,
    onFailure(prompt) {
      serverAds.takeBack();
      recovery.fail(prompt);
    },
    onSwitch({ resume }) {
      savePosition();
      playerEvents.emit('onContentChange');
      if (resume.isGuess) clock.startedWithoutHistory();
    },
    toStream: (position) => serverAds.toStream(position),
  });
  const { playing, session, getCurrent } = playback;
  const clientAds = createClientAds(control$);
  const serverAds = createServerAds({
    control$,
    playsEveryBreak,
    getAds: () => getCurrent().ads,
    goTo,
  });

  let step: Step = 'loading';
  /** Positions in the stream that plays. */
  const getPlaying = () => {
    const { position, duration } = getCurrent();
    return {
      content: playing.get('metaData'),
      position: serverAds.toStream(position),
      duration: serverAds.toStream(duration),
    };
  };
  const core = createPlayerCore({
    control$,
    session,
    getPlaying,
    begin: beginAnew,
    onReturn: playback.renew,
  });
  const { playerEvents, stage, recovery, reports, idleWatch, video, clock } = core;
  const jumps = createJumps(control$, (target) =>
    seekTo(target < control$.get('currentTime') ? serverAds.stepBackTo(target) : target),
  );

  const isTrailerPlaying = () => !!getCurrent().choice.isTrailer;
  const isAdPlaying = () =>
    clientAds.showing.get('isAdPlaying') || !!serverAds.showing.get('serverAdsData');

  function savePosition() {
    const current = getCurrent();
    const position = serverAds.resumePositionAt(current.position);
    reportPosition(current, position, { control$, hasPlayedLast: clock.hasPlayedLast() });
  }

  const heartbeat = throttle(() => {
    if (!isAdPlaying()) savePosition();
    playback.retryNextEpisode();
    reports.stillWatching();
  }, thresholdsOf({ contentType }).cwPollingInterval);

  function goOnWithoutAds() {
    serverAds.leaveOut();
    recovery.tryByItself();
  }
  const leaveAdsOutLater = debounce(goOnWithoutAds, AD_STREAM_TIMEOUT);

  function leaveAdBreak() {
    const current = getCurrent();
    current.position = serverAds.resumePositionAt(current.position);
    serverAds.leaveBreak();
  }

  function cover() {
    step = 'loading';
    leaveAdsOutLater.cancel();
    heartbeat.cancel();
    jumps.cancel();
    leaveAdBreak();
    stage.cover();
  }

  /** Also called for retries, which continue at the same position. */
  async function start() {
    if (step === 'left') return;
    cover();
    control$.set('playerState', 'IDLE');
    const { ads } = getCurrent();
    // Without the schedule, the same scene can't be found in the stream without advertisements.
    if (ads.leftOut === 'trying' && ads.breaks.length === 0) {
      await within(SCHEDULE_TIMEOUT, serverAds.loadSchedule(playing.get('metaData')));
    }
    end(await playback.start());
  }

  function beginAnew() {
    // `error` is false after a stall. Advertisements may be the cause, so the retry uses the stream without them.
    if (!control$.get('error')) serverAds.leaveOut();
    start();
  }

  function finish() {
    if (step === 'left') return;
    if (step === 'playing') jumps.land();
    step = 'left';
    heartbeat.cancel();
    savePosition();
    playerLeft();
    video.current?.exitPictureInPicture();
  }

  function leave(result?: PlayerResult) {
    if (step === 'left') return;
    finish();
    control$.set('isPaused', true);
    onLeave(result);
  }

  function end(ending: Ending) {
    if (ending) leave(ending === 'last' ? undefined : ending);
  }

  async function goOn(playAnother: () => Promise<Ending>) {
    if (step === 'left') return;
    cover();
    control$.set('skipInfoMode', 'NONE');
    end(await playAnother());
  }

  async function playNextEpisode() {
    // Ignores a second press.
    if (step === 'loading') return;
    if (isTrailerPlaying()) return goOn(playback.playAfterTrailer);
    const current = getCurrent();
    // An episode that is left during its credits counts as watched to the end.
    if (skipModeAt(getPlaying()) === 'CREDIT') current.position = current.duration;
    return goOn(playback.playNextEpisode);
  }

  /** `target` is a position in the stream that plays. */
  function goTo(target: number) {
    if (step === 'left') return;
    // Set before the seek ends: if the connection fails meanwhile, playback resumes at the target.
    getCurrent().position = serverAds.toHistory(target);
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
    if (step !== 'ended' || control$.get('selectedModal') !== 'NONE') return;
    // Also after the last episode: a new one may have been published since it began.
    const goesOn = isTrailerPlaying()
      ? selectIsSignedIn(store.getState())
      : playing.get('metaData').contentType === V3_CONTENT_TYPE.EPISODE;
    if (goesOn) playNextEpisode();
    else leave();
  }

  /** `wanted` is a position in the stream that plays. */
  function seekTo(wanted: number) {
    jumps.cancel();
    // An advertisement that is playing can't be skipped.
    if (serverAds.showing.get('serverAdsData')) return;
    const { position, duration } = getPlaying();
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
      if (step === 'left') return;
      const metaData = playing.get('metaData');
      const current = getCurrent();
      step = 'playing';
      leaveAdsOutLater.cancel();
      recovery.loaded();
      if (metaData.areAdsLeftOut) current.ads.leftOut = 'yes';
      current.duration = serverAds.toHistory(event.duration);
      reports.loaded(videoSource(metaData)?.uri);
      offerTracks(control$, event, videoSource(metaData)?.uri);
      control$.assign({
        duration: event.duration,
        currentTime: metaData.startPosition ?? 0,
        isBuffering: false,
        playerState: 'READY',
      });
      playerEvents.emit('onLoad', event);
      serverAds.loadSchedule(metaData).then(() => {
        // The player may have closed or started another stream while the schedule was fetched.
        if (step !== 'playing' || current !== getCurrent()) return;
        if (metaData.trackingUrl) {
          playback.complete({ skipInfo: serverAds.moveMarkers(metaData.skipInfo) });
        }
        serverAds.checkAds(control$.get('currentTime'));
        // With an ad tag, the video view plays an advertisement first. The cover stays until the advertisement starts.
        if (!metaData.adTagUrl) stage.uncover();
      });
    },
    onProgress(event) {
      if (step !== 'playing') return;
      getCurrent().position = serverAds.toHistory(event.currentTime);
      stage.uncover();
      if (control$.get('isBuffering')) control$.set('isBuffering', false);
      serverAds.checkAds(event.currentTime);
      if (!isTrailerPlaying()) followSkipMarkers();
      playerEvents.emit('onProgress', event);
      core.moved();
      heartbeat();
      idleWatch.check();
    },
    onEnd() {
      if (step !== 'playing') return;
      reports.ended();
      recovery.rest();
      const current = getCurrent();
      current.position = current.duration;
      step = 'ended';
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

  // While casting, there is no video view that sends progress events. `currentTime` is then the receiver's position, at
  // which playback continues when casting ends.
  control$.onChange('currentTime', (time) => {
    if (step === 'left' || !control$.get('googleCastConnected')) return;
    getCurrent().position = serverAds.toHistory(time);
    clock.moved();
    heartbeat();
  });
  control$.onChange('googleCastConnected', (isConnected) => {
    if (!isConnected) return playback.complete({ startPosition: getPlaying().position });
    recovery.rest();
    // The offer of the next episode would count down and replace the episode that the receiver plays.
    control$.set('skipInfoMode', 'NONE');
    // Keeps the receiver from starting in the middle of an ad break.
    getCurrent().position = serverAds.toHistory(control$.get('currentTime'));
    leaveAdBreak();
    control$.set('currentTime', getPlaying().position);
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
        if (step !== 'left') reports.left();
        leave();
      },
      onRestartButtonPress() {
        seekTo(0);
        getCurrent().isBegun = true;
        savePosition();
      },
    },
    start,
    appStateChanged(appState: string) {
      core.appStateChanged(appState);
      // The system may end an app in the background without notice.
      if (appState === 'background') savePosition();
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

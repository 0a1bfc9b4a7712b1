import { V3_CONTENT_TYPE } from '#/constants/content';
import type { EpisodeContext } from '#/navigation/params';
import { onLastMoment } from '#/platform/lastMoment';
import type { VideoEvents } from '#/platform/video/types';
import type { Episode } from '#/services/records/title';
import { playerLeft } from '#/services/watching/positions';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { debounce, throttle, within } from '#/utils/timing';
import { createClientAds } from './advertising/clientAds';
import { createServerAds } from './advertising/serverAds';
import { createOnDemandControl } from './controlStore';
import { createJumps } from './jumps';
import { createPlayerCore } from './playerCore';
import { createResumePoints, thresholdsOf } from './preparation/resumePoints';
import { createPlayback, type Ending, type NotAllowed } from './preparation/titlePlayback';
import { videoSource } from './preparation/videoSource';
import { skipModeAt } from './skipMarkers';
import { offerTracks } from './tracks/offerTracks';

/** A seek stops so many seconds before the end. The end itself would close the player. */
const LEFT_AT_END = 5;

/** Milliseconds that the start waits for the schedule of advertisements. */
const SCHEDULE_TIMEOUT = 3_000;

/** Milliseconds after which a stream with advertisements is replaced by the title's own stream without them. */
const AD_STREAM_TIMEOUT = 10_000;

export interface VodPlayerOptions {
  contentId: string;
  contentType: string;
  contentTitle?: string;
  playTrailer?: boolean;
  episodeContext?: EpisodeContext;
  /** A viewer who seeks past a break has to watch it first. */
  playsEveryBreak?: boolean;
  /** Closes the player's page. `notAllowed` tells why the next title can't be played. */
  onLeave(notAllowed?: NotAllowed): void;
}

/**
 * `left` is final: the player's page closes, and answers that arrive later must not change anything. Between two streams
 * the phase is `loading`, because the video view may still send events of the former one.
 */
type Phase = 'loading' | 'playing' | 'ended' | 'left';

/** Plays a title on demand and the episodes after it, until its page closes. `VodPlayerScreen` renders it. */
export function createVodPlayer({ onLeave, playsEveryBreak, ...chosen }: VodPlayerOptions) {
  const control$ = createOnDemandControl();
  const playback = createPlayback({
    ...chosen,
    control$,
    onFailure(prompt) {
      serverAds.takeBack();
      recovery.fail(prompt);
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

  const reportPosition = () =>
    resumePoints.report({
      ...getPlaying(),
      position: serverAds.resumePositionAt(position),
      next: playback.getNextTitle(),
    });

  const heartbeat = throttle(
    () => {
      if (!isAdPlaying()) reportPosition();
      playback.askAgain();
      reports.stillWatching();
    },
    thresholdsOf({ genre: [], contentType: chosen.contentType }).cwPollingInterval,
  );
  const stopListening = onLastMoment(reportPosition);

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

  /** Plays the chosen title, or after a failure the current one from the same position. */
  async function start() {
    if (phase === 'left') return;
    cover();
    control$.set('playerState', 'IDLE');
    const withAds = !serverAds.areLeftOut();
    if (!withAds && !position) await findBeginning();
    end(await playback.start(serverAds.resumePositionAt(position) || undefined, withAds));
  }

  /**
   * For a stream that failed before it loaded. Its advertisements are left out now, so the schedule is needed to convert
   * the resume position.
   */
  async function findBeginning() {
    const metaData = playing.get('metaData');
    position = metaData.startPosition ?? 0;
    if (position) await within(SCHEDULE_TIMEOUT, serverAds.loadSchedule(metaData));
  }

  function beginAnew() {
    // A picture that stands still without a failure may wait for an advertisement.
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

  function leave(notAllowed?: NotAllowed) {
    if (phase === 'left') return;
    finish();
    control$.set('isPaused', true);
    onLeave(notAllowed);
  }

  /** Closes the player if nothing follows, or if the viewer may not watch what follows. */
  function end(ending: Ending) {
    if (ending) leave(ending === 'last' ? undefined : ending);
  }

  /** Ends the current title and plays the one that `prepare` finds. */
  async function goOn(prepare: () => Promise<Ending>) {
    if (phase === 'left') return;
    // A title that is left during its credits counts as watched to its end.
    if (control$.get('skipInfoMode') === 'CREDIT') position = duration;
    reportPosition();
    serverAds.end();
    position = 0;
    duration = 0;
    playerEvents.emit('onEnd');
    cover();
    control$.set('skipInfoMode', 'NONE');
    end(await prepare());
  }

  /** Plays the title after its trailer, or the next episode after an episode. */
  async function playNextEpisode() {
    if (playing.get('isTrailer')) await goOn(playback.toggleTrailerToContent);
    else if (!playing.get('metaData').isLastEpisode) await goOn(playback.playNextContent);
  }

  function goTo(target: number) {
    // Set before the video view has got there: if the connection is lost now, playback resumes at the target.
    position = target;
    control$.set('currentTime', target);
    playerEvents.emit('updateSeekStatus');
    video.current?.seek(target);
    heartbeat();
  }

  /** Plays what follows after the end. An open list or form of the viewer has to close first. */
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
    if (mode !== 'NONE') stage.overlay.setOverlayTimeoutShow();
  }

  const videoEvents: VideoEvents = {
    ...core.videoEvents,
    onLoadStart() {
      core.videoEvents.onLoadStart();
      if (playing.get('metaData').trackingUrl) leaveAdsOutLater();
    },
    onLoad(event) {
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
        // The player may have been left or have started another stream since.
        if (phase !== 'playing') return;
        serverAds.checkAds(control$.get('currentTime'));
        // With an ad tag, the video view plays an advertisement first. Until that starts, the cover stays.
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

  // While the title is cast, no video view reports the position. When casting ends, playback resumes at the receiver's.
  control$.onChange('currentTime', (time) => {
    if (control$.get('googleCastConnected')) position = time;
  });
  control$.onChange('googleCastConnected', (isConnected) => {
    if (!isConnected) return playback.moveStart(position);
    recovery.rest();
    // The receiver plays the title with advertisements of its own, so it needs the position without ours.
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

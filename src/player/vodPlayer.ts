import { V3_CONTENT_TYPE } from '#/constants/content';
import type { SeriesPlace } from '#/navigation/params';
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

/** Seconds that a viewer who looks for a place is kept away from the end, which closes the player. */
const LEFT_AT_END = 5;

/** How long a title waits to know where its advertisements are. */
const SCHEDULE_TIMEOUT = 3_000;

/** How long a stream with advertisements may load. The title alone comes from elsewhere. */
const AD_STREAM_TIMEOUT = 10_000;

export interface VodPlayerOptions {
  contentId: string;
  contentType: string;
  contentTitle?: string;
  playTrailer?: boolean;
  place?: SeriesPlace;
  /** Whoever jumps over a break for advertisements sees it first. */
  playsEveryBreak?: boolean;
  /** Closes the player's page. `notAllowed` tells why the next title can't be played. */
  onLeave(notAllowed?: NotAllowed): void;
}

/**
 * Plays one title on demand, and those that follow it. It lives as long as its page; `VodPlayerScreen`
 * draws it.
 */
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

  /** Where the viewer is in what plays now, in seconds. */
  let position = 0;
  let duration = 0;
  /** False between two streams, when the old one may still have something to say. */
  let isLoaded = false;
  let hasEnded = false;
  let isFinished = false;
  const getPlace = () => ({ content: playing.get('metaData'), position, duration });
  const core = createPlayerCore({ control$, session, getPlaying: getPlace, begin: beginAnew });
  const { playerEvents, stage, recovery, reports, idleWatch, video } = core;
  const jumps = createJumps(control$, (place) =>
    seekTo(place < position ? serverAds.stepBackTo(place) : place),
  );
  const resumePoints = createResumePoints(control$);

  const isAdPlaying = () =>
    clientAds.showing.get('isAdPlaying') || !!serverAds.showing.get('serverAdsData');

  const keepPlace = () =>
    resumePoints.report({
      ...getPlace(),
      position: serverAds.placeOf(position),
      next: playback.getNextTitle(),
    });

  const heartbeat = throttle(
    () => {
      if (!isAdPlaying()) keepPlace();
      playback.askAgain();
      reports.stillWatching();
    },
    thresholdsOf({ genre: [], contentType: chosen.contentType }).cwPollingInterval,
  );
  const stopListening = onLastMoment(keepPlace);

  /** A broken advertisement doesn't take the title away: it goes on where the viewer is. */
  function goOnWithoutAds() {
    serverAds.leaveOut();
    recovery.tryByItself();
  }
  const leaveAdsOutLater = debounce(goOnWithoutAds, AD_STREAM_TIMEOUT);

  function cover() {
    isLoaded = false;
    leaveAdsOutLater.cancel();
    hasEnded = false;
    heartbeat.cancel();
    stage.cover();
  }

  /** Begins with the chosen title, or goes on where a lost connection ended it. */
  async function start() {
    cover();
    control$.set('playerState', 'IDLE');
    const withAds = !serverAds.areLeftOut();
    if (!withAds && !position) await findBeginning();
    end(await playback.start(serverAds.placeOf(position) || undefined, withAds));
  }

  /** Of a stream that never loaded: the schedule tells how much of the way there are advertisements. */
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

  /** Once, whichever way the player is left. */
  function finish() {
    if (isFinished) return;
    isFinished = true;
    heartbeat.cancel();
    keepPlace();
    playerLeft();
    video.current?.exitPictureInPicture();
  }

  function leave(notAllowed?: NotAllowed) {
    if (isFinished) return;
    finish();
    control$.set('isPaused', true);
    onLeave(notAllowed);
  }

  /** The player closes when nothing follows, or the viewer may not watch it. */
  function end(ending: Ending) {
    if (ending) leave(ending === 'last' ? undefined : ending);
  }

  /** Makes room for another title. */
  async function goOn(prepare: () => Promise<Ending>) {
    // Nobody comes back for the credits.
    if (control$.get('skipInfoMode') === 'CREDIT') position = duration;
    keepPlace();
    serverAds.end();
    position = 0;
    duration = 0;
    playerEvents.emit('onEnd');
    cover();
    control$.set('skipInfoMode', 'NONE');
    end(await prepare());
  }

  /** From a trailer to its title, from an episode to the next one. */
  async function playNextEpisode() {
    if (playing.get('isTrailer')) await goOn(playback.toggleTrailerToContent);
    else if (!playing.get('metaData').isLastEpisode) await goOn(playback.playNextContent);
  }

  function goTo(place: number) {
    // A connection that is lost now leads back to the place that was asked for.
    position = place;
    control$.set('currentTime', place);
    playerEvents.emit('updateSeekStatus');
    video.current?.seek(place);
    heartbeat();
  }

  /** What comes after the end waits for whoever chooses from a list or writes a report meanwhile. */
  function followEnd() {
    if (!hasEnded || control$.get('selectedModal') !== 'NONE') return;
    hasEnded = false;
    const { contentType, isLastEpisode } = playing.get('metaData');
    const goesOn = playing.get('isTrailer')
      ? selectIsSignedIn(store.getState())
      : contentType === V3_CONTENT_TYPE.EPISODE && !isLastEpisode;
    if (goesOn) playNextEpisode();
    else leave();
  }

  function seekTo(wanted: number) {
    // Advertisements are watched to their end.
    if (serverAds.showing.get('serverAdsData')) return;
    const latest = duration ? Math.max(position, duration - LEFT_AT_END) : wanted;
    const target = Math.max(0, Math.round(Math.min(wanted, latest)));
    if (target !== position) reports.sought(position, target);
    goTo(serverAds.wayTo(target));
  }

  function followSkipMarkers() {
    if (isAdPlaying()) return;
    const mode = skipModeAt(getPlace());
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
      isLoaded = true;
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
      // An advertisement may come first: then the cover waits for it.
      serverAds.begin(metaData).then(() => {
        // Playback may have begun anew meanwhile.
        if (!isLoaded) return;
        serverAds.checkAds(control$.get('currentTime'));
        if (!metaData.adTagUrl) stage.uncover();
      });
    },
    onProgress(event) {
      if (!isLoaded) return;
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
      if (!isLoaded) return;
      reports.ended();
      recovery.rest();
      position = duration;
      hasEnded = true;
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

  // While a receiver plays there is no video view. The next one goes on where the receiver was.
  control$.onChange('currentTime', (time) => {
    if (control$.get('googleCastConnected')) position = time;
  });
  control$.onChange('googleCastConnected', (isConnected) => {
    if (!isConnected) return playback.moveStart(position);
    recovery.rest();
    // It begins in the title itself, and shows the advertisements from there on without the player's help.
    control$.set('currentTime', serverAds.placeOf(control$.get('currentTime')));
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
        if (!isFinished) reports.left();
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
      // The system may end the app there without a word.
      if (appState === 'background') keepPlace();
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

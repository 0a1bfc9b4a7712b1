import type { VideoEvents } from '#/platform/video/types';
import { store } from '#/store';
import type { EpgChannel, EpgEvent } from '#/store/records';
import { selectCurrentProfile } from '#/store/selectors';
import { createLiveControl } from '../controlStore';
import { createPlayerCore } from '../playerCore';
import { offerTracks } from '../tracks/offerTracks';
import { selectionsAhead, wishesOf } from '../tracks/trackLists';
import { createChannelPlayback } from './channelPlayback';

/** Seconds behind what is on air that a stream may have by nature. */
const USUAL_DELAY = 30;

/** Plays one channel for as long as its page is open and in front; `LivePlayer` draws it. */
export function createLivePlayer(channel: EpgChannel, onLeave: () => void) {
  const control$ = createLiveControl();
  control$.assign(selectionsAhead(wishesOf(selectCurrentProfile(store.getState()) ?? {})));
  const playback = createChannelPlayback({
    channel,
    onFailure: (prompt) => stage.fail(prompt),
    onKeepAlive: () => reports.stillWatching(),
  });
  const { playing, session } = playback;
  const core = createPlayerCore(control$, () => ({ content: playing.get('metaData'), channel }));
  const { playerEvents, stage, reports, video } = core;

  /** Devices stop a stream while their viewer is elsewhere, and would go on where they did. */
  let wasInBackground = false;

  /** Browsers start no sound before the viewer has touched the page: the play button then waits for them. */
  function awaitViewer() {
    stage.overlay.setOverlayTimeoutShow();
    stage.overlay.clearOverlayTimer();
  }

  function start() {
    stage.cover();
    control$.set('playerState', 'IDLE');
    playback.start();
  }

  const videoEvents = {
    ...core.videoEvents,
    onLoad(event) {
      const address = playing.get('source')?.uri;
      reports.loaded(address);
      offerTracks(control$, event, address);
      control$.assign({ isBuffering: false, playerState: 'READY' });
      playerEvents.emit('onLoad', event);
      stage.uncover();
      if (control$.get('isPaused')) awaitViewer();
    },
    onProgress(event) {
      if (control$.get('isBuffering')) control$.set('isBuffering', false);
      if (wasInBackground && event.seekableDuration - event.currentTime > USUAL_DELAY) {
        video.current?.seekToLiveEdge();
      }
      wasInBackground = false;
      playerEvents.emit('onProgress', event);
      session.keepAlive();
    },
    // A channel has no end: it went off the air.
    onEnd() {
      reports.ended();
      stage.fail('PLAYBACK_ERROR');
    },
    onPlaybackStateChanged(event) {
      core.videoEvents.onPlaybackStateChanged(event);
      if (!event.isPlaying) awaitViewer();
    },
  } satisfies Partial<VideoEvents>;

  // Closing the prompt that says why nothing plays tries again.
  control$.onChange('selectedModal', (modal) => {
    if (modal === 'NONE' && control$.get('playerState') === 'STOP') start();
  });

  return {
    stage,
    playing,
    video,
    videoEvents,
    operations: {
      ...core.operations,
      videoType: 'live' as const,
      channelName: channel.title,
      seekTo: (position: number) => video.current?.seek(position),
      seekToLiveEdge: () => video.current?.seekToLiveEdge(),
      onBackPress: onLeave,
    },
    start,
    showProgramme(programme?: EpgEvent) {
      playback.showProgramme(programme);
      reports.programmeBegan();
    },
    appStateChanged(appState: string) {
      if (appState === 'active') reports.cameBack();
      if (appState !== 'background') return;
      wasInBackground = true;
      reports.wentToBackground();
    },
    close() {
      reports.closed();
      playback.close();
      stage.close();
    },
  };
}

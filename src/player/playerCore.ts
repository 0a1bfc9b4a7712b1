import { createRef } from 'react';
import type { VideoEvents, VideoHandle } from '#/platform/video/types';
import type { FailurePrompt } from './constants';
import type { PlayerControlStore } from './controlStore';
import { createPlayerEvents } from './events';
import { createIdleWatch } from './idleWatch';
import { createPanels } from './panels';
import { createPlayClock } from './playClock';
import type { PlaybackSession } from './preparation/playbackSession';
import { createRecovery } from './recovery';
import { createViewingReports, type Playing } from './reports/viewingReports';
import { createStage } from './stage';

const prompts = {
  connection: 'NETWORK_ERROR',
  server: 'ERROR',
} satisfies Record<string, FailurePrompt>;

interface PlayerCoreOptions {
  control$: PlayerControlStore;
  session: PlaybackSession;
  getPlaying: () => Playing;
  /** Starts playback again after a failure or a long stall. */
  begin: () => void;
  /** Called when playback goes on after a standstill. What was known before may be outdated. */
  onReturn?: () => void;
}

/** Creates what the live player and the player for films and episodes have in common. */
export function createPlayerCore({
  control$,
  session,
  getPlaying,
  begin,
  onReturn,
}: PlayerCoreOptions) {
  const playerEvents = createPlayerEvents();
  const stage = createStage(control$);
  const recovery = createRecovery(control$, stage, begin);
  const reports = createViewingReports(control$, getPlaying);
  const panels = createPanels(control$, stage.overlay, !!getPlaying().channel);
  const idleWatch = createIdleWatch(control$, () => panels.openPanel('INACTIVE_PLAYBACK'));
  const clock = createPlayClock(() => {
    session.renew();
    onReturn?.();
  });
  const { setOverlayTimeoutShow, clearOverlayTimer } = stage.overlay;

  control$.onChange('isPaused', reports.pauseChanged);
  control$.onChange('isPaused', session.pauseChanged);
  control$.onChange('isBuffering', reports.bufferChanged);

  return {
    playerEvents,
    stage,
    recovery,
    reports,
    idleWatch,
    clock,
    /** Called at every progress event. After a seek, paused players send one, too. */
    moved() {
      if (control$.get('isPaused')) return;
      clock.moved();
      session.keepAlive();
      recovery.moved();
    },
    video: createRef<VideoHandle>(),
    videoEvents: {
      onLoadStart: () => control$.set('isBuffering', true),
      onSeek: (event) => playerEvents.emit('onSeek', event),
      onBuffer: ({ isBuffering }) => stage.bufferChanged(isBuffering),
      onError(error) {
        reports.failed(error);
        recovery.fail(error.trouble ? prompts[error.trouble] : 'PLAYBACK_ERROR', error.errorCode);
      },
      onPlaybackRateChange: ({ playbackRate }) => reports.rateChanged(playbackRate),
      onPlaybackStateChanged: ({ isPlaying }) => control$.set('isPaused', !isPlaying),
      onPictureInPictureStatusChanged({ isActive }) {
        control$.set('pipMode', isActive);
        // The picture-in-picture window is too small for panels.
        if (isActive) control$.set('selectedModal', 'NONE');
      },
    } satisfies Partial<VideoEvents>,
    /** The members of `Player` that are the same for live channels, films and episodes. */
    operations: {
      control$,
      playerEvents,
      ...panels,
      tryAgain: recovery.tryAgain,
      viewerActed: idleWatch.viewerActed,
      setOverlayTimeoutShow,
      clearOverlayTimer,
    },
    appStateChanged(appState: string) {
      if (appState === 'active') reports.cameBack();
      if (appState !== 'background') return;
      recovery.rest();
      if (control$.get('isPaused')) session.rest();
      reports.wentToBackground();
    },
    close() {
      recovery.close();
      stage.close();
    },
  };
}

import { createRef } from 'react';
import type { VideoEvents, VideoHandle } from '#/platform/video/types';
import type { PlayerControlStore } from './controlStore';
import { createPlayerEvents } from './events';
import { createViewingReports, type Playing } from './reports/viewingReports';
import { createStage } from './stage';

/** What both players begin with. `getPlaying` tells reports what plays now. */
export function createPlayerCore(control$: PlayerControlStore, getPlaying: () => Playing) {
  const playerEvents = createPlayerEvents();
  const stage = createStage(control$);
  const reports = createViewingReports(control$, getPlaying);
  const { setOverlayTimeoutShow, setOverlayTimeoutHide, clearOverlayTimer } = stage.overlay;

  control$.onChange('isPaused', reports.pauseChanged);
  control$.onChange('isBuffering', reports.bufferChanged);

  return {
    playerEvents,
    stage,
    reports,
    video: createRef<VideoHandle>(),
    videoEvents: {
      onLoadStart: () => control$.set('isBuffering', true),
      onSeek: (event) => playerEvents.emit('onSeek', event),
      onBuffer: ({ isBuffering }) => stage.bufferChanged(isBuffering),
      onError(error) {
        reports.failed(error);
        stage.fail(error.isConnectionLost ? 'NETWORK_ERROR' : 'PLAYBACK_ERROR', error.errorCode);
      },
      onPlaybackRateChange: ({ playbackRate }) => reports.rateChanged(playbackRate),
      onPlaybackStateChanged: ({ isPlaying }) => control$.set('isPaused', !isPlaying),
      onPictureInPictureStatusChanged: ({ isActive }) => control$.set('pipMode', isActive),
    } satisfies Partial<VideoEvents>,
    /** What the controls are given. */
    operations: {
      control$,
      playerEvents,
      setOverlayTimeoutShow,
      setOverlayTimeoutHide,
      clearOverlayTimer,
    },
  };
}

import { createObservableRecord } from '#/utils/observableRecord';
import { debounce } from '#/utils/timing';
import type { FailurePrompt } from './constants';
import type { PlayerControlStore } from './controlStore';
import { createOverlay } from './overlay';

/** The spinner only appears after this time, because it would flicker during short stalls. */
const BUFFERING_MILLISECONDS = 500;

/**
 * Decides what is shown over the video: the cover until playback starts, then the controls, or a prompt after a
 * failure.
 */
export function createStage(control$: PlayerControlStore) {
  const overlay = createOverlay(control$);
  const shown = createObservableRecord({
    isCovered: true,
    errorCode: '',
  });

  control$.onChange('isPaused', (isPaused) => {
    if (control$.get('playerState') === 'STOP') return;
    control$.set('playerState', isPaused ? 'PAUSED' : 'PLAYING');
  });

  const bufferChanged = debounce(
    (isBuffering: boolean) => control$.set('isBuffering', isBuffering),
    BUFFERING_MILLISECONDS,
  );

  return {
    overlay,
    shown,
    bufferChanged,
    cover() {
      overlay.setOverlayTimeoutHide();
      shown.set('isCovered', true);
      control$.assign({ isPaused: false, isBuffering: true });
    },
    uncover() {
      if (!shown.get('isCovered')) return;
      shown.set('isCovered', false);
      overlay.setOverlayTimeoutShow();
    },
    /**
     * Stops playback and shows the error prompt. If the viewer is writing a report, the prompt appears when that form
     * is closed.
     */
    fail(prompt: FailurePrompt, errorCode = '') {
      const isReporting = control$.get('selectedModal') === 'TROUBLESHOOT';
      shown.assign({ isCovered: false, errorCode });
      control$.assign({
        isPaused: true,
        isBuffering: false,
        playerState: 'STOP',
        selectedModal: isReporting ? 'TROUBLESHOOT' : prompt,
        error: true,
        failure: prompt,
      });
      overlay.setOverlayTimeoutHide();
    },
    close() {
      bufferChanged.cancel();
      overlay.clearOverlayTimer();
    },
  };
}

export type Stage = ReturnType<typeof createStage>;

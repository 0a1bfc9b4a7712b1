import { onConnectionBack } from '#/platform/network';
import { debounce } from '#/utils/timing';
import type { FailurePrompt, PlayerModalType } from './constants';
import type { PlayerControlStore } from './controlStore';
import type { Stage } from './stage';

/** After these failures, playback is retried automatically. */
const PASSING: PlayerModalType[] = ['NETWORK_ERROR', 'ERROR'];

const FIRST_WAIT = 5_000;
const LONGEST_WAIT = 60_000;

/**
 * Milliseconds without progress after which playback restarts. The video view doesn't report every stall as a failure.
 */
const LONGEST_STANDSTILL = 30_000;

/** Retries playback after a failure, with growing delays. The error prompt stays open until a stream has loaded. */
export function createRecovery(control$: PlayerControlStore, stage: Stage, begin: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wait = FIRST_WAIT;
  let wasPaused = false;
  const hasFailed = () => control$.get('error');
  const standstill = debounce(() => tryAgain(), LONGEST_STANDSTILL);

  function tryAgain() {
    clearTimeout(timer);
    standstill.cancel();
    control$.set('isRetrying', hasFailed());
    begin();
  }

  /** An automatic retry. Unlike a press on Retry, it must not resume playback that the viewer has paused. */
  function tryByItself() {
    const staysPaused = hasFailed() ? wasPaused : control$.get('isPaused');
    tryAgain();
    if (staysPaused) control$.set('isPaused', true);
  }

  const stopListening = onConnectionBack(() => {
    if (hasFailed() && PASSING.includes(control$.get('failure'))) tryByItself();
  });
  control$.onChange('isPaused', (isPaused) => {
    if (isPaused) standstill.cancel();
    else if (!stage.shown.get('isCovered')) standstill();
  });

  return {
    tryAgain,
    tryByItself,
    fail(prompt: FailurePrompt, errorCode?: string) {
      clearTimeout(timer);
      standstill.cancel();
      if (!hasFailed()) wasPaused = control$.get('isPaused');
      control$.set('isRetrying', false);
      stage.fail(prompt, errorCode);
      if (!PASSING.includes(prompt)) return;
      timer = setTimeout(tryByItself, wait);
      wait = Math.min(wait * 2, LONGEST_WAIT);
    },
    loaded() {
      wait = FIRST_WAIT;
      if (!hasFailed()) return;
      control$.assign({ error: false, isRetrying: false });
      if (control$.get('selectedModal') === control$.get('failure')) {
        control$.set('selectedModal', 'NONE');
      }
    },
    /** Called at every progress event. Restarts the timeout that detects stalls. */
    moved: () => standstill(),
    /**
     * Cancels the timeout that detects stalls, for instance in the background or while casting, when no progress is
     * expected.
     */
    rest: standstill.cancel,
    close() {
      clearTimeout(timer);
      standstill.cancel();
      stopListening();
    },
  };
}

import { onConnectionBack } from '#/platform/network';
import { debounce } from '#/utils/timing';
import type { FailurePrompt, PlayerModalType } from './constants';
import type { PlayerControlStore } from './controlStore';
import type { Stage } from './stage';

/**
 * Failures that may pass by themselves, so playback is retried automatically. After the others, the viewer has to press
 * Retry.
 */
const PASSING: PlayerModalType[] = ['NETWORK_ERROR', 'ERROR'];

const FIRST_WAIT = 5_000;
const LONGEST_WAIT = 60_000;

/** Playback is restarted if the picture stands still for this long, even if the video view reports no failure. */
const LONGEST_STANDSTILL = 30_000;

/**
 * Retries playback after a failure, with growing delays. `begin` restarts the player at the current position. The error
 * prompt stays open until a stream has loaded.
 */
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

  /** Retries without the viewer having asked for it, so a paused title has to stay paused. */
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
    /** A stream has loaded, so the failure is over. */
    loaded() {
      wait = FIRST_WAIT;
      if (!hasFailed()) return;
      control$.assign({ error: false, isRetrying: false });
      if (control$.get('selectedModal') === control$.get('failure')) {
        control$.set('selectedModal', 'NONE');
      }
    },
    /** Players call this at every progress event. It restarts the timeout for a picture that stands still. */
    moved: () => standstill(),
    /**
     * Cancels that timeout where the picture may stand still: in the background, while casting, or during
     * advertisements.
     */
    rest: standstill.cancel,
    close() {
      clearTimeout(timer);
      standstill.cancel();
      stopListening();
    },
  };
}

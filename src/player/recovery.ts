import { onConnectionBack } from '#/platform/network';
import { debounce } from '#/utils/timing';
import type { FailurePrompt, PlayerModalType } from './constants';
import type { PlayerControlStore } from './controlStore';
import type { Stage } from './stage';

/** Failures that are worth a retry. The others wait for the viewer. */
const PASSING: PlayerModalType[] = ['NETWORK_ERROR', 'ERROR'];

const FIRST_WAIT = 5_000;
const LONGEST_WAIT = 60_000;

/** Timeout after which a picture that stands still is started anew, whatever its view says. */
const LONGEST_STANDSTILL = 30_000;

/**
 * Retries playback after a failure, with longer and longer waits. `begin` starts the player anew where the viewer is;
 * the prompt that says what is wrong stays until something plays.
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

  /** Not the viewer's wish: what they have paused stays so. */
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
    /** A stream has loaded: whatever was wrong is over. */
    loaded() {
      wait = FIRST_WAIT;
      if (!hasFailed()) return;
      control$.assign({ error: false, isRetrying: false });
      if (control$.get('selectedModal') === control$.get('failure')) {
        control$.set('selectedModal', 'NONE');
      }
    },
    /** To be called whenever the picture moves. */
    moved: () => standstill(),
    /** The picture may stand still: something else plays, or nobody looks. */
    rest: standstill.cancel,
    close() {
      clearTimeout(timer);
      standstill.cancel();
      stopListening();
    },
  };
}

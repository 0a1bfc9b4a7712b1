import { debounce } from '#/utils/timing';
import type { PlayerControlStore } from './controlStore';

export const JUMP_SECONDS = 10;

/** Jumps that follow each other within this time add up to a single seek. */
const TOGETHER_MILLISECONDS = 400;

export function createJumps(control$: PlayerControlStore, seekTo: (position: number) => void) {
  function land() {
    landLater.cancel();
    const seconds = control$.get('jumpSeconds');
    control$.set('jumpSeconds', 0);
    if (seconds) seekTo(control$.get('currentTime') + seconds);
  }
  const landLater = debounce(land, TOGETHER_MILLISECONDS);

  return {
    jump(direction: 1 | -1, steps = 1) {
      const seconds = direction * steps * JUMP_SECONDS;
      control$.set('jumpSeconds', control$.get('jumpSeconds') + seconds);
      landLater();
    },
    land,
    cancel: landLater.cancel,
  };
}

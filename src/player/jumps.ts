/*
 * Collects quick jumps in `jumpSeconds` and turns them into one seek. Three jumps forward at
 * second 100 add up to 30 and seek to 130.
 */
import { debounce } from '#/utils/timing';
import type { PlayerControlStore } from './controlStore';

export const JUMP_SECONDS = 10;

/** Jumps that follow each other within this time add up to a single seek. */
const TOGETHER_MILLISECONDS = 400;

export function createJumps(control$: PlayerControlStore, seekTo: (position: number) => void) {
  function land() {
    // Has to be read before `cancel`, which resets it to 0. Jumps that cancel each other out leave
    // 0 and cause no seek.
    const seconds = control$.get('jumpSeconds');
    cancel();
    if (seconds) seekTo(control$.get('currentTime') + seconds);
  }
  const landLater = debounce(land, TOGETHER_MILLISECONDS);

  function cancel() {
    landLater.cancel();
    control$.set('jumpSeconds', 0);
  }

  return {
    jump(direction: 1 | -1, steps = 1) {
      const seconds = direction * steps * JUMP_SECONDS;
      control$.set('jumpSeconds', control$.get('jumpSeconds') + seconds);
      landLater();
    },
    land,
    cancel,
  };
}

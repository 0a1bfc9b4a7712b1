import { debounce } from '#/utils/timing';
import type { PlayerControlStore } from './controlStore';

export const JUMP_SECONDS = 10;

/** Debounce of the seek: another jump within this time adds to the same seek. */
const TOGETHER_MILLISECONDS = 400;

/** Jumps back and forward by button, key or remote. Jumps in quick succession add up to one seek. */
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

import { debounce } from '#/utils/timing';
import type { PlayerControlStore } from './controlStore';

export const JUMP_SECONDS = 10;

/** So long after a step the next one still belongs to the same jump. */
const TOGETHER_MILLISECONDS = 400;

/** Steps back and forward by button, key or remote: those in quick succession make one jump. */
export function createJumps(control$: PlayerControlStore, seekTo: (position: number) => void) {
  const perform = debounce(() => {
    const seconds = control$.get('jumpSeconds');
    control$.set('jumpSeconds', 0);
    if (seconds) seekTo(control$.get('currentTime') + seconds);
  }, TOGETHER_MILLISECONDS);

  return {
    jump(direction: 1 | -1) {
      control$.set('jumpSeconds', control$.get('jumpSeconds') + direction * JUMP_SECONDS);
      perform();
    },
    cancel: perform.cancel,
  };
}

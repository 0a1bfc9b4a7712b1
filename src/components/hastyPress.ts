import { pressAge } from '#/platform/pressAge';

/**
 * Detects accidental double taps. A press within `milliseconds` after `noteChange` was meant for what the screen
 * showed before, so callers ignore it. The time starts when the change is rendered, because nobody can react to it
 * earlier.
 */
export function watchForHaste(milliseconds: number) {
  let drawnAt = 0;
  return {
    isHasty: () => Date.now() - pressAge() - drawnAt < milliseconds,
    noteChange() {
      drawnAt = Number.POSITIVE_INFINITY;
      requestAnimationFrame(() => {
        drawnAt = Date.now();
      });
    },
  };
}

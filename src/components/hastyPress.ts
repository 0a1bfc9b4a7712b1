import { pressAge } from '#/platform/pressAge';

/**
 * Detects the second press of an accidental double tap. A press within `milliseconds` after a change (`noteChange`)
 * was meant for what was on the screen before, so callers ignore it. The time starts when the change is rendered,
 * because nobody can react to it earlier.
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

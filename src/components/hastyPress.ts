import { pressAge } from '#/platform/pressAge';

/**
 * Detects accidental double taps. Call `noteChange` when the screen changes. For `milliseconds` after that `isHasty`
 * returns true, because such an early press was meant for what the screen showed before.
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

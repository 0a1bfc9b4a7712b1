import { pressAge } from '#/platform/pressAge';

/**
 * A press that is made within `milliseconds` of a change still means what was there before: it is the second one of a
 * hasty finger. The time begins when the change is drawn, because nobody can answer it sooner.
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

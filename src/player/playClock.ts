/** After so many milliseconds without progress, the viewer may have played on with another device. */
const STANDSTILL = 10_000;

/** A player that stood still has to play for so many milliseconds until it counts again as the one that played last. */
const PLAYED_ON = 20_000;

/**
 * Without the watch history, the player may have started at the wrong position. The viewer doesn't correct that at once,
 * so the position only counts after this time.
 */
const PLAYED_WITHOUT_HISTORY = 180_000;

/**
 * Notices when a player stood still, whatever the reason: a pause, a closed lid, an app in the background or a lost
 * connection. Compares times by the clock, because timers don't run while a device sleeps.
 */
export function createPlayClock(onReturn: () => void) {
  let movedAt = Date.now();
  /** Milliseconds that are missing until this player counts as the one that played last. */
  let missing = 0;

  // If the clock was set back by an hour, this player would otherwise count as outdated for an hour.
  const standsStill = () => Math.abs(Date.now() - movedAt) > STANDSTILL;

  return {
    /** Called at every progress event. */
    moved() {
      const hasStoodStill = standsStill();
      const now = Date.now();
      missing = hasStoodStill ? Math.max(missing, PLAYED_ON) : missing - (now - movedAt);
      movedAt = now;
      if (hasStoodStill) onReturn();
    },
    startedWithoutHistory() {
      missing = PLAYED_WITHOUT_HISTORY;
    },
    /**
     * Whether no other device can have played the title since. Otherwise its position only counts if the service doesn't
     * know a newer one.
     */
    hasPlayedLast: () => missing <= 0 && !standsStill(),
  };
}

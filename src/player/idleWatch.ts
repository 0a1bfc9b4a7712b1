import { store } from '#/store';
import { selectInactivePlayback } from '#/store/selectors';
import type { PlayerControlStore } from './controlStore';

/** Finds out that nobody has touched a player for as long as the platform allows, and asks then. */
export function createIdleWatch(control$: PlayerControlStore, ask: () => void) {
  let touchedAt = Date.now();

  return {
    /** The viewer is there. */
    viewerActed() {
      touchedAt = Date.now();
    },
    /** To be called from time to time while something plays. */
    check() {
      const state = store.getState();
      const minutes = selectInactivePlayback(state)?.waitTime || Number.POSITIVE_INFINITY;
      // An open list is no sign of life: behind it a television's picture goes on, maybe all night.
      const isElsewhere = control$.get('error') || control$.get('googleCastConnected');
      if (isElsewhere || state.miscellaneous.inactivePlaybackPromptCheckbox) return;
      if (Date.now() - touchedAt < minutes * 60_000) return;
      // Restart the timeout: the answer may come through a dialog that reports no touches.
      touchedAt = Date.now();
      ask();
    },
  };
}

import { store } from '#/store';
import { selectInactivePlayback } from '#/store/selectors';
import type { PlayerControlStore } from './controlStore';

/** Calls `ask` when the viewer hasn't used the player for as long as the platform allows. */
export function createIdleWatch(control$: PlayerControlStore, ask: () => void) {
  let touchedAt = Date.now();

  return {
    viewerActed() {
      touchedAt = Date.now();
    },
    /** Players call this at every progress event. */
    check() {
      const state = store.getState();
      const minutes = selectInactivePlayback(state)?.waitTime || Number.POSITIVE_INFINITY;
      // An open list doesn't stop the timeout: on televisions playback goes on behind it, maybe all night.
      const isElsewhere = control$.get('error') || control$.get('googleCastConnected');
      if (isElsewhere || state.miscellaneous.inactivePlaybackPromptCheckbox) return;
      if (Date.now() - touchedAt < minutes * 60_000) return;
      // Restart the timeout: the answer may come through a dialog that reports no touches.
      touchedAt = Date.now();
      ask();
    },
  };
}

import { store } from '#/store';
import { selectInactivePlayback } from '#/store/selectors';
import type { PlayerControlStore } from './controlStore';

/** Calls `ask` when nobody has used the player for the number of minutes that the backend configures. */
export function createIdleWatch(control$: PlayerControlStore, ask: () => void) {
  let touchedAt = Date.now();

  return {
    viewerActed() {
      touchedAt = Date.now();
    },
    /** Called at every progress event. */
    check() {
      const state = store.getState();
      const minutes = selectInactivePlayback(state)?.waitTime || Number.POSITIVE_INFINITY;
      const isNotPlayingHere = control$.get('error') || control$.get('googleCastConnected');
      if (isNotPlayingHere || state.miscellaneous.inactivePlaybackPromptCheckbox) return;
      if (Date.now() - touchedAt < minutes * 60_000) return;
      // Without this line, the next progress event would ask again.
      touchedAt = Date.now();
      ask();
    },
  };
}

import { store } from '#/store';
import { selectInactivePlayback } from '#/store/selectors';
import type { PlayerControlStore } from './controlStore';

/** Calls `ask` when the viewer hasn't used the player for `waitTime` minutes. The backend sets that time. */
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
      // Also asks while a list is open, because televisions continue playback behind the list, perhaps all night.
      const isNotPlayingHere = control$.get('error') || control$.get('googleCastConnected');
      if (isNotPlayingHere || state.miscellaneous.inactivePlaybackPromptCheckbox) return;
      if (Date.now() - touchedAt < minutes * 60_000) return;
      // Answering the prompt may not call `viewerActed`. Without this line, the next check would then ask again.
      touchedAt = Date.now();
      ask();
    },
  };
}

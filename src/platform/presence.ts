import { AppState } from 'react-native';
import { onAppInFront } from './appState';
import platformFlags from './flags';
import { listeners } from './focus/useRemote';

/** Milliseconds without a key press after which a television counts as left on. */
const LEFT_ON = 3_600_000;

let seenAt = Date.now();
onAppInFront(() => {
  seenAt = Date.now();
});

/**
 * Whether nobody sees the app: it is in the background, or the television was left on. Somebody who watches a film for
 * hours counts as away, too, but doesn't see the pages below the player either.
 */
export const isViewerAway = () =>
  AppState.currentState === 'background' || (platformFlags.isTV && Date.now() - seenAt > LEFT_ON);

const waiting = new Set<() => void>();

function noteKey() {
  const wasAway = isViewerAway();
  seenAt = Date.now();
  if (wasAway) for (const listener of [...waiting]) listener();
  return false;
}
listeners.add({ hold: noteKey, release: noteKey });

/** Calls `listener` when the app comes to the foreground, and at the first key press on a television that was left on. */
export function onViewerBack(listener: () => void) {
  const stop = onAppInFront(listener);
  waiting.add(listener);
  return () => {
    stop();
    waiting.delete(listener);
  };
}

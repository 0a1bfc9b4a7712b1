import { onAppInFront } from './appState';
import { listeners } from './focus/useRemote';

/** Milliseconds without a key press after which nobody is expected to be in front of a television. */
const AWAY_AFTER = 3_600_000;

let seenAt = Date.now();
onAppInFront(() => {
  seenAt = Date.now();
});

/** Whether a television has been left on. Only for televisions: phones go to the background by themselves. */
export const isViewerAway = () => Date.now() - seenAt > AWAY_AFTER;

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

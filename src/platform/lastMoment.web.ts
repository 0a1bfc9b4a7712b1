/** Runs as the browser's page is closed, reloaded or left. Little more than a request can still be made there. */
export function onLastMoment(listener: () => void) {
  window.addEventListener('pagehide', listener);
  return () => window.removeEventListener('pagehide', listener);
}

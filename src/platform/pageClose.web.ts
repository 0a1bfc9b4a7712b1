/**
 * Calls `listener` when the browser tab is closed or reloaded, or leaves the app. There is only time to send a request,
 * not to wait for its response.
 */
export function onPageClose(listener: () => void) {
  window.addEventListener('pagehide', listener);
  return () => window.removeEventListener('pagehide', listener);
}

/**
 * Firefox may end a closed tab before it has sent the requests from `pagehide`, but sends those from `beforeunload`.
 * Browsers on phones often leave out `beforeunload`.
 */
const closingEvents = ['beforeunload', 'pagehide'];

/**
 * Calls `listener` when the browser tab is closed or reloaded, or leaves the app, usually twice. There is only time to
 * send a request, not to wait for its response.
 */
export function onPageClose(listener: () => void) {
  for (const event of closingEvents) window.addEventListener(event, listener);
  return () => {
    for (const event of closingEvents) window.removeEventListener(event, listener);
  };
}

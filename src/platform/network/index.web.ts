/*
 * Follows the browser's own connection state: the hook rereads `navigator.onLine` at each `online`
 * or `offline` event, while `onConnectionBack` passes on `online` events until its returned
 * function is called.
 */
import { useSyncExternalStore } from 'react';

function subscribe(onChange: () => void) {
  window.addEventListener('online', onChange);
  window.addEventListener('offline', onChange);
  return () => {
    window.removeEventListener('online', onChange);
    window.removeEventListener('offline', onChange);
  };
}

export const useNetworkState = () => useSyncExternalStore(subscribe, () => navigator.onLine);

export function onConnectionBack(listener: () => void) {
  window.addEventListener('online', listener);
  return () => window.removeEventListener('online', listener);
}

import { useSyncExternalStore } from 'react';

/** The app works without full screen, which browsers refuse in some frames and before the user's first press. */
const ignore = () => {};

export function enterWholeScreen() {
  if (document.fullscreenEnabled) document.documentElement.requestFullscreen().catch(ignore);
}

export function leaveWholeScreen() {
  if (document.fullscreenElement) document.exitFullscreen().catch(ignore);
}

function subscribe(onChange: () => void) {
  document.addEventListener('fullscreenchange', onChange);
  return () => document.removeEventListener('fullscreenchange', onChange);
}

const isOn = () => (document.fullscreenEnabled ? !!document.fullscreenElement : undefined);

/** Returns whether the app is in full screen, or undefined if the browser doesn't allow that. */
export const useWholeScreen = () => useSyncExternalStore(subscribe, isOn);

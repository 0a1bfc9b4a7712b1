import { useSyncExternalStore } from 'react';

/** Browsers reject the request in some frames, and when the user hasn't pressed anything before it. */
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

/** Undefined if the browser doesn't allow full screen. */
export const useWholeScreen = () => useSyncExternalStore(subscribe, isOn);

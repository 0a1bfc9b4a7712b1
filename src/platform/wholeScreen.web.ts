import { useSyncExternalStore } from 'react';

/** Browsers refuse where a page stands in the frame of another one, or nobody has pressed anything. */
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

/** Whether the app has the whole screen; nothing where it can't ask for that. */
export const useWholeScreen = () => useSyncExternalStore(subscribe, isOn);

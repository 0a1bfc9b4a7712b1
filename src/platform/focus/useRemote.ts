import { useEffect, useRef } from 'react';
import { useIsOnTop } from './layers';
import type { OnHold, OnRelease } from './types';

export type Listener = { release: OnRelease; hold: OnHold };

/**
 * The listeners of all mounted `useRemote` hooks, and the one of `presence.ts`. `remote.tsx` and `remote.web.tsx` call
 * them for each key.
 */
export const listeners = new Set<Listener>();

/**
 * Listens to the remote's keys. This doesn't affect the focus, which the arrow keys move in any case. While a dialog
 * covers the component, the listeners are not called.
 */
export function useRemote(release: OnRelease, hold: OnHold = () => false) {
  const isOnTop = useIsOnTop();
  const latest = useRef({ release, hold, isOnTop });
  latest.current = { release, hold, isOnTop };
  useEffect(() => {
    const listener: Listener = {
      release: (press) => latest.current.isOnTop() && latest.current.release(press),
      hold: (press) => latest.current.isOnTop() && latest.current.hold(press),
    };
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, []);
}

import { useEffect, useRef } from 'react';
import { useIsOnTop } from './layers';
import type { OnHold, OnRelease } from './types';

export type Listener = { release: OnRelease; hold: OnHold };

/** All who listen to the remote. The device or the browser tells them of its keys. */
export const listeners = new Set<Listener>();

/**
 * Listens to the keys of the remote, beside the focus, which follows the arrows by itself. While a question lies over
 * the component, they are for that one.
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

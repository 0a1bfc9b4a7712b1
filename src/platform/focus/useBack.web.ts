import { useEffect, useRef } from 'react';

const handlers: (() => boolean)[] = [];

/**
 * Called for the back key of a television's remote and for the browser's back button. Returns whether a handler has
 * used the press.
 */
export const pressBack = () => [...handlers].reverse().some((handler) => handler());

export function useBack(handler: () => boolean) {
  const latest = useRef(handler);
  latest.current = handler;
  useEffect(() => {
    const run = () => latest.current();
    handlers.push(run);
    return () => void handlers.splice(handlers.indexOf(run), 1);
  }, []);
}

/** Only needed on tvOS, where the system has to handle the back key to close the app. */
export function useWayOut(_isActive: boolean) {}

import { useEffect, useRef } from 'react';

/** The last one runs first. */
const handlers: (() => boolean)[] = [];

/**
 * Calls the `useBack` handlers until one returns true, for the back key of the television's remote and the back button
 * of the browser. Returns whether one did.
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

/** Only needed on tvOS. */
export function useWayOut(_isNext: boolean) {}

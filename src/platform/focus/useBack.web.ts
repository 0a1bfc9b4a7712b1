import { useEffect, useRef } from 'react';

/** The last one goes first. */
const handlers: (() => boolean)[] = [];

/** For the back key of a television's remote, and for the browser's back button. */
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

/** Only Apple's televisions have to be told. */
export function useWayOut(_isNext: boolean) {}

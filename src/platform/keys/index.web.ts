import { useEffect, useRef } from 'react';

const isForPage = ({ target, defaultPrevented, altKey, ctrlKey, metaKey }: KeyboardEvent) =>
  !defaultPrevented &&
  !(altKey || ctrlKey || metaKey) &&
  !(target as Element).closest?.('input,textarea');

/** Runs on keys that no field and no button takes for itself. `handler` tells whether it used the key. */
export function useKeys(handler: (key: string) => boolean) {
  const latest = useRef(handler);
  latest.current = handler;
  useEffect(() => {
    const listener = (event: KeyboardEvent) => {
      if (isForPage(event) && latest.current(event.key)) event.preventDefault();
    };
    document.addEventListener('keydown', listener);
    return () => document.removeEventListener('keydown', listener);
  }, []);
}

export const dialogsHearEscape = true;

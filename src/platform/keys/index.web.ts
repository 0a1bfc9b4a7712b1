import { useEffect, useRef } from 'react';

const isForPage = ({ target, key, defaultPrevented, altKey, ctrlKey, metaKey }: KeyboardEvent) =>
  !defaultPrevented &&
  !(altKey || ctrlKey || metaKey) &&
  // Escape also closes a form while one of its text fields has the focus.
  (key === 'Escape' || !(target as Element).closest?.('input,textarea'));

/**
 * Calls `handler` for keys that no text field or button has handled. `handler` returns true for keys that the browser
 * must ignore.
 */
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

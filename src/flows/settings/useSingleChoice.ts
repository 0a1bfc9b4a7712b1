import { useRef, useState } from 'react';
import { failureToast } from '#/components';

/**
 * An optimistic update: selects an option at once and applies it in the background, even after unmount. If that fails,
 * the former option is selected again.
 */
export function useSingleChoice(chosen?: string) {
  const [ticked, setTicked] = useState(chosen);
  const newest = useRef(chosen);
  const applied = useRef(chosen);
  const queue = useRef(Promise.resolve());

  const tick = (value?: string) => {
    newest.current = value;
    setTicked(value);
  };

  const choose = (value: string, apply: () => Promise<void>) => {
    tick(value);
    // Requests are sent one after the other, so that the service ends up with the last choice.
    queue.current = queue.current.then(async () => {
      if (newest.current !== value) return;
      try {
        await apply();
        applied.current = value;
      } catch (failure) {
        failureToast(failure);
        if (newest.current === value) tick(applied.current);
      }
    });
  };

  return { ticked, choose };
}

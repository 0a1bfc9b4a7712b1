import { useEffect, useRef } from 'react';

interface PollOptions {
  /** Milliseconds between two questions; the first one waits as long. */
  every: number;
  /** Milliseconds after which nobody asks any more. */
  until?: number;
  onEnd?: () => void;
}

/**
 * Asks again and again while a page is open and `isOn`. A question waits for the answer to the one before, and one
 * that fails is simply asked again.
 */
export function usePoll(
  ask: () => Promise<unknown>,
  isOn: boolean,
  { every, until, onEnd }: PollOptions,
) {
  const latest = useRef({ ask, onEnd });
  latest.current = { ask, onEnd };

  useEffect(() => {
    if (!isOn) return;
    const end = until === undefined ? Number.POSITIVE_INFINITY : Date.now() + until;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const wait = () => {
      timer = setTimeout(async () => {
        await latest.current.ask().catch(() => {});
        if (timer === undefined) return;
        if (Date.now() < end) wait();
        else latest.current.onEnd?.();
      }, every);
    };
    wait();
    return () => {
      clearTimeout(timer);
      timer = undefined;
    };
  }, [isOn, every, until]);
}

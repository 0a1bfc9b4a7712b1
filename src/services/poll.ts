import { useEffect, useRef } from 'react';

interface PollOptions<Answer> {
  isOn: boolean;
  /** Milliseconds between two questions; the first one waits as long. */
  every: number;
  /** Not called for an answer that comes once the page is gone, or the poll is off. */
  onAnswer: (answer: Answer) => void;
  /** Milliseconds after which nobody asks any more. */
  until?: number;
  onEnd?: () => void;
}

/**
 * Asks again and again. A question waits for the answer to the one before, and one that fails is simply asked
 * again, as is one that is answered with nothing.
 */
export function usePoll<Answer>(
  ask: () => Promise<Answer | undefined>,
  { isOn, every, until = Number.POSITIVE_INFINITY, ...callbacks }: PollOptions<Answer>,
) {
  const latest = useRef({ ask, ...callbacks });
  latest.current = { ask, ...callbacks };

  useEffect(() => {
    if (!isOn) return;
    const end = Date.now() + until;
    let isOver = false;
    let timer: ReturnType<typeof setTimeout>;

    const wait = () => {
      timer = setTimeout(async () => {
        const answer = await latest.current.ask().catch(() => undefined);
        if (!isOver && answer !== undefined) latest.current.onAnswer(answer);
        if (isOver) return;
        if (Date.now() < end) wait();
        else latest.current.onEnd?.();
      }, every);
    };
    wait();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isOn, every, until]);
}

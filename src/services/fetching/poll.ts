import { useEffect, useRef } from 'react';

interface PollOptions<Answer> {
  isOn: boolean;
  /** Milliseconds before the first request, and from each answer to the next request. */
  every: number;
  /** Not called after unmount, or once the poll is off. */
  onAnswer: (answer: Answer) => void;
  /** Milliseconds after which polling ends and `onEnd` is called. */
  until?: number;
  onEnd?: () => void;
}

/**
 * Polls the server with `ask`. Requests never overlap. Failures and undefined answers are skipped: the next request is
 * the retry.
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

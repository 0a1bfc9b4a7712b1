import { useEffect, useState } from 'react';

const SECOND = 1000;

function startedNow(seconds: number) {
  const now = Date.now();
  return { now, deadline: now + seconds * SECOND };
}

/**
 * Counts `seconds` down to 0 and calls `onEnded` one second later, so that viewers see the 0. Also counts while the app
 * is in the background.
 */
export function useCountdown(seconds: number, onEnded?: () => void) {
  const [{ now, deadline }, setClock] = useState(() => startedNow(seconds));
  const hasEnded = now >= deadline + SECOND;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `onEnded` must neither restart the timer nor be called again
  useEffect(() => {
    if (hasEnded) {
      onEnded?.();
      return;
    }
    const untilNextSecond = (deadline + SECOND - Date.now()) % SECOND || SECOND;
    const timer = setTimeout(
      () => setClock((clock) => ({ ...clock, now: Date.now() })),
      untilNextSecond,
    );
    return () => clearTimeout(timer);
  }, [now, deadline, hasEnded]);

  return {
    left: Math.max(0, Math.ceil((deadline - now) / SECOND)),
    restart: () => setClock(startedNow(seconds)),
    end: () => setClock(startedNow(0)),
  };
}

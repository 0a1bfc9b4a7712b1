import { useEffect, useState } from 'react';

const SECOND = 1000;

function startedNow(seconds: number) {
  const now = Date.now();
  return { now, deadline: now + seconds * SECOND };
}

/**
 * Counts whole seconds down to 0. What is left follows from the clock, so time in the background counts too.
 * `onEnded` runs one second after 0 is reached.
 */
export function useCountdown(seconds: number, onEnded?: () => void) {
  const [{ now, deadline }, setClock] = useState(() => startedNow(seconds));
  const hasEnded = now >= deadline + SECOND;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new handler must neither tick nor end it again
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

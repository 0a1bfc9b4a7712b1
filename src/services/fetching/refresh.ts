import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import platformFlags from '#/platform/flags';
import { onConnectionBack } from '#/platform/network';
import { isViewerAway, onViewerBack } from '#/platform/presence';

const REFRESH_MILLISECONDS = 180_000;

/** After this many milliseconds, an app that was never closed fetches again what other apps fetch when they open. */
export const LONGEST_AGE = 4 * 3_600_000;

export function everyThreeMinutes(tick: () => void) {
  const timer = setInterval(tick, REFRESH_MILLISECONDS);
  return () => clearInterval(timer);
}

/**
 * Calls `ask` regularly while the page is focused, but not while nobody sees it. `clock` says how often: pass
 * `everyThreeMinutes`, or `onClockStep` for every ten seconds.
 */
export function useWhileSeen(clock: typeof everyThreeMinutes, ask: () => void) {
  const newest = useRef(ask);
  newest.current = ask;
  useFocusEffect(useCallback(() => clock(() => isViewerAway() || newest.current()), [clock]));
}

/**
 * Keeps a list up to date that changes during the day, such as a guide. A request that failed may also succeed later.
 * Calls `refresh` every three minutes while the page is focused. If nobody sees the page, or another one is above it, it
 * waits until the viewer comes back.
 */
export function useRefresh(refresh: () => void) {
  const refreshedAt = useRef(Date.now());
  const newest = useRef(refresh);
  newest.current = () => {
    refreshedAt.current = Date.now();
    refresh();
  };
  useWhileSeen(everyThreeMinutes, newest.current);
  useFocusEffect(
    useCallback(() => {
      const catchUp = () => {
        if (Date.now() - refreshedAt.current > REFRESH_MILLISECONDS) newest.current();
      };
      catchUp();
      return onViewerBack(catchUp);
    }, []),
  );
}

/**
 * Calls `ask` when the page gets the focus, the viewer comes back to the app or the connection is back. Televisions also
 * call it every three minutes, because their apps stay in the foreground for hours. `repeats: false` turns that off.
 *
 * Wrap `ask` in `useCallback`, or it is called after every render.
 */
export function useInFront(ask: () => void, { repeats = true } = {}) {
  useFocusEffect(
    useCallback(() => {
      ask();
      const stopViewer = onViewerBack(ask);
      const stopConnection = onConnectionBack(ask);
      return () => {
        stopViewer();
        stopConnection();
      };
    }, [ask]),
  );
  useWhileSeen(everyThreeMinutes, () => platformFlags.isTV && repeats && ask());
}

/**
 * Calls `renew` when the viewer comes back to the app after hours, whichever page is open. If it rejects, it is called
 * again when the connection is back.
 */
export function useAfterHours(renew: () => Promise<unknown>) {
  const newest = useRef(renew);
  newest.current = renew;
  useEffect(() => {
    let renewedAt = Date.now();
    const renewOld = () => {
      const before = renewedAt;
      if (Date.now() - before < LONGEST_AGE) return;
      renewedAt = Date.now();
      newest.current().catch(() => {
        renewedAt = before;
      });
    };
    const stopViewer = onViewerBack(renewOld);
    const stopConnection = onConnectionBack(renewOld);
    return () => {
      stopViewer();
      stopConnection();
    };
  }, []);
}

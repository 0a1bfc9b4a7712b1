import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import platformFlags from '#/platform/flags';
import { onConnectionBack } from '#/platform/network';
import { isViewerAway, onViewerBack } from '#/platform/presence';

const REFRESH_MILLISECONDS = 180_000;

/**
 * After this many milliseconds, an app that was never closed fetches again what other apps fetch at the start, such as
 * the configuration and new films.
 */
export const LONGEST_AGE = 4 * 3_600_000;

/**
 * Calls `refresh` every three minutes while the page is focused, because guides change during the day and a request
 * that failed may succeed later.
 */
export function useRefresh(refresh: () => void) {
  const newest = useRef(refresh);
  newest.current = refresh;
  useFocusEffect(
    useCallback(() => {
      const timer = setInterval(() => newest.current(), REFRESH_MILLISECONDS);
      return () => clearInterval(timer);
    }, []),
  );
}

/**
 * Calls `ask` when the page gets the focus, the viewer comes back to the app or the connection is back. Wrap `ask` in
 * `useCallback`, or it is called after every render.
 */
export function useInFront(ask: () => void) {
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
  // Apps on televisions stay in the foreground for hours, so they also call `ask` every three minutes, but not all night.
  useRefresh(() => platformFlags.isTV && !isViewerAway() && ask());
}

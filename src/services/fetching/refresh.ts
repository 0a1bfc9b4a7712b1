import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { onAppInFront } from '#/platform/appState';
import platformFlags from '#/platform/flags';
import { onConnectionBack } from '#/platform/network';

const REFRESH_MILLISECONDS = 180_000;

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
 * Calls `ask` when the page gets the focus, the app comes to the foreground or the connection is back. Wrap `ask` in
 * `useCallback`, or it is called after every render.
 */
export function useInFront(ask: () => void) {
  useFocusEffect(
    useCallback(() => {
      ask();
      const stopFront = onAppInFront(ask);
      const stopConnection = onConnectionBack(ask);
      return () => {
        stopFront();
        stopConnection();
      };
    }, [ask]),
  );
  // Apps on televisions stay in the foreground for hours, so they also call `ask` every three minutes.
  useRefresh(() => platformFlags.isTV && ask());
}

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { onAppInFront } from '#/platform/appState';
import platformFlags from '#/platform/flags';
import { onConnectionBack } from '#/platform/network';

const REFRESH_MILLISECONDS = 180_000;

/**
 * Refetches every three minutes while the page is focused: guides change during the day, and connections come back.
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
 * Refetches when the page or the app comes to the front, or the connection is back, for what may have changed on
 * another page or device. Nobody puts a television's app away, so there it also refetches from time to time. Wrap
 * `ask` in `useCallback`: as with `useFocusEffect`, another function runs at once.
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
  useRefresh(() => platformFlags.isTV && ask());
}

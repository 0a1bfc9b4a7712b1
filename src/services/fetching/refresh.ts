import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { onAppInFront } from '#/platform/appState';
import platformFlags from '#/platform/flags';

const REFRESH_MILLISECONDS = 180_000;

/** Guides change during the day, and connections come back: asks again while the page is in front. */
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
 * For what the viewer may have changed on another page or device: asks when the page comes to the front, and when the
 * app does while the page is there. Nobody puts a television's app away, so there it also asks from time to time.
 * Like `useFocusEffect` it asks again for another function: wrap it in `useCallback`.
 */
export function useInFront(ask: () => void) {
  useFocusEffect(
    useCallback(() => {
      ask();
      return onAppInFront(ask);
    }, [ask]),
  );
  useRefresh(() => platformFlags.isTV && ask());
}

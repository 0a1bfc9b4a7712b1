import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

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

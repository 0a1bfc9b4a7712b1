import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** Only browsers have to be told of the key. */
export const pressBack = () => false;

/**
 * Runs on the device's back key. The handler that came last goes first; returning true keeps the press from
 * the ones before it and from the navigator.
 */
export function useBack(handler: () => boolean) {
  const latest = useRef(handler);
  latest.current = handler;
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => latest.current());
    return () => subscription.remove();
  }, []);
}

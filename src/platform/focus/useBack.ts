import { useEffect, useRef } from 'react';
import { BackHandler, TVEventControl } from 'react-native';

// Apple's televisions leave the app with this key unless it is asked for.
TVEventControl.enableTVMenuKey();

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

/**
 * While `isNext`, the back key is about to leave the app. On Apple's televisions no app can close itself, so there the
 * system gets the key.
 */
export function useWayOut(isNext: boolean) {
  useEffect(() => {
    if (!isNext) return;
    TVEventControl.disableTVMenuKey();
    return () => TVEventControl.enableTVMenuKey();
  }, [isNext]);
}

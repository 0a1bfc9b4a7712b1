import { useEffect, useRef } from 'react';
import { BackHandler, TVEventControl } from 'react-native';

// tvOS closes the app when the remote's menu key is pressed, unless the app asks for that key.
TVEventControl.enableTVMenuKey();

/** Only needed in browsers. Devices call the `useBack` handlers by themselves. */
export const pressBack = () => false;

/**
 * Calls `handler` when the device's back key is pressed. The handler that was mounted last runs first. If it returns
 * true, neither the other handlers nor the navigator get the press.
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
 * While `isNext` is true, the next press on the back key closes the app. tvOS apps can't close themselves, so the
 * system gets the key then.
 */
export function useWayOut(isNext: boolean) {
  useEffect(() => {
    if (!isNext) return;
    TVEventControl.disableTVMenuKey();
    return () => TVEventControl.enableTVMenuKey();
  }, [isNext]);
}

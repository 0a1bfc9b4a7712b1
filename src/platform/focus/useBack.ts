import { useEffect, useRef } from 'react';
import { BackHandler, TVEventControl } from 'react-native';

// tvOS closes the app when the remote's menu key is pressed, unless the app asks for that key.
TVEventControl.enableTVMenuKey();

/** Only needed in browsers. In native apps the system calls the `useBack` handlers. */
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

/** While `isActive` is true, tvOS handles the back key and closes the app. Apps there can't close themselves. */
export function useWayOut(isActive: boolean) {
  useEffect(() => {
    if (!isActive) return;
    TVEventControl.disableTVMenuKey();
    return () => TVEventControl.enableTVMenuKey();
  }, [isActive]);
}

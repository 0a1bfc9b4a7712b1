import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** Returns "active", "inactive" or "background". */
export function useAppStateListener() {
  const [state, setState] = useState(AppState.currentState);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState);
    return () => subscription.remove();
  }, []);
  return state;
}

/** Calls `listener` whenever the app comes to the foreground. Returns a function that removes the listener. */
export function onAppInFront(listener: () => void) {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener();
  });
  return () => subscription.remove();
}

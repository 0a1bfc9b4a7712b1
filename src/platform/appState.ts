import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** "active", "inactive" or "background". */
export function useAppStateListener() {
  const [state, setState] = useState(AppState.currentState);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState);
    return () => subscription.remove();
  }, []);
  return state;
}

/** Runs whenever the app comes back to the front, until the returned function is called. */
export function onAppInFront(listener: () => void) {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener();
  });
  return () => subscription.remove();
}

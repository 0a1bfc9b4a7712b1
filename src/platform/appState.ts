/*
 * Follows React Native's `AppState`, as a hook for components and as a plain subscription for
 * other code.
 */
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

export function useAppStateListener() {
  const [state, setState] = useState(AppState.currentState);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState);
    return () => subscription.remove();
  }, []);
  return state;
}

/**
 * Runs the listener on later changes only, until the caller calls the returned function.
 */
export function onAppInFront(listener: () => void) {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener();
  });
  return () => subscription.remove();
}

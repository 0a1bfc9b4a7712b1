import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';

function subscribe(onChange: () => void) {
  const subscription = Dimensions.addEventListener('change', onChange);
  return () => subscription.remove();
}

function isLandscape() {
  const { width, height } = Dimensions.get('window');
  return width > height;
}

/** True while the window is wider than it is high. */
export const useOrientation = () => useSyncExternalStore(subscribe, isLandscape);

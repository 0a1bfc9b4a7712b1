import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Returns whether the system's setting "reduce motion" is on. True until the system has answered. */
export function useReducedMotion() {
  const [reduced, setReduced] = useState(true);
  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setReduced, () => {});
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => subscription.remove();
  }, []);
  return reduced;
}

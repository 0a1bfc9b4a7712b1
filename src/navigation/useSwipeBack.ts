import { useLayoutEffect } from 'react';
import { useAppNavigation } from './params';

/**
 * On iPhones a swipe leaves the page. Pages with several steps only allow the swipe on the first step, because on
 * later steps "back" has to lead to the step before.
 */
export function useSwipeBack(isAllowed: boolean) {
  const navigation = useAppNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ gestureEnabled: isAllowed });
  }, [navigation, isAllowed]);
}

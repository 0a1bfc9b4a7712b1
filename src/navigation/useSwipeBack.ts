import { useLayoutEffect } from 'react';
import { useAppNavigation } from './params';

/**
 * On iPhones a swipe leaves the page. A page with several steps allows that on the first step only, because on later
 * ones "back" leads to the step before.
 */
export function useSwipeBack(isAllowed: boolean) {
  const navigation = useAppNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ gestureEnabled: isAllowed });
  }, [navigation, isAllowed]);
}

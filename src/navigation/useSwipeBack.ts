import { useLayoutEffect } from 'react';
import { useAppNavigation } from './params';

/** iPhones leave a page by a swipe. One with steps of its own allows that on the first step only. */
export function useSwipeBack(isAllowed: boolean) {
  const navigation = useAppNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ gestureEnabled: isAllowed });
  }, [navigation, isAllowed]);
}

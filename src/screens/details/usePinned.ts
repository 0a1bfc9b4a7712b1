import { useEffect, useState } from 'react';
import type { Animated, LayoutChangeEvent } from 'react-native';

/** Detects when the season chips scroll under the page's header, so that the page can pin a copy below it. */
export function usePinned(scroll: Animated.Value, headerHeight: number) {
  const [height, setHeight] = useState(Number.POSITIVE_INFINITY);
  const [isPinned, setPinned] = useState(false);
  const offset = height - headerHeight;

  useEffect(() => {
    // One extra point, because a list that scrolls to `offset` can stop slightly further down.
    const listener = scroll.addListener(({ value }) => setPinned(value > offset + 1));
    return () => scroll.removeListener(listener);
  }, [scroll, offset]);

  return {
    isPinned,
    /** The scroll offset at which the season chips reach the header. */
    offset,
    /** Pass this to the view that holds everything above the season chips. */
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
  };
}

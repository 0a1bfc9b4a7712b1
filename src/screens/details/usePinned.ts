import { useEffect, useState } from 'react';
import type { Animated, LayoutChangeEvent } from 'react-native';

/** Detects when the season chips scroll under the page's header. The page then shows a fixed copy of the chips. */
export function usePinned(scroll: Animated.Value, headerHeight: number) {
  const [height, setHeight] = useState(Number.POSITIVE_INFINITY);
  const [isPinned, setPinned] = useState(false);
  const offset = height - headerHeight;

  useEffect(() => {
    // A scroll to `offset` can stop slightly further down. The chips are still visible there and need no copy.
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

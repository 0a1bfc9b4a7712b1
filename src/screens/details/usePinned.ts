import { useEffect, useState } from 'react';
import type { Animated, LayoutChangeEvent } from 'react-native';

/**
 * Tells when a part of a list, such as its season chips, would scroll under the page's header and has to be pinned
 * below the header. `offset` is the scroll offset at which the part reaches the header.
 */
export function usePinned(scroll: Animated.Value, headerHeight: number) {
  const [height, setHeight] = useState(Number.POSITIVE_INFINITY);
  const [isPinned, setPinned] = useState(false);
  const offset = height - headerHeight;

  useEffect(() => {
    // The part isn't pinned yet at `offset`. A list that scrolls to `offset` can stop a fraction of a point too far, so
    // one extra point is allowed.
    const listener = scroll.addListener(({ value }) => setPinned(value > offset + 1));
    return () => scroll.removeListener(listener);
  }, [scroll, offset]);

  return {
    isPinned,
    offset,
    /** Pass this to the view that holds everything above the pinned part. */
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
  };
}

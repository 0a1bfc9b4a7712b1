import { useEffect, useState } from 'react';
import type { Animated, LayoutChangeEvent } from 'react-native';

/**
 * Tells when a part of a list would scroll under the header that covers the top of the list, and has to be pinned below
 * it. `edge` is the header's height, `offset` the scroll offset at which this happens.
 */
export function usePinned(scroll: Animated.Value, edge: number) {
  const [height, setHeight] = useState(Number.POSITIVE_INFINITY);
  const [isPinned, setPinned] = useState(false);
  const offset = height - edge;

  useEffect(() => {
    // Scrolling to `offset` can stop a fraction of a point after it, hence the extra point.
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

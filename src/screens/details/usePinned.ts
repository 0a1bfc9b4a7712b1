import { useEffect, useState } from 'react';
import type { Animated, LayoutChangeEvent } from 'react-native';

/**
 * For a part of a list that stays in sight when it would go: tells when it would, and how far the list is moved then.
 * `edge` is what covers the list's top.
 */
export function usePinned(scroll: Animated.Value, edge: number) {
  const [height, setHeight] = useState(Number.POSITIVE_INFINITY);
  const [isPinned, setPinned] = useState(false);
  const offset = height - edge;

  useEffect(() => {
    // Lists stop at fractions of a point.
    const listener = scroll.addListener(({ value }) => setPinned(value > offset + 1));
    return () => scroll.removeListener(listener);
  }, [scroll, offset]);

  return {
    isPinned,
    offset,
    /** Of everything above it. */
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
  };
}

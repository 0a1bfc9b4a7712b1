import { useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * Keeps the scroll position of a grid when its number of columns changes, for example because the device was rotated.
 * The list is then mounted again and would start at the top. `length` is the height of a row.
 */
export function useGridOffset(columns: number, length: number) {
  const ref = useRef<FlatList>(null);
  const place = useRef({ offset: 0, columns, length });

  return {
    ref,
    onLayout() {
      const former = place.current;
      if (former.columns === columns) return;
      const first = Math.round(former.offset / former.length) * former.columns;
      const offset = Math.floor(first / columns) * length;
      ref.current?.scrollToOffset({ offset, animated: false });
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, layoutMeasurement } = nativeEvent;
      // A hidden page reports an offset and a height of 0. Storing that offset would lose the scroll position.
      if (layoutMeasurement.height > 0)
        place.current = { offset: contentOffset.y, columns, length };
    },
  };
}

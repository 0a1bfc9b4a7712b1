import { useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * A grid mounts again when its number of columns changes, for example because the device was rotated. This hook
 * restores the scroll position.
 */
export function useGridOffset(columns: number, rowHeight: number) {
  const ref = useRef<FlatList>(null);
  const place = useRef({ offset: 0, columns, rowHeight });

  return {
    ref,
    onLayout() {
      const former = place.current;
      if (former.columns === columns) return;
      const first = Math.round(former.offset / former.rowHeight) * former.columns;
      const offset = Math.floor(first / columns) * rowHeight;
      ref.current?.scrollToOffset({ offset, animated: false });
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, layoutMeasurement } = nativeEvent;
      // A hidden page reports an offset and a height of 0. Storing that offset would lose the scroll position.
      if (layoutMeasurement.height > 0)
        place.current = { offset: contentOffset.y, columns, rowHeight };
    },
  };
}

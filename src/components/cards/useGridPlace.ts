import { useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * For a list with columns, which has to begin anew when their number changes, as in a window that is turned: it then
 * shows what was in sight before. A row is as high as `length`.
 */
export function useGridPlace(columns: number, length: number) {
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
      // A page that is left says that it is at its top.
      if (layoutMeasurement.height > 0)
        place.current = { offset: contentOffset.y, columns, length };
    },
  };
}

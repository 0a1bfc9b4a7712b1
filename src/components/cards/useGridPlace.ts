import { useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * For a list with columns, which has to begin anew when their number changes, as in a window that is turned: it then
 * shows what was in sight before. A row is as high as `length`.
 */
export function useGridPlace(columns: number, length: number) {
  const ref = useRef<FlatList>(null);
  /** How many items lie above the upper edge. */
  const place = useRef(0);

  return {
    ref,
    onLayout() {
      ref.current?.scrollToOffset({ offset: (place.current / columns) * length, animated: false });
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, layoutMeasurement } = nativeEvent;
      // A page that is left says that it is at its top.
      if (layoutMeasurement.height > 0) place.current = (contentOffset.y / length) * columns;
    },
  };
}

import type { Animated, NativeScrollEvent, NativeSyntheticEvent, ViewStyle } from 'react-native';

export const hasNativeDriver = false;

/**
 * Returns an `onScroll` handler that keeps `value` equal to the vertical scroll position. When a page is hidden, its
 * lists report a height and a position of 0, which must not reset the value.
 */
export const followScroll =
  (value: Animated.Value) =>
  ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (nativeEvent.layoutMeasurement.height > 0) value.setValue(nativeEvent.contentOffset.y);
  };

export const softly = {
  transitionProperty: 'transform, opacity',
  transitionDuration: '150ms',
} as ViewStyle;

/** A dialog in a browser would keep the focus and react to keys until it has faded out. */
export const dialogsFadeOut = false;

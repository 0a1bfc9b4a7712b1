import type { Animated, NativeScrollEvent, NativeSyntheticEvent, ViewStyle } from 'react-native';

export const hasNativeDriver = false;

/** The last event comes when the page may be hidden already, and then says that the list is at its top. */
export const followScroll =
  (value: Animated.Value) =>
  ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (nativeEvent.layoutMeasurement.height > 0) value.setValue(nativeEvent.contentOffset.y);
  };

/** For a view whose size or opacity changes with its state. */
export const softly = {
  transitionProperty: 'transform, opacity',
  transitionDuration: '150ms',
} as ViewStyle;

/** In a browser it would hold on to the focus and to the keys for as long as it can be seen. */
export const dialogsFadeOut = false;

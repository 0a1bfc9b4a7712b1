import type { Animated, NativeScrollEvent, NativeSyntheticEvent, ViewStyle } from 'react-native';

export const hasNativeDriver = false;

/** When a page is hidden, its lists report a height and a scroll position of 0, which must not reset `value`. */
export const followScroll =
  (value: Animated.Value) =>
  ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (nativeEvent.layoutMeasurement.height > 0) value.setValue(nativeEvent.contentOffset.y);
  };

export const softly = {
  transitionProperty: 'transform, opacity',
  transitionDuration: '150ms',
} as ViewStyle;

/** False, because a dialog in a browser keeps the focus and reacts to keys until it has faded out. */
export const dialogsFadeOut = false;

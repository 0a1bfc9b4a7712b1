import { Animated, type ViewStyle } from 'react-native';

/** Animations run on the native side, so a busy JavaScript thread doesn't make them stutter. */
export const hasNativeDriver = true;

/** Returns an `onScroll` handler that keeps `value` equal to the vertical scroll position. */
export const followScroll = (value: Animated.Value) =>
  Animated.event([{ nativeEvent: { contentOffset: { y: value } } }], { useNativeDriver: true });

export const dialogsFadeOut = true;

/** Animates changes of a view's size and opacity in browsers. Devices apply them at once. */
export const softly: ViewStyle = {};

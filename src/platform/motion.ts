import { Animated, type ViewStyle } from 'react-native';

/** Animations run on the native side, so a busy JavaScript thread doesn't make them stutter. */
export const hasNativeDriver = true;

export const followScroll = (value: Animated.Value) =>
  Animated.event([{ nativeEvent: { contentOffset: { y: value } } }], { useNativeDriver: true });

export const dialogsFadeOut = true;

/** Empty in native apps, which apply changes of size and opacity at once. Browsers animate them. */
export const softly: ViewStyle = {};

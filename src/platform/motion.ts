import { Animated, type ViewStyle } from 'react-native';

/** Devices move things without the script's help. */
export const hasNativeDriver = true;

/** An animated list's `onScroll`: the value follows how far down it is moved. */
export const followScroll = (value: Animated.Value) =>
  Animated.event([{ nativeEvent: { contentOffset: { y: value } } }], { useNativeDriver: true });

/** Whether a closed dialog may take its time to go. */
export const dialogsFadeOut = true;

/** For a view whose size or opacity changes with its state: televisions do it at once. */
export const softly: ViewStyle = {};

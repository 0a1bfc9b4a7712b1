import type { ViewStyle } from 'react-native';

export const hasNativeDriver = false;

/** For a view whose size or opacity changes with its state. */
export const softly = {
  transitionProperty: 'transform, opacity',
  transitionDuration: '150ms',
} as ViewStyle;

/** In a browser it would hold on to the focus and to the keys for as long as it can be seen. */
export const dialogsFadeOut = false;

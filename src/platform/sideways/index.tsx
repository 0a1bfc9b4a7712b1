/*
 * Passes its props on to a native `ScrollView`, except `hasArrows`, which only matters in
 * browsers.
 */
import { ScrollView, type ViewStyle } from 'react-native';
import type { SidewaysScrollProps } from './types';

/** Starts at `contentOffset`, and scrolls there whenever `contentOffset` changes. */
export const SidewaysScroll = ({ snapWidth, hasArrows, ...props }: SidewaysScrollProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    snapToInterval={snapWidth}
    decelerationRate={snapWidth ? 'fast' : undefined}
    {...props}
  />
);

/**
 * Empty, because `snapToInterval` needs no style on the children.
 */
export const snapPoint: ViewStyle = {};

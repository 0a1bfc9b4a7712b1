import { ScrollView, type ViewStyle } from 'react-native';
import type { SidewaysScrollProps } from './types';

/**
 * The scroll view for all rows that scroll sideways, such as rails, chips and slides. It starts at `contentOffset`, and
 * scrolls there when that changes.
 */
export const SidewaysScroll = ({ snapWidth, hasArrows, ...props }: SidewaysScrollProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    snapToInterval={snapWidth}
    decelerationRate={snapWidth ? 'fast' : undefined}
    {...props}
  />
);

export const snapPoint: ViewStyle = {};

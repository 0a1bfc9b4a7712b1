import { ScrollView, type ViewStyle } from 'react-native';
import type { SidewaysScrollProps } from './types';

/**
 * What every row that moves sideways is made of: rails, chips, slides. It begins at `contentOffset`, and moves there
 * when that changes. Lists take it as their `renderScrollComponent`.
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

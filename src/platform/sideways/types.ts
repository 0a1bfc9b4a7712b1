import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export type SidewaysScrollProps = Omit<ScrollViewProps, 'horizontal'> & {
  ref?: Ref<ScrollView>;
  /**
   * The row only stops at multiples of this width. For browsers, its content has to begin with one child of this width
   * and with the style `snapPoint` for each stop.
   */
  snapWidth?: number;
  /** False for rows that have their own buttons for scrolling. The others get arrow buttons in browsers. */
  hasArrows?: boolean;
};

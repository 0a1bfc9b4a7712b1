import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export type SidewaysScrollProps = Omit<ScrollViewProps, 'horizontal'> & {
  ref?: Ref<ScrollView>;
  /**
   * Pixels. The row only stops at multiples of this width. For browsers, the first children of the row must have this
   * width and the style `snapPoint`, because there the row stops at these children.
   */
  snapWidth?: number;
  /** Whether browsers show arrow buttons on the row. False for rows that have scroll buttons of their own. */
  hasArrows?: boolean;
};

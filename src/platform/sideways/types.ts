import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export type SidewaysScrollProps = Omit<ScrollViewProps, 'horizontal'> & {
  ref?: Ref<ScrollView>;
  /**
   * Pixels. The row only stops at multiples of this width. Browsers need children of this width with the style
   * `snapPoint`.
   */
  snapWidth?: number;
  /** Whether browsers show arrow buttons on the row. False for rows that have scroll buttons of their own. */
  hasArrows?: boolean;
};

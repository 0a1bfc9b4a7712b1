import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export type SidewaysScrollProps = Omit<ScrollViewProps, 'horizontal'> & {
  ref?: Ref<ScrollView>;
  /**
   * Pixels. The row only stops at multiples of this width. In browsers it stops at children with the style `snapPoint`,
   * so its content has to begin with one such child for each stop.
   */
  snapWidth?: number;
  /** Whether browsers show arrow buttons on the row. False for rows that have scroll buttons of their own. */
  hasArrows?: boolean;
};

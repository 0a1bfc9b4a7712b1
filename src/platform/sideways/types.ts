import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export type SidewaysScrollProps = Omit<ScrollViewProps, 'horizontal'> & {
  ref?: Ref<ScrollView>;
  /** Rests at multiples of this width. The content begins with a child of that width for each, in `snapPoint`. */
  snapWidth?: number;
  /** For what has its own buttons to be moved by. */
  hasArrows?: boolean;
};

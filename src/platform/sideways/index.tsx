import { ScrollView } from 'react-native';
import type { SidewaysScrollProps } from './types';

/**
 * What every row that moves sideways is made of: rails, chips, slides. It begins at `contentOffset`, and moves there
 * when that changes. Lists take it as their `renderScrollComponent`.
 */
export const SidewaysScroll = (props: SidewaysScrollProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} {...props} />
);

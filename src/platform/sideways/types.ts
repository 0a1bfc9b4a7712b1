import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export type SidewaysScrollProps = Omit<ScrollViewProps, 'horizontal'> & { ref?: Ref<ScrollView> };

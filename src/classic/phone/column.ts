import type { ViewStyle } from 'react-native';
import { normalize } from '#/components';

/** For forms, which are hard to read across a whole wide window. */
export const column: ViewStyle = {
  alignSelf: 'center',
  width: '100%',
  maxWidth: normalize(480),
  gap: normalize(20),
  paddingHorizontal: normalize(16),
};

import type { ViewStyle } from 'react-native';
import { normalize } from './scaling';

/** The bar with the tabs, below their pages. */
export const tabBarHeight = normalize(62);

/** For lists whose rows have something at both ends: on a wide window the eye would lose its way between them. */
export const listColumn: ViewStyle = {
  width: '100%',
  maxWidth: normalize(720),
  alignSelf: 'center',
};

import { StyleSheet, type ViewStyle } from 'react-native';
import { HIT_SLOP } from '#/constants/layout';
import { normalize } from './scaling';

/** The bar with the tabs, below their pages. */
export const tabBarHeight = normalize(62);

const reach = normalize(HIT_SLOP);

/**
 * Lets small buttons be pressed beside what they show, in browsers too, which know no `hitSlop`. Nothing moves.
 * A plain record would win over the margins of whoever uses it: browsers put those into inline styles.
 */
export const { touchArea } = StyleSheet.create({ touchArea: { padding: reach, margin: -reach } });

/** For forms, which are hard to read across a whole wide window. */
export const formColumn: ViewStyle = {
  width: '100%',
  maxWidth: normalize(480),
  alignSelf: 'center',
  gap: normalize(20),
  paddingHorizontal: normalize(16),
};

/** For lists whose rows have something at both ends: on a wide window the eye would lose its way between them. */
export const listColumn: ViewStyle = {
  width: '100%',
  maxWidth: normalize(720),
  alignSelf: 'center',
};

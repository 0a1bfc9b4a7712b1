import { StyleSheet, type ViewStyle } from 'react-native';
import { HIT_SLOP } from '#/constants/layout';
import { normalize } from './scaling';

export const tabBarHeight = normalize(62);

const reach = normalize(HIT_SLOP);

/**
 * Enlarges the touch area of small buttons, because react-native-web ignores `hitSlop`. Without `StyleSheet.create`
 * this would become an inline style, whose margin overrides the caller's margins.
 */
export const { touchArea } = StyleSheet.create({ touchArea: { padding: reach, margin: -reach } });

/** Limits the width of forms, which are hard to read across a wide window. */
export const formColumn: ViewStyle = {
  width: '100%',
  maxWidth: normalize(480),
  alignSelf: 'center',
  gap: normalize(20),
  paddingHorizontal: normalize(16),
};

/** Limits the width of lists, so that a row's label and value aren't too far apart in a wide window. */
export const listColumn: ViewStyle = {
  width: '100%',
  maxWidth: normalize(720),
  alignSelf: 'center',
};

import { StyleSheet, type ViewStyle } from 'react-native';
import { HIT_SLOP } from '#/constants/layout';
import { normalize } from './scaling';

export const tabBarHeight = normalize(62);

const reach = normalize(HIT_SLOP);

/**
 * Enlarges the touch area of small buttons, because browsers don't support `hitSlop`. Without `StyleSheet.create`
 * browsers would get an inline style, which overrides margins that the caller sets.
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

/**
 * Limits the width of lists. In a wide window the label at the start of a row and the value at its end would be too
 * far apart to be read together.
 */
export const listColumn: ViewStyle = {
  width: '100%',
  maxWidth: normalize(720),
  alignSelf: 'center',
};

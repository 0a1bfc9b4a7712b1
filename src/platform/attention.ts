import { AccessibilityInfo, type View } from 'react-native';

/**
 * Returns whether the user may be busy with the view, so that it shouldn't change by itself. A screen reader may be
 * reading any element, so while one is on, the answer is always yes.
 */
export const hasAttention = (_view: View) => AccessibilityInfo.isScreenReaderEnabled();

import { AccessibilityInfo, type View } from 'react-native';

/**
 * Returns whether the user may be busy with the view, so that it shouldn't change by itself. With a screen reader the
 * user may be on any element, so this is true while a screen reader is on.
 */
export const hasAttention = (_view: View) => AccessibilityInfo.isScreenReaderEnabled();

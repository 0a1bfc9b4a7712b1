import { AccessibilityInfo, type View } from 'react-native';

/** Returns whether a screen reader is on. A carousel then doesn't change its slides by itself. */
export const hasAttention = (_view: View) => AccessibilityInfo.isScreenReaderEnabled();

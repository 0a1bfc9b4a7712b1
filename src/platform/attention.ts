import { AccessibilityInfo, type View } from 'react-native';

/** Returns true while a screen reader is on: it may be reading the view, which then shouldn't change by itself. */
export const hasAttention = (_view: View) => AccessibilityInfo.isScreenReaderEnabled();

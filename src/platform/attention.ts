import { AccessibilityInfo, type View } from 'react-native';

/** Whether somebody is busy with what is in a view, which should stay as it is then: a screen reader may be anywhere. */
export const hasAttention = (_view: View) => AccessibilityInfo.isScreenReaderEnabled();

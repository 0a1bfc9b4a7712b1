import { AccessibilityInfo, Platform } from 'react-native';

/**
 * Makes iPhones read out a text that has just appeared. Other systems do so by themselves if the text has a role such
 * as "alert".
 */
export function readOut(text: string) {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
}

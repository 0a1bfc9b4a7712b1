import { AccessibilityInfo, Platform } from 'react-native';

/** For what appears by itself. Other systems find it by its role, iPhones have to be told. */
export function readOut(text: string) {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
}

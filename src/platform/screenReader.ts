import { AccessibilityInfo } from 'react-native';

let isOn = false;
const remember = (isEnabled: boolean) => {
  isOn = isEnabled;
};
AccessibilityInfo.isScreenReaderEnabled().then(remember, () => {});
AccessibilityInfo.addEventListener('screenReaderChanged', remember);

/**
 * Whether a screen reader is on. Nothing may then disappear or change after a timeout: its user needs many times longer
 * to reach a button.
 */
export const isScreenReaderOn = () => isOn;

import { AccessibilityInfo } from 'react-native';

let isOn = false;
const remember = (isEnabled: boolean) => {
  isOn = isEnabled;
};
AccessibilityInfo.isScreenReaderEnabled().then(remember, () => {});
AccessibilityInfo.addEventListener('screenReaderChanged', remember);

/**
 * Whether a screen reader is on. Buttons must then not disappear or change after a timeout, because its user needs much
 * longer to reach them.
 */
export const isScreenReaderOn = () => isOn;

/** Whether somebody may be listening, so that a button needs a name although its picture says enough. */
export const mayReadOut = isScreenReaderOn;

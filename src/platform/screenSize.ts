import { Dimensions } from 'react-native';

/** The screen's size when the app starts. All lengths are scaled by it, even if the app's window is smaller. */
export const screenSize = Dimensions.get('screen');

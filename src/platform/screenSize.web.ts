import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/**
 * In a browser the screen is the monitor; what the app has is the window. Pages that are read at 300 % have a low one,
 * and letters that shrink with it would undo the zoom.
 */
export const screenSize = { width, height: Math.max(height, Math.min(width, 375)) };

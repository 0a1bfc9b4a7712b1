import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/**
 * The window's size when the app starts, because in browsers the "screen" is the whole monitor. Texts are scaled by the
 * shorter side. Zooming in makes the window lower, so without a minimum height it would make the texts smaller again.
 */
export const screenSize = { width, height: Math.max(height, Math.min(width, 375)) };

import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/**
 * The window's size when the app starts; in browsers the "screen" would be the whole monitor. Zooming in makes the
 * window lower. The minimum height keeps texts from being scaled down then, which would undo the zoom.
 */
export const screenSize = { width, height: Math.max(height, Math.min(width, 375)) };

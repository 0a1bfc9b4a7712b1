import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/**
 * The window's size when the app starts. Texts are scaled by its shorter side. Zooming in makes the window lower, but
 * must not make the texts smaller, so the height has a minimum.
 */
export const screenSize = { width, height: Math.max(height, Math.min(width, 375)) };

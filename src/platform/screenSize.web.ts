import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/**
 * The window's size when the app starts. Texts are scaled by the shorter side, so a minimum height keeps them readable
 * in a low window, for instance after zooming in.
 */
export const screenSize = { width, height: Math.max(height, Math.min(width, 375)) };

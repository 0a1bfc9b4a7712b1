import { Dimensions } from 'react-native';

/** In a browser the screen is the monitor; what the app has is the window. */
export const screenSize = Dimensions.get('window');

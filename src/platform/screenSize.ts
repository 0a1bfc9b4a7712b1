import { Dimensions } from 'react-native';

/** The whole screen at start; an app's window may be smaller, but sizes follow the screen. */
export const screenSize = Dimensions.get('screen');

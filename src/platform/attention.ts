import type { View } from 'react-native';
import { isScreenReaderOn } from './screenReader';

/** Returns whether a screen reader is on. A carousel then doesn't change its slides by itself. */
export const hasAttention = async (_view: View) => isScreenReaderOn();

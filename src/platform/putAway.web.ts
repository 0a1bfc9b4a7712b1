import type { ViewStyle } from 'react-native';

/** Browsers remember the scroll position by themselves, and the keyboard passes what is not there. */
export const putAway: ViewStyle = { display: 'none' };

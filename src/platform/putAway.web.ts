import type { ViewStyle } from 'react-native';

/** Browsers restore the view's scroll position when it is shown again. */
export const putAway: ViewStyle = { display: 'none' };

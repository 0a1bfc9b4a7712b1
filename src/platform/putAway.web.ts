import type { ViewStyle } from 'react-native';

/** Browsers restore the scroll position when the view is shown again. */
export const putAway: ViewStyle = { display: 'none' };

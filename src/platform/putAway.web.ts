import type { ViewStyle } from 'react-native';

/** Hides a view. Browsers restore its scroll position when it is shown again. */
export const putAway: ViewStyle = { display: 'none' };

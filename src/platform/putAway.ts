import type { ViewStyle } from 'react-native';

/**
 * Hides a view without losing its scroll position. Set `aria-hidden` too, because screen readers still find the view.
 */
export const putAway: ViewStyle = { opacity: 0, zIndex: -1, pointerEvents: 'none' };

import type { ViewStyle } from 'react-native';

/** Hides a layer behind its siblings without moving what it has scrolled to; `aria-hidden` belongs to it. */
export const putAway: ViewStyle = { opacity: 0, zIndex: -1, pointerEvents: 'none' };

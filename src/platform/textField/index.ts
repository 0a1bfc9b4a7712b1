import type { TextStyle } from 'react-native';

/** How the typed text of a field is coloured; a transparent one stays typed, readable and filled in. */
export const typedText = (color: string): TextStyle => ({ color });

/** Milliseconds until a page has slid in: a keyboard that opens before makes it stutter. */
export const FOCUS_DELAY = 750;

import type { TextStyle } from 'react-native';

/** The style of the text in a field. Fields that draw each character themselves pass a transparent colour. */
export const typedText = (color: string): TextStyle => ({ color });

/** The `autoComplete` that keeps saved passwords out of the field for a PIN. */
export const NO_SUGGESTION = 'off';

/**
 * Milliseconds to wait before a field on a new page gets the focus: a keyboard that opens earlier makes the page's
 * transition stutter.
 */
export const FOCUS_DELAY = 750;

import type { TextStyle } from 'react-native';
import { addCss } from '../css.web';

// Browsers give autofilled fields a bright background, which styles can't override. A transition of several days keeps
// it from appearing.
addCss('input:-webkit-autofill{transition:background-color 999999s,color 999999s}');
// Placeholders must not get the fill colour of `typedText`, which may be transparent.
addCss('::placeholder{-webkit-text-fill-color:currentcolor}');

export const typedText = (color: string) =>
  ({
    color,
    caretColor: '#FFFFFF',
    // The border around the field shows the focus.
    outlineStyle: 'none',
    // Autofilled text ignores `color`.
    WebkitTextFillColor: color,
  }) as unknown as TextStyle;

/** Browsers ignore "off" in password fields, and would fill the account's password into the field for a PIN. */
export const NO_SUGGESTION = 'one-time-code';

/** Browsers open pages without a transition, so the keyboard can open at once. */
export const FOCUS_DELAY = 0;

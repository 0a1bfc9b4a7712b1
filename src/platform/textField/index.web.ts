import type { TextStyle } from 'react-native';
import { addCss } from '../css.web';

// Browsers give autofilled fields a bright background, which styles can't override. A transition of several days keeps
// it from appearing.
addCss('input:-webkit-autofill{transition:background-color 999999s,color 999999s}');
// Placeholders must not get the fill colour of `typedText`, which may be transparent.
addCss('::placeholder{-webkit-text-fill-color:currentcolor}');

/**
 * There is no outline, because the border around the field shows the focus. Autofilled text ignores `color`, but not
 * the fill colour.
 */
export const typedText = (color: string) =>
  ({
    color,
    caretColor: '#FFFFFF',
    outlineStyle: 'none',
    WebkitTextFillColor: color,
  }) as unknown as TextStyle;

/** Browsers ignore "off" in password fields, and would fill in the account's password. */
export const NO_SUGGESTION = 'one-time-code';

/** No delay, because in browsers pages open without a transition that a keyboard could disturb. */
export const FOCUS_DELAY = 0;

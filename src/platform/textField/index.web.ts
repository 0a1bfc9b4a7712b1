import type { TextStyle } from 'react-native';
import { addCss } from '../css.web';

// A filled-in field turns bright. Its colours can't be overruled, but their change can be put off for days.
addCss('input:-webkit-autofill{transition:background-color 999999s,color 999999s}');
// The fill colour of the text is not meant for the hint in its place.
addCss('::placeholder{-webkit-text-fill-color:currentcolor}');

/** The field's frame shows the focus. Text that the browser filled in only heeds the fill colour. */
export const typedText = (color: string) =>
  ({
    color,
    caretColor: '#FFFFFF',
    outlineStyle: 'none',
    WebkitTextFillColor: color,
  }) as unknown as TextStyle;

/** Who opens a page with a field by a click writes at once. */
export const FOCUS_DELAY = 0;

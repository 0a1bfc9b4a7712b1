import type { View } from 'react-native';

/**
 * Whether the keyboard's focus or a resting mouse is in a view, which should stay as it is then. Pages can't know of
 * screen readers, but those move the focus. What was touched doesn't count: it keeps both until the next touch.
 */
export async function hasAttention(view: View) {
  const element = view as unknown as HTMLElement;
  const hasMouse = matchMedia('(hover: hover)').matches && element.matches(':hover');
  return hasMouse || element.querySelector(':focus-visible') !== null;
}

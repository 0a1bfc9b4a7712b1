import type { View } from 'react-native';

/**
 * Returns whether the mouse is over the view, or the keyboard or a screen reader has focused something in it. The view
 * shouldn't change by itself then.
 */
export async function hasAttention(view: View) {
  const element = view as unknown as HTMLElement;
  // On touch screens an element keeps `:hover` after a tap.
  const hasMouse = matchMedia('(hover: hover)').matches && element.matches(':hover');
  return hasMouse || element.querySelector(':focus-visible') !== null;
}

import type { View } from 'react-native';

/**
 * Returns whether the user may be busy with the view, so that it shouldn't change by itself: the mouse rests on it, or
 * the keyboard or a screen reader has focused something in it. Taps don't count, although an element keeps `:hover` and
 * the focus after a tap.
 */
export async function hasAttention(view: View) {
  const element = view as unknown as HTMLElement;
  const hasMouse = matchMedia('(hover: hover)').matches && element.matches(':hover');
  return hasMouse || element.querySelector(':focus-visible') !== null;
}

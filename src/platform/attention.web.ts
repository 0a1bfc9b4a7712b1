import type { View } from 'react-native';

/**
 * Returns whether the mouse or the keyboard focus is in the view. A carousel then doesn't change its slides by itself.
 */
export async function hasAttention(view: View) {
  const element = view as unknown as HTMLElement;
  // Ignores `:hover` on touch screens, where an element keeps it after a tap.
  const hasMouse = matchMedia('(hover: hover)').matches && element.matches(':hover');
  return hasMouse || element.querySelector(':focus-visible') !== null;
}

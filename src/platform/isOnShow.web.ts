/** Returns whether an element is visible. Covered pages stay in the document, but are hidden or `inert`. */
export const isOnShow = (element: Element) =>
  element.checkVisibility() && !element.closest('[inert]');

/**
 * Returns whether no visible element has the focus. After a page was covered, an element on it may still have the focus
 * for a moment.
 */
export function isFocusLost() {
  const { activeElement } = document;
  return !activeElement || activeElement === document.body || !isOnShow(activeElement);
}

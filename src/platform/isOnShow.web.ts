/** Pages that are covered by another page stay in the document, but are hidden or `inert`. */
export const isOnShow = (element: Element) =>
  element.checkVisibility() && !element.closest('[inert]');

/** An element on a page that was just covered may still have the focus for a moment. That counts as lost. */
export function isFocusLost() {
  const { activeElement } = document;
  return !activeElement || activeElement === document.body || !isOnShow(activeElement);
}

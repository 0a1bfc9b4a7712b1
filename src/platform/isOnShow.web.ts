/** Pages that another one covers stay in the document. */
export const isOnShow = (element: Element) =>
  element.checkVisibility() && !element.closest('[inert]');

/** Nothing that can be seen has the focus. What a covered page had it on may keep it for a moment. */
export function isFocusLost() {
  const { activeElement } = document;
  return !activeElement || activeElement === document.body || !isOnShow(activeElement);
}

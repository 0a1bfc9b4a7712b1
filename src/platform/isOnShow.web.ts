/** Pages that another one covers stay in the document. */
export const isOnShow = (element: Element) =>
  element.checkVisibility() && !element.closest('[inert]');

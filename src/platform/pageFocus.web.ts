import { announcePage } from './announcePage.web';
import { isFocusLost, isOnShow } from './isOnShow.web';
import { usesKeyboard } from './usesKeyboard.web';

/** The element that had the focus last on each page, and the one in the drawer of each page. */
const lastFocused = new Map<string, HTMLElement>();
const drawerOf = (page: string) => `${page} drawer`;
const isReachable = (element?: HTMLElement) => !!element && isOnShow(element);
let findCurrentPage: () => string | undefined = () => undefined;

/**
 * If no element has the focus, focuses the one that had it last on the current page. Dialogs call this before they
 * open, so that they can focus the same element again when they close.
 */
export function restorePageFocus() {
  if (!isFocusLost()) return;
  const page = findCurrentPage() ?? '';
  const element = [drawerOf(page), page].map((place) => lastFocused.get(place)).find(isReachable);
  // After a touch, focusing a text field would open the phone's keyboard.
  if (!element || (element.matches('input,textarea') && !usesKeyboard())) return;
  element.focus({ preventScroll: true });
}

/** Remembers which element had the focus on each page. The returned function restores the focus after a navigation. */
export function rememberPageFocus(currentPage: () => string | undefined) {
  findCurrentPage = currentPage;
  document.addEventListener('focusin', ({ target }) => {
    const page = currentPage();
    const pages = document.getElementById('root');
    // Dialogs are outside of the pages, and restore the focus themselves.
    if (!page || !(target instanceof HTMLElement) || !pages?.contains(target)) return;
    lastFocused.set(target.closest('[aria-modal=true]') ? drawerOf(page) : page, target);
  });

  return () =>
    requestAnimationFrame(() => {
      for (const [page, { isConnected }] of lastFocused) if (!isConnected) lastFocused.delete(page);
      restorePageFocus();
      announcePage();
    });
}

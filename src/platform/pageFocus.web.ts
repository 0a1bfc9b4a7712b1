import { announcePage } from './announcePage.web';
import { isFocusLost } from './isOnShow.web';
import { usesKeyboard } from './usesKeyboard.web';

/** The element that had the focus last on each page. */
const lastFocused = new Map<string, HTMLElement>();
let findCurrentPage: () => string | undefined = () => undefined;

/**
 * If no element has the focus, focuses the one that had it last on the current page. Dialogs call this before they
 * open, so that they can focus the same element again when they close.
 */
export function restorePageFocus() {
  const element = isFocusLost() && lastFocused.get(findCurrentPage() ?? '');
  // After a touch, focusing a text field would open the phone's keyboard.
  if (!element || (element.matches('input,textarea') && !usesKeyboard())) return;
  element.focus({ preventScroll: true });
}

/** Remembers which element had the focus on each page. The returned function restores the focus after a navigation. */
export function rememberPageFocus(currentPage: () => string | undefined) {
  findCurrentPage = currentPage;
  document.addEventListener('focusin', ({ target }) => {
    const page = currentPage();
    const isOnPage = target instanceof HTMLElement && !target.closest('[aria-modal=true]');
    if (page && isOnPage) lastFocused.set(page, target);
  });

  return () =>
    requestAnimationFrame(() => {
      for (const [page, { isConnected }] of lastFocused) if (!isConnected) lastFocused.delete(page);
      restorePageFocus();
      announcePage(currentPage() ?? '');
    });
}

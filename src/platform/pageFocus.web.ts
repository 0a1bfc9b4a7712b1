import { announcePage } from './announcePage.web';
import { usesKeyboard } from './usesKeyboard.web';

/** The element that had the focus last on each page. */
const lastFocused = new Map<string, HTMLElement>();
let findCurrentPage: () => string | undefined = () => undefined;

/**
 * If nothing has the focus, returns it to the current page. Dialogs call this before they open, because Enter takes the
 * focus from a text field, and a dialog that closes can only return the focus to the element that had it before.
 */
export function restorePageFocus() {
  // Only while the user presses keys: focusing a text field would open a phone's keyboard.
  if (!usesKeyboard() || document.activeElement !== document.body) return;
  lastFocused.get(findCurrentPage() ?? '')?.focus({ preventScroll: true });
}

/**
 * Remembers the focus of each page. Browsers forget it when another page covers the page, so keyboard users would start
 * at the top again after going back. `currentPage` returns the key of the visible page. Call the returned function
 * whenever another page may be visible.
 */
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

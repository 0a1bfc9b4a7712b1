import { announcePage } from './announcePage.web';
import { usesKeyboard } from './usesKeyboard.web';

/** The element that had the focus last on each page. */
const lastFocused = new Map<string, HTMLElement>();
let findCurrentPage: () => string | undefined = () => undefined;

/**
 * Returns the focus to the current page if nothing has it, for instance after Enter in a text field. Dialogs call this
 * before they open, so that they can return the focus to the page when they close.
 */
export function restorePageFocus() {
  // Only while the user presses keys: focusing a text field would open a phone's keyboard.
  if (!usesKeyboard() || document.activeElement !== document.body) return;
  lastFocused.get(findCurrentPage() ?? '')?.focus({ preventScroll: true });
}

/**
 * Browsers forget the focus of a page that another page covers, so this restores it when the user goes back. Call the
 * returned function whenever another page may be visible.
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

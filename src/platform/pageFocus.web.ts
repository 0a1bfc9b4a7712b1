import { announcePage } from './announcePage.web';
import { usesKeyboard } from './usesKeyboard.web';

/** The element that had the focus last on each page. */
const lastFocused = new Map<string, HTMLElement>();
let findCurrentPage: () => string | undefined = () => undefined;

/**
 * If no element has the focus, returns it to the one that had it last on the current page. Dialogs call this before
 * they open, because they remember the focused element and return the focus to it when they close.
 */
export function restorePageFocus() {
  // Only while the user presses keys: focusing a text field would open a phone's keyboard.
  if (!usesKeyboard() || document.activeElement !== document.body) return;
  lastFocused.get(findCurrentPage() ?? '')?.focus({ preventScroll: true });
}

/**
 * Browsers forget the focus of a page that another page covers. This remembers it, and the returned function restores
 * it: call that function after each navigation.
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

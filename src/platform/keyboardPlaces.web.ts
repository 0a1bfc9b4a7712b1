import { announcePage } from './announcePage.web';

/** What had the focus last on each page. */
const places = new Map<string, HTMLElement>();
// Focusing a field opens the keyboard of a phone.
let usesKeyboard = false;
let findCurrentPage: () => string | undefined = () => undefined;

/**
 * Gives the focus back to the page in front, where nothing has it. Before a dialog opens, too: a field gives it up on
 * Enter, and a closed dialog returns it to what had it then.
 */
export function returnKeyboard() {
  if (!usesKeyboard || document.activeElement !== document.body) return;
  places.get(findCurrentPage() ?? '')?.focus({ preventScroll: true });
}

/**
 * Browsers forget where the keyboard was on a page that another one has covered: whoever goes back would begin at the
 * top again. `currentPage` names the page in front. The answer is to be called when that may be another one.
 */
export function keepKeyboardPlaces(currentPage: () => string | undefined) {
  findCurrentPage = currentPage;
  document.addEventListener('keydown', () => (usesKeyboard = true), true);
  document.addEventListener('pointerdown', () => (usesKeyboard = false), true);
  document.addEventListener('focusin', ({ target }) => {
    const page = currentPage();
    const isOnPage = target instanceof HTMLElement && !target.closest('[aria-modal=true]');
    if (page && isOnPage) places.set(page, target);
  });

  return () =>
    requestAnimationFrame(() => {
      for (const [page, { isConnected }] of places) if (!isConnected) places.delete(page);
      returnKeyboard();
      announcePage(currentPage() ?? '');
    });
}

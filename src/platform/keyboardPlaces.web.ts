/**
 * Browsers forget where the keyboard was on a page that another one has covered: whoever goes back would begin at the
 * top again. `currentPage` names the page in front. The answer is to be called when that may be another one.
 */
export function keepKeyboardPlaces(currentPage: () => string | undefined) {
  const places = new Map<string, HTMLElement>();
  // Focusing a field opens the keyboard of a phone.
  let usesKeyboard = false;
  document.addEventListener('keydown', () => (usesKeyboard = true), true);
  document.addEventListener('pointerdown', () => (usesKeyboard = false), true);
  document.addEventListener('focusin', ({ target }) => {
    const page = currentPage();
    if (page && target instanceof HTMLElement) places.set(page, target);
  });

  return () =>
    requestAnimationFrame(() => {
      for (const [page, { isConnected }] of places) if (!isConnected) places.delete(page);
      if (!usesKeyboard || document.activeElement !== document.body) return;
      places.get(currentPage() ?? '')?.focus({ preventScroll: true });
    });
}

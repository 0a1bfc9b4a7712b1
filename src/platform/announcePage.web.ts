import { isFocusLost, isOnShow } from './isOnShow.web';

const announced = new Set<string>();
let search: MutationObserver | undefined;

const findHeading = () =>
  [...document.querySelectorAll<HTMLElement>('h1')].find(
    (heading) => isOnShow(heading) && !heading.closest('[aria-modal=true]'),
  );

/**
 * Announces a new page to screen readers, which don't notice it by themselves because the browser loads no document.
 * Sets the window's title to the page's first heading. When a page is shown for the first time, also focuses that
 * heading, unless another element has the focus.
 */
export function announcePage(page: string) {
  search?.disconnect();

  const announce = () => {
    const heading = findHeading();
    if (!heading) return false;
    document.title = `${heading.getAttribute('aria-label') ?? heading.textContent} – Mivo`;
    if (!announced.has(page) && isFocusLost()) {
      heading.tabIndex = -1;
      heading.style.outline = 'none';
      heading.focus({ preventScroll: true });
    }
    announced.add(page);
    return true;
  };

  if (announce()) return;
  // The page has no heading, or hasn't rendered it yet.
  document.title = 'Mivo';
  const observer = new MutationObserver(() => announce() && observer.disconnect());
  observer.observe(document.body, { childList: true, subtree: true });
  search = observer;
}

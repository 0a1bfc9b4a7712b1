import { isFocusLost, isOnShow } from './isOnShow.web';

const announced = new Set<string>();
let search: MutationObserver | undefined;

const findHeading = () =>
  [...document.querySelectorAll<HTMLElement>('h1')].find(
    (heading) => isOnShow(heading) && !heading.closest('[aria-modal=true]'),
  );

/**
 * Uses the page's heading as the document's title. When the page is shown for the first time, the heading also gets the
 * focus, so that screen readers read it out.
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
  // No heading is rendered yet, so the document gets a general title until the observer finds one.
  document.title = 'Mivo';
  const observer = new MutationObserver(() => announce() && observer.disconnect());
  observer.observe(document.body, { childList: true, subtree: true });
  search = observer;
}

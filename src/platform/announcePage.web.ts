import { isFocusLost, isOnShow } from './isOnShow.web';

const announced = new Set<string>();
let search: MutationObserver | undefined;

const findHeading = () =>
  [...document.querySelectorAll<HTMLElement>('h1')].find(
    (heading) => isOnShow(heading) && !heading.closest('[aria-modal=true]'),
  );

/**
 * Browsers tell nobody that the app shows another page. So the window is named after its first heading, and on a new
 * page that gets the focus, unless something else has it: screen readers then read it out.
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
  // The page is still on its way, or has none.
  document.title = 'Mivo';
  const observer = new MutationObserver(() => announce() && observer.disconnect());
  observer.observe(document.body, { childList: true, subtree: true });
  search = observer;
}

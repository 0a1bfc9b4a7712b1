import { isFocusLost, isOnShow } from './isOnShow.web';

let observer: MutationObserver | undefined;

function observe(element: Element, onChange: () => void) {
  observer?.disconnect();
  observer = new MutationObserver(onChange);
  observer.observe(element, { childList: true, subtree: true, characterData: true });
}

const findHeading = () =>
  [...document.querySelectorAll<HTMLElement>('h1')].find(
    (heading) => isOnShow(heading) && !heading.closest('[aria-modal=true]'),
  );

/**
 * Uses the page's heading as the document's title. If nothing on the page has the focus, the heading gets it, so that
 * screen readers read it out.
 */
export function announcePage() {
  const announce = () => {
    const heading = findHeading();
    if (!heading) return false;
    const setTitle = () => {
      document.title = `${heading.getAttribute('aria-label') ?? heading.textContent} – Mivo`;
    };
    setTitle();
    // The heading changes when the user chooses another language.
    observe(heading, setTitle);
    if (isFocusLost()) {
      heading.tabIndex = -1;
      heading.style.outline = 'none';
      heading.focus({ preventScroll: true });
    }
    return true;
  };

  if (announce()) return;
  // No heading is rendered yet, so the document gets a general title until there is one.
  document.title = 'Mivo';
  observe(document.body, announce);
}

import { addCss } from './css.web';
import { isOnShow } from './isOnShow.web';

addCss(`
  .tabs-link{position:fixed;top:8px;left:8px;padding:12px 20px;border:0;border-radius:6px;
    background:#101519;color:#fff;font:16px system-ui,sans-serif}
  .tabs-link:not(:focus-visible){transform:translateY(-200%)}
`);

const focusTab = () =>
  // A page may contain tabs of its own. The app's tab bar comes after them in the document.
  [...document.querySelectorAll<HTMLElement>('[role=tab][aria-selected=true]')]
    .findLast(isOnShow)
    ?.focus();

/** Lets keyboard users skip to the tab bar at the end of the document. Invisible until the Tab key focuses it. */
export const TabsLink = ({ label }: { label: string }) => (
  <button type="button" className="tabs-link" onClick={focusTab}>
    {label}
  </button>
);

import { addCss } from './css.web';
import { isOnShow } from './isOnShow.web';

addCss(`
  .tabs-link{position:fixed;top:8px;left:8px;padding:12px 20px;border:0;border-radius:6px;
    background:#101519;color:#fff;font:16px system-ui,sans-serif}
  .tabs-link:not(:focus-visible){transform:translateY(-200%)}
`);

const focusTab = () =>
  // Pages may have tabs of their own, above those of the app.
  [...document.querySelectorAll<HTMLElement>('[role=tab][aria-selected=true]')]
    .findLast(isOnShow)
    ?.focus();

/**
 * The keyboard's first stop on a page with tabs, as they come after everything else. Without the focus it is out of
 * sight.
 */
export const TabsLink = ({ label }: { label: string }) => (
  <button type="button" className="tabs-link" onClick={focusTab}>
    {label}
  </button>
);

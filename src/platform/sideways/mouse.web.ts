import { addCss } from '../css.web';
import { swallowClick } from '../swallowClick.web';

/** Marks a row that the mouse can drag. With `hasArrows`, it also gets arrow buttons while the mouse is over it. */
export const mouseRow = (hasArrows: boolean) => ({
  dataSet: { sideways: hasArrows ? 'arrows' : 'own' },
});

/** Pixels. A shorter movement of the mouse is a click, not a drag. */
const SLACK = 5;

/** Milliseconds. A released row scrolls on by the distance that the mouse would cover in this time. */
const RUN_OUT = 200;

/** Milliseconds. A row whose scroll position hasn't changed for this long stands still. */
const PAUSE = 120;

/** The row under the pressed mouse button. */
let held: HTMLElement | undefined;

const rowAt = (target: EventTarget | null) =>
  target instanceof Element ? target.closest<HTMLElement>('[data-sideways]') : null;

function moveBy(row: HTMLElement, left: number) {
  const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches;
  row.scrollBy({ left, behavior: isCalm ? 'instant' : 'smooth' });
}

/** The width of an item, including the gap after it. */
function stepOf(row: HTMLElement) {
  const [first, second] = row.firstElementChild?.children ?? [];
  if (!first || !second) return row.clientWidth;
  return second.getBoundingClientRect().left - first.getBoundingClientRect().left;
}

/** True also while this file has switched snapping off. */
const snaps = (row: HTMLElement) =>
  row.style.scrollSnapType === 'none' || getComputedStyle(row).scrollSnapType !== 'none';

/**
 * Switches snapping off until the row stands still. Otherwise a dragged row would jump to an item, and Chromium can return
 * a scrolling row to the item that it came from.
 */
export function scrollFreely(row: HTMLElement) {
  if (!snaps(row)) return;
  row.style.scrollSnapType = 'none';
  snapWhenStill(row);
}

const pauses = new WeakMap<HTMLElement, ReturnType<typeof setTimeout>>();

function snapWhenStill(row: HTMLElement) {
  const place = row.scrollLeft;
  clearTimeout(pauses.get(row));
  // A timer, because browsers send no `scrollend` event if the row was at its end and didn't scroll.
  const pause = setTimeout(() => {
    if (row === held) return;
    if (row.scrollLeft === place) row.style.removeProperty('scroll-snap-type');
    else snapWhenStill(row);
  }, PAUSE);
  pauses.set(row, pause);
}

function letGo(row: HTMLElement, speed: number) {
  const hasStops = snaps(row);
  const page = hasStops ? stepOf(row) : row.clientWidth;
  // Less than half an item, so that a short flick doesn't skip an item.
  const furthest = hasStops ? page * 0.45 : page;
  const aim = row.scrollLeft - Math.min(Math.max(speed * RUN_OUT, -furthest), furthest);
  moveBy(row, (hasStops ? Math.round(aim / page) * page : aim) - row.scrollLeft);
}

document.addEventListener('pointerdown', ({ target, pointerType, button, clientX }) => {
  const row = rowAt(target);
  if (!row || pointerType !== 'mouse' || button !== 0) return;
  const listening = new AbortController();
  const { signal } = listening;
  held = row;
  let isDragged = false;
  let last = { x: clientX, time: 0 };
  let speed = 0;

  const follow = ({ clientX: x, timeStamp: time }: PointerEvent) => {
    if (!isDragged) {
      if (Math.abs(x - clientX) <= SLACK) return;
      isDragged = true;
      scrollFreely(row);
    }
    row.scrollLeft -= x - last.x;
    speed = (x - last.x) / Math.max(1, time - last.time);
    last = { x, time };
  };
  const end = () => {
    listening.abort();
    held = undefined;
    if (isDragged) {
      swallowClick();
      letGo(row, speed);
    }
    snapWhenStill(row);
  };
  addEventListener('pointermove', follow, { signal });
  addEventListener('pointerup', end, { signal });
  addEventListener('pointercancel', end, { signal });
});

// Browsers cancel the pointer when a finger starts to scroll. If snapping were still off, the row would stop between two
// items and then jump to one.
document.addEventListener('pointercancel', ({ target }) =>
  rowAt(target)?.style.removeProperty('scroll-snap-type'),
);

// Browsers don't scroll to a focused item if a part of it is visible. `:focus-visible` leaves out items that were
// clicked, because the row must not move after a click.
document.addEventListener('focusin', ({ target }) => {
  if (!rowAt(target) || !(target instanceof Element) || !target.matches(':focus-visible')) return;
  target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
});

// Otherwise the browser drags the image under the mouse, and not the row.
document.addEventListener('dragstart', (event) => {
  if (rowAt(event.target)) event.preventDefault();
});

addCss(`
  [data-sideways]{user-select:none}
  .sideways-arrow{position:fixed;width:44px;height:44px;margin-top:-22px;padding:0;border:0;border-radius:50%;
    background:#101519d9;cursor:pointer;transition:opacity .15s}
  .sideways-arrow::before{content:'';display:block;width:10px;height:10px;margin:auto;
    border:solid #fff;border-width:2.5px 2.5px 0 0;transform:translateX(-2px) rotate(45deg)}
  .sideways-arrow.back{transform:scaleX(-1)}
  .sideways-arrow[disabled]{opacity:0;pointer-events:none}
  @media (hover:none){.sideways-arrow{display:none}}
`);

let hovered: HTMLElement | null = null;

/** Scrolls by as many items as fit into the row. */
function turn(direction: number) {
  if (!hovered) return;
  const room = hovered.clientWidth;
  const step = stepOf(hovered);
  moveBy(hovered, direction * step * Math.max(1, Math.floor(room / step)));
}

/** Hidden from the keyboard and from screen readers, because the row scrolls to the item that they focus. */
function createArrow(direction: 1 | -1) {
  const arrow = document.createElement('button');
  arrow.className = `sideways-arrow ${direction < 0 ? 'back' : ''}`;
  arrow.tabIndex = -1;
  arrow.ariaHidden = 'true';
  arrow.disabled = true;
  arrow.addEventListener('click', () => turn(direction));
  document.body.append(arrow);
  return arrow;
}

const back = createArrow(-1);
const forward = createArrow(1);

function placeArrows() {
  const { left = 0, right = 0, top = 0, height = 0 } = hovered?.getBoundingClientRect() ?? {};
  const { scrollLeft = 0, scrollWidth = 0, clientWidth = 0 } = hovered ?? {};
  back.disabled = scrollLeft < 1;
  forward.disabled = scrollLeft + clientWidth > scrollWidth - 1;
  back.style.left = `${left + 8}px`;
  forward.style.left = `${right - 52}px`;
  for (const { style } of [back, forward]) style.top = `${top + height / 2}px`;
}

document.addEventListener('pointerover', ({ target }) => {
  if (target === back || target === forward) return;
  const found = rowAt(target);
  const row = found?.dataset.sideways === 'own' ? null : found;
  if (row === hovered) return;
  hovered = row;
  placeArrows();
});
document.addEventListener('scroll', () => hovered && placeArrows(), true);
document.documentElement.addEventListener('pointerleave', () => {
  hovered = null;
  placeArrows();
});

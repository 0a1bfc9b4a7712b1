import { isOnShow } from '../isOnShow.web';
import { nearest } from './nearest';
import type { Direction } from './types';

// A browser has no focus engine of the kind that televisions have. This one reads what it needs from the page:
// groups and elements say in attributes what `FocusGroup` and `Focusable` were told.

export const FOCUSABLE = ':is([tabindex="0"],button,input,textarea):not(:disabled,[role=none])';
const GROUP = '[data-focus-group]';

const groupOf = (element: Element) => element.parentElement?.closest<HTMLElement>(GROUP) ?? null;

/** From the inside to the outside. */
export function groupsAround(element: Element) {
  const groups: HTMLElement[] = [];
  for (let group = groupOf(element); group; group = groupOf(group)) groups.push(group);
  return groups;
}

/** What had the focus last in each group, and after how many moves. */
const memories = new WeakMap<Element, { element: HTMLElement; move: number }>();
let moves = 0;

export function remember(element: HTMLElement) {
  moves += 1;
  for (const group of groupsAround(element)) memories.set(group, { element, move: moves });
}

export function lastIn(group: Element) {
  const last = memories.get(group)?.element;
  return last && group.contains(last) && isOnShow(last) ? last : undefined;
}

/** Groups that had the focus lately go first. */
export const byMemory = (one: Element, other: Element) =>
  (memories.get(other)?.move ?? 0) - (memories.get(one)?.move ?? 0);

/** Pages that lie under others may use the same names. */
export const find = (id: string) =>
  [...document.querySelectorAll<HTMLElement>(`[id="${CSS.escape(id)}"]`)].find(isOnShow);

/** A dialog keeps the focus from everything behind it. */
export const outermost = () =>
  [...document.querySelectorAll<HTMLElement>('[aria-modal=true]')].findLast(isOnShow) ??
  document.body;

/** The elements and groups that lie directly in a group. */
export function partsOf(group: Element) {
  const own = group.matches(GROUP) ? group : null;
  return [...group.querySelectorAll<HTMLElement>(`${FOCUSABLE},${GROUP}`)].filter((part) => {
    const parent = groupOf(part);
    const isDirect = parent === own || (!own && !group.contains(parent));
    return isDirect && isOnShow(part) && (!part.matches(GROUP) || part.querySelector(FOCUSABLE));
  });
}

const boxOf = (element: Element) => element.getBoundingClientRect();

/** The element that a part stands for: itself, or one in the group. */
export function entranceOf(
  part: HTMLElement,
  from?: DOMRect,
  direction?: Direction,
): HTMLElement | null {
  if (!part.matches(GROUP)) return part;
  const hasMemory = !!part.dataset.remember;
  const last = hasMemory && lastIn(part);
  if (last) return last;
  const first = part.dataset.begin && find(part.dataset.begin);
  if (first && part.contains(first)) return first;
  const parts = partsOf(part);
  const next = !hasMemory && from && direction && nearest(parts, boxOf, from, direction);
  for (const one of next ? [next, ...parts] : parts) {
    const entrance = entranceOf(one, from, direction);
    if (entrance) return entrance;
  }
  return null;
}

/** Where an arrow key leads: to the named neighbour, else to what is near, first in the same group. */
export function neighbourOf(element: HTMLElement, direction: Direction) {
  const named = element.dataset[direction];
  if (named === 'self') return null;
  const known = named && find(named);
  if (known) return entranceOf(known);

  const limit = outermost();
  const from = boxOf(element);
  let part = element;
  for (;;) {
    const group = groupOf(part);
    const scope = group && limit.contains(group) ? group : limit;
    const others = partsOf(scope).filter((one) => one !== part);
    const next = nearest(others, boxOf, boxOf(part), direction);
    const entrance = next && entranceOf(next, from, direction);
    if (entrance) return entrance;
    if (scope === limit || scope.dataset.trap) return null;
    part = scope;
  }
}

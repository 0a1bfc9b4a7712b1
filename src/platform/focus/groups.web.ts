import { isOnShow } from '../isOnShow.web';
import { nearest } from './nearest';
import type { Direction } from './types';

// Browsers don't move the focus with the arrow keys as televisions do, so this file finds the next element. It reads
// the props of `FocusGroup` and `Focusable` from attributes in the document.

export const FOCUSABLE = ':is([tabindex="0"],button,input,textarea):not(:disabled,[role=none])';
const GROUP = '[data-focus-group]';

const boxOf = (element: Element) => element.getBoundingClientRect();

const groupOf = (element: Element) => element.parentElement?.closest<HTMLElement>(GROUP) ?? null;

/** The innermost group comes first. */
function groupsAround(element: Element) {
  const groups: HTMLElement[] = [];
  for (let group = groupOf(element); group; group = groupOf(group)) groups.push(group);
  return groups;
}

/**
 * An element that had the focus, with its position (`box`) and its groups at that time. Later memories have a higher
 * `move`.
 */
type FocusMemory = { element: HTMLElement; box: DOMRect; groups: HTMLElement[]; move: number };

/** For each group, the element in it that had the focus last. */
const memories = new WeakMap<Element, FocusMemory>();
let moves = 0;

export function remember(element: HTMLElement): FocusMemory {
  moves += 1;
  const groups = groupsAround(element);
  const memory = { element, box: boxOf(element), groups, move: moves };
  for (const group of groups) memories.set(group, memory);
  return memory;
}

function closestIn(group: Element, { left, top }: DOMRect): HTMLElement | undefined {
  const distanceTo = (element: Element) => {
    const box = boxOf(element);
    return Math.abs(box.left - left) + Math.abs(box.top - top);
  };
  return [...group.querySelectorAll<HTMLElement>(FOCUSABLE)]
    .filter(isOnShow)
    .sort((one, other) => distanceTo(one) - distanceTo(other))[0];
}

/**
 * Returns the element that had the focus. If it was remounted, finds the new element by its id, or by its position in
 * the group.
 */
function ownerOf({ element, groups, box }: FocusMemory) {
  if (element.isConnected && element.matches(FOCUSABLE)) return element;
  const gone = [element, ...groups].filter((part) => part.id && !part.isConnected);
  const present = gone.map(({ id }) => find(id)).find(Boolean);
  return present?.matches(GROUP) ? closestIn(present, box) : present;
}

const isWithin = (group: Element, part?: Element): part is HTMLElement =>
  !!part && group.contains(part) && isOnShow(part);

/**
 * Returns the element that gets the focus after it was lost: the one that had it, if that still exists, otherwise the
 * nearest one in the same group, or in the next group further out.
 */
export function heirOf(memory: FocusMemory, limit: Element) {
  const owner = ownerOf(memory);
  if (isWithin(limit, owner)) return owner;
  const groups = memory.groups.filter((group) => isWithin(limit, group));
  return groups.map((group) => closestIn(group, memory.box)).find(Boolean);
}

/**
 * If a "try again" button (`standsIn`) had the focus and has disappeared, returns its group: the fetched content will
 * appear there and get the focus.
 */
export function awaitedAt({ element, groups: [group] }: FocusMemory) {
  if (element.dataset.standsIn !== 'true' || element.isConnected || !group) return;
  return group.isConnected ? group : find(group.id);
}

export function lastIn(group: Element) {
  const memory = memories.get(group);
  const owner = memory && !awaitedAt(memory) ? ownerOf(memory) : undefined;
  return isWithin(group, owner) ? owner : undefined;
}

/** Sort order: the group that had the focus most recently comes first. */
export const byMemory = (one: Element, other: Element) =>
  (memories.get(other)?.move ?? 0) - (memories.get(one)?.move ?? 0);

/** A covered page may contain the same id, so this only returns a visible element. */
export const find = (id: string) =>
  [...document.querySelectorAll<HTMLElement>(`[id="${CSS.escape(id)}"]`)].find(isOnShow);

/** Returns the part of the document in which the focus may move: the open dialog, if there is one. */
export const outermost = () =>
  [...document.querySelectorAll<HTMLElement>('[aria-modal=true]')].findLast(isOnShow) ??
  document.body;

/** Returns the visible elements and groups that are directly in a group, not in another group inside it. */
export function partsOf(group: Element) {
  const own = group.matches(GROUP) ? group : null;
  return [...group.querySelectorAll<HTMLElement>(`${FOCUSABLE},${GROUP}`)].filter((part) => {
    const parent = groupOf(part);
    const isDirect = parent === own || (!own && !group.contains(parent));
    return isDirect && isOnShow(part) && (!part.matches(GROUP) || part.querySelector(FOCUSABLE));
  });
}

/** Returns the element that gets the focus when the focus moves to `part`, which may be an element or a group. */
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
  const parts = hasMemory ? partsOf(part).sort(byMemory) : partsOf(part);
  const next = !hasMemory && from && direction && nearest(parts, boxOf, from, direction);
  for (const one of next ? [next, ...parts] : parts) {
    const entrance = entranceOf(one, from, direction);
    if (entrance) return entrance;
  }
  return null;
}

/**
 * Returns the element that an arrow key moves the focus to: the one named in `next`, otherwise the nearest one in the
 * same group, or in the next group further out.
 */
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

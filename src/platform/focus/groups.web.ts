import { isOnShow } from '../isOnShow.web';
import { nearest } from './nearest';
import type { Direction } from './types';

// A browser has no focus engine of the kind that televisions have. This one reads what it needs from the page:
// groups and elements say in attributes what `FocusGroup` and `Focusable` were told.

export const FOCUSABLE = ':is([tabindex="0"],button,input,textarea):not(:disabled,[role=none])';
const GROUP = '[data-focus-group]';

const boxOf = (element: Element) => element.getBoundingClientRect();

const groupOf = (element: Element) => element.parentElement?.closest<HTMLElement>(GROUP) ?? null;

/** From the inside to the outside. */
function groupsAround(element: Element) {
  const groups: HTMLElement[] = [];
  for (let group = groupOf(element); group; group = groupOf(group)) groups.push(group);
  return groups;
}

/** Where the focus was, in which groups, and after how many moves. */
type Place = { element: HTMLElement; box: DOMRect; groups: HTMLElement[]; move: number };

/** The last place in each group. */
const memories = new WeakMap<Element, Place>();
let moves = 0;

export function remember(element: HTMLElement): Place {
  moves += 1;
  const groups = groupsAround(element);
  const place = { element, box: boxOf(element), groups, move: moves };
  for (const group of groups) memories.set(group, place);
  return place;
}

/** What is left in a group, as near to a box as can be. */
function remainingIn(group: Element, { left, top }: DOMRect): HTMLElement | undefined {
  const distanceTo = (element: Element) => {
    const box = boxOf(element);
    return Math.abs(box.left - left) + Math.abs(box.top - top);
  };
  return [...group.querySelectorAll<HTMLElement>(FOCUSABLE)]
    .filter(isOnShow)
    .sort((one, other) => distanceTo(one) - distanceTo(other))[0];
}

/** Who had the focus at a place. What is gone may have left its name to what took its place. */
function ownerOf({ element, groups, box }: Place) {
  if (element.isConnected && element.matches(FOCUSABLE)) return element;
  const gone = [element, ...groups].filter((part) => part.id && !part.isConnected);
  const present = gone.map(({ id }) => find(id)).find(Boolean);
  return present?.matches(GROUP) ? remainingIn(present, box) : present;
}

const isWithin = (group: Element, part?: Element): part is HTMLElement =>
  !!part && group.contains(part) && isOnShow(part);

/** Who has the focus once it is lost at a place: its owner, else what is near, first in the same group. */
export function heirOf(place: Place, limit: Element) {
  const owner = ownerOf(place);
  if (isWithin(limit, owner)) return owner;
  const groups = place.groups.filter((group) => isWithin(limit, group));
  return groups.map((group) => remainingIn(group, place.box)).find(Boolean);
}

/**
 * Where something is to come in place of a button that stood in for it. That has the focus then, as if it had been there
 * from the beginning.
 */
export function awaitedAt({ element, groups: [group] }: Place) {
  if (element.dataset.standsIn !== 'true' || element.isConnected || !group) return;
  return group.isConnected ? group : find(group.id);
}

export function lastIn(group: Element) {
  const place = memories.get(group);
  const owner = place && !awaitedAt(place) ? ownerOf(place) : undefined;
  return isWithin(group, owner) ? owner : undefined;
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
  const parts = hasMemory ? partsOf(part).sort(byMemory) : partsOf(part);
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

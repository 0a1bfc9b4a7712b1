import { createContext } from 'react';
import type { View } from 'react-native';
import platformFlags from '../flags';

/**
 * False inside a `FocusGroup` with `focusable={false}`, such as hidden controls: no element there can get the focus.
 */
export const Reach = createContext(true);

/** The id of the surrounding `FocusGroup`. */
export const GroupName = createContext('');

type Element = {
  view: View;
  /**
   * Only for groups: returns the id of the element that gets the focus first, or undefined if the group has had the
   * focus before.
   */
  begin?: () => string | undefined;
  /** Like `begin`, but still returns the id after the group has had the focus. For `findNeighbour`. */
  getFirst?: () => string | undefined;
};

/**
 * The mounted elements and groups, by `focusId`. Pages may use the same ids as the pages that they cover, so the last
 * one that was mounted counts.
 */
const elements = new Map<string, Element[]>();

const find = (id: string) => elements.get(id)?.at(-1);

const findElement = (id: string) => find(id)?.view;

/**
 * Returns the view that an arrow key moves the focus to. On Android a group can't get the focus itself, so this returns
 * the group's first element.
 */
export function findNeighbour(id: string) {
  const first = platformFlags.isAndroid && find(id)?.getFirst?.();
  return (first && findElement(first)) || findElement(id);
}

/** The callbacks of `whenThere` whose elements aren't mounted yet. */
const waits = new Set<() => void>();

/**
 * Calls `use` with an element once it is mounted: lists mount some of their items later. Returns a function that
 * cancels this.
 */
export function whenThere(id: string, use: (view: View) => void) {
  const look = () => {
    const view = findElement(id);
    if (!view) return;
    waits.delete(look);
    use(view);
  };
  waits.add(look);
  look();
  return () => void waits.delete(look);
}

export function register(id: string, element: Element) {
  elements.set(id, [...(elements.get(id) ?? []), element]);
  for (const look of waits) look();
  return () =>
    void elements.set(
      id,
      (elements.get(id) ?? []).filter((other) => other !== element),
    );
}

/**
 * Milliseconds after which a focus request is repeated. The first request may arrive before the system has drawn the
 * element.
 */
const DRAWN = 60;

/**
 * The id of a focus request that has had no effect yet, because the element isn't drawn or its group is still empty.
 * The request is repeated until an element has the focus.
 */
let waiting: string | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function request(id: string) {
  const { view, begin } = find(id) ?? {};
  const first = begin?.();
  ((first && findElement(first)) || view)?.requestTVFocus();
}

function requestWhenDrawn() {
  const id = waiting;
  clearTimeout(timer);
  timer = setTimeout(() => id && request(id), DRAWN);
}

/**
 * Moves the focus to an element, or into a group. An empty group gets the focus once it has a focusable element.
 * Returns false if nothing with this id is mounted.
 */
export function focus(id: string) {
  if (!find(id)) return false;
  waiting = id;
  request(id);
  requestWhenDrawn();
  return true;
}

/** Repeats a pending focus request, now that another focusable element is mounted. */
export function noteArrival() {
  if (waiting) requestWhenDrawn();
}

/** Milliseconds. The system first moves the focus and then reports the key, at most this much later. */
const RECENTLY = 600;

let movedAt = 0;

export function noteMove() {
  movedAt = Date.now();
}

export function noteFocus() {
  noteMove();
  waiting = undefined;
}

/**
 * Returns whether a focus request has had no effect yet. Meanwhile Android may focus an empty list. Its group must
 * still start at its `begin` element later.
 */
export const isWaiting = () => waiting !== undefined;

/**
 * Returns whether the key that was just reported has moved the focus. Moves longer ago than `RECENTLY` were made by the
 * app. A second call returns false until the focus moves again.
 */
export function takeMove() {
  const hasMoved = Date.now() - movedAt < RECENTLY;
  movedAt = 0;
  return hasMoved;
}

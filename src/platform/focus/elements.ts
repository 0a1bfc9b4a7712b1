import { createContext } from 'react';
import type { View } from 'react-native';
import platformFlags from '../flags';

/** False inside a `FocusGroup` with `focusable={false}`, for instance in hidden controls. */
export const AllowsFocus = createContext(true);

export const SurroundingGroupId = createContext('');

type Element = {
  view: View;
  /** Returns the `begin` prop of a group, or undefined once the group has had the focus. */
  getUnusedBegin?: () => string | undefined;
  getBegin?: () => string | undefined;
};

/**
 * The mounted elements and groups, by `focusId`. Pages may use the same ids as the pages that they cover, so the last
 * one that was mounted counts.
 */
const elements = new Map<string, Element[]>();

const find = (id: string) => elements.get(id)?.at(-1);

const findElement = (id: string) => find(id)?.view;

/**
 * Returns the view for an id in a `next` prop. For a group on Android this is its `begin` element, because an arrow key
 * can't focus the group itself.
 */
export function findNeighbour(id: string) {
  const first = platformFlags.isAndroid && find(id)?.getBegin?.();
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
 * Milliseconds after which a focus request is repeated, because the first one has no effect if the element isn't drawn
 * yet.
 */
const DRAWN = 60;

/**
 * The id of the element or group that should get the focus but hasn't yet, because it isn't drawn or the group is
 * empty.
 */
let waiting: string | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function request(id: string) {
  const { view, getUnusedBegin } = find(id) ?? {};
  const first = getUnusedBegin?.();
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

/** Milliseconds. A key press is reported up to this long after it has moved the focus. */
const RECENTLY = 600;

let movedAt = 0;

export function noteMove() {
  movedAt = Date.now();
}

export function noteFocus() {
  noteMove();
  waiting = undefined;
}

export const isFocusPending = () => waiting !== undefined;

/** Returns whether the current key press has moved the focus. Each move only counts for one key press. */
export function takeMove() {
  const hasMoved = Date.now() - movedAt < RECENTLY;
  movedAt = 0;
  return hasMoved;
}

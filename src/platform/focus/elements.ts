import { createContext } from 'react';
import type { View } from 'react-native';
import platformFlags from '../flags';

/** False within a group whose elements can't have the focus, such as hidden controls. */
export const Reach = createContext(true);

/** The name of the group around an element. */
export const GroupName = createContext('');

type Element = {
  view: View;
  /** Names the element of a group that has the focus before the others; nothing once the focus has been there. */
  begin?: () => string | undefined;
  /** The same, wherever the focus has been. */
  getFirst?: () => string | undefined;
};

/** What is mounted, by `focusId`. Pages that lie under others may use the same names: the last one counts. */
const elements = new Map<string, Element[]>();

const find = (id: string) => elements.get(id)?.at(-1);

const findElement = (id: string) => find(id)?.view;

/** Where an arrow key leads to. Android passes over a group, which can't have the focus itself. */
export function findNeighbour(id: string) {
  const first = platformFlags.isAndroid && find(id)?.getFirst?.();
  return (first && findElement(first)) || findElement(id);
}

/** Those who wait for an element. */
const waits = new Set<() => void>();

/** Hands over an element as soon as it is there. Lists draw some of theirs late. */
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

/** Until the system has drawn what the app has: a command reaches it before the changes that it follows. */
const DRAWN = 60;

/** Who was given the focus and may not have it yet: there was nothing to be focused, or it wasn't drawn. */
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

/** Gives the focus to an element, or to a group: there to the one that had it last. */
export function focus(id: string) {
  if (!find(id)) return false;
  waiting = id;
  request(id);
  requestWhenDrawn();
  return true;
}

/** Something has come that can have the focus. */
export function noteArrival() {
  if (waiting) requestWhenDrawn();
}

/** How long the system may take from a key to the news of it, in milliseconds. */
const RECENTLY = 600;

let movedAt = 0;

export function noteMove() {
  movedAt = Date.now();
}

/** An element of the app has the focus. */
export function noteFocus() {
  noteMove();
  waiting = undefined;
}

/** Until then an empty list may have it, which Android finds better than nothing. */
export const isWaiting = () => waiting !== undefined;

/** Whether the focus has moved since the last question. Long before a key it was the app that moved it. */
export function takeMove() {
  const hasMoved = Date.now() - movedAt < RECENTLY;
  movedAt = 0;
  return hasMoved;
}

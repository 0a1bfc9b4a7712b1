import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { addCss } from '../css.web';
import { nearest } from './nearest';
import type { Direction, FocusGroupProps, OnHold, OnRelease, RemoteKey } from './types';
import { pressBack } from './useBack.web';

// A browser has no focus engine of the kind that televisions have. This one reads what it needs from the page:
// groups and elements say in attributes what `FocusGroup` and `Focusable` were told.

const FOCUSABLE = ':is([tabindex="0"],button,input,textarea):not(:disabled,[role=none])';
const GROUP = '[data-focus-group]';

// Every element of a television shows its focus itself.
addCss(`:is(button,a,[role],[tabindex]):focus{outline:none}${FOCUSABLE}{scroll-margin:8vh 8vw}`);

/** What had the focus last in each group. */
const memories = new WeakMap<Element, HTMLElement>();
/** The element that has the focus, where it lies and in which groups, from the inside to the outside. */
let place: { element: HTMLElement; box: DOMRect; groups: HTMLElement[] } | undefined;

const isOnShow = (element: Element) => element.checkVisibility() && !element.closest('[inert]');

const groupOf = (element: Element) => element.parentElement?.closest<HTMLElement>(GROUP) ?? null;

/** Pages that lie under others may use the same names. */
const find = (id: string) =>
  [...document.querySelectorAll<HTMLElement>(`[id="${CSS.escape(id)}"]`)].find(isOnShow);

/** A dialog keeps the focus from everything behind it. */
const outermost = () =>
  [...document.querySelectorAll<HTMLElement>('[aria-modal=true]')].findLast(isOnShow) ??
  document.body;

/** The elements and groups that lie directly in a group. */
function partsOf(group: Element) {
  const own = group.matches(GROUP) ? group : null;
  return [...group.querySelectorAll<HTMLElement>(`${FOCUSABLE},${GROUP}`)].filter((part) => {
    const parent = groupOf(part);
    const isDirect = parent === own || (!own && !group.contains(parent));
    return isDirect && isOnShow(part) && (!part.matches(GROUP) || part.querySelector(FOCUSABLE));
  });
}

/** The element that a part stands for: itself, or one in the group. */
function entranceOf(part: HTMLElement, from?: DOMRect, direction?: Direction): HTMLElement | null {
  if (!part.matches(GROUP)) return part;
  const { remember, begin } = part.dataset;
  const last = memories.get(part);
  if (remember && last && part.contains(last) && isOnShow(last)) return last;
  const first = begin && find(begin);
  if (first && part.contains(first)) return first;
  const parts = partsOf(part);
  const next =
    !remember && from && direction
      ? nearest(parts, (one) => one.getBoundingClientRect(), from, direction)
      : undefined;
  for (const one of next ? [next, ...parts] : parts) {
    const entrance = entranceOf(one, from, direction);
    if (entrance) return entrance;
  }
  return null;
}

function take(element: HTMLElement) {
  element.scrollIntoView({ block: 'nearest', inline: 'nearest', behavior: 'smooth' });
  element.focus({ preventScroll: true });
  return document.activeElement === element;
}

/** Gives the focus to an element, or to a group: there to the one that had it last. */
export function focus(id: string) {
  const part = find(id);
  const entrance = part && entranceOf(part);
  return !!entrance && take(entrance);
}

function neighbourOf(element: HTMLElement, direction: Direction) {
  const named = element.dataset[direction];
  if (named === 'self') return null;
  const known = named && find(named);
  if (known) return entranceOf(known);

  const limit = outermost();
  const from = element.getBoundingClientRect();
  let part = element;
  for (;;) {
    const group = groupOf(part);
    const scope = group && limit.contains(group) ? group : limit;
    const others = partsOf(scope).filter((one) => one !== part);
    const box = part === element ? from : part.getBoundingClientRect();
    const next = nearest(others, (one) => one.getBoundingClientRect(), box, direction);
    const entrance = next && entranceOf(next, from, direction);
    if (entrance) return entrance;
    if (scope === limit || scope.dataset.trap) return null;
    part = scope;
  }
}

const isLost = () => {
  const { activeElement } = document;
  return !activeElement || activeElement === document.body || !isOnShow(activeElement);
};

/** Whatever took the focused element away, the focus stays as near to its place as it can. */
function keepFocus() {
  if (!isLost()) return;
  const limit = outermost();
  for (const group of place?.groups ?? []) {
    if (!group.isConnected || !limit.contains(group) || !isOnShow(group)) continue;
    const last = memories.get(group);
    const { left, top } = (place as { box: DOMRect }).box;
    const distanceTo = (one: Element) => {
      const box = one.getBoundingClientRect();
      return Math.abs(box.left - left) + Math.abs(box.top - top);
    };
    const remaining = [...group.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(isOnShow);
    const closest = remaining.sort((one, other) => distanceTo(one) - distanceTo(other))[0];
    const next = last && remaining.includes(last) ? last : closest;
    if (next && take(next)) return;
  }
  for (const part of partsOf(limit)) {
    const entrance = entranceOf(part);
    if (entrance && take(entrance)) return;
  }
}

document.addEventListener('focusin', ({ target }) => {
  if (!(target instanceof HTMLElement) || target === document.body) return;
  const groups: HTMLElement[] = [];
  for (let group = groupOf(target); group; group = groupOf(group)) {
    groups.push(group);
    memories.set(group, target);
  }
  place = { element: target, box: target.getBoundingClientRect(), groups };
});

let isLooking = false;
new MutationObserver(() => {
  if (isLooking || !isLost()) return;
  isLooking = true;
  // What comes in the place of something else may ask for the focus itself.
  requestAnimationFrame(() => {
    isLooking = false;
    keepFocus();
  });
}).observe(document.documentElement, { childList: true, subtree: true });

const keys: Record<string, RemoteKey> = {
  ArrowUp: 'up',
  ArrowDown: 'down',
  ArrowLeft: 'left',
  ArrowRight: 'right',
  Enter: 'select',
  MediaPlayPause: 'playPause',
};

type Listener = { release: OnRelease; hold: OnHold };

const listeners = new Set<Listener>();
let held: { key: RemoteKey; moved: boolean; listeners: Listener[] } | undefined;
/** The last move can be seen. A key that is held waits for that, or the page would fall behind. */
let isDrawn = true;

/** In a text the keys first move between its letters. */
function isForText({ key, target }: KeyboardEvent) {
  if (!(target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement)) return false;
  const { value, selectionStart, selectionEnd } = target;
  if (key === 'Backspace') return value !== '';
  if (key === 'ArrowLeft') return !!selectionEnd;
  return key === 'ArrowRight' && (selectionStart ?? 0) < value.length;
}

function move(direction: Direction) {
  if (isLost()) {
    keepFocus();
    return !isLost();
  }
  const next = neighbourOf(document.activeElement as HTMLElement, direction);
  if (!next || !take(next)) return false;
  isDrawn = false;
  requestAnimationFrame(() => setTimeout(() => (isDrawn = true)));
  return true;
}

document.addEventListener(
  'keydown',
  (event) => {
    const key = keys[event.key];
    if (!key || event.altKey || event.ctrlKey || event.metaKey) return;
    if (!event.repeat || held?.key !== key) held = { key, moved: false, listeners: [...listeners] };
    if (key === 'select') return;
    if (isForText(event)) {
      held.moved = true;
      return;
    }
    event.preventDefault();
    if (event.repeat && !isDrawn) return;
    const hasMoved = key !== 'playPause' && move(key);
    for (const { hold } of held.listeners) {
      if (hold({ key, moved: hasMoved })) held.moved = true;
    }
    if (hasMoved) held.moved = true;
  },
  true,
);

document.addEventListener(
  'keyup',
  (event) => {
    if (event.key === 'Escape' || event.key === 'Backspace') {
      goBack(event);
      return;
    }
    if (!held || keys[event.key] !== held.key) return;
    const { key, moved, listeners: present } = held;
    held = undefined;
    // Whoever came because of this key has nothing to do with it.
    for (const listener of present) if (listeners.has(listener)) listener.release({ key, moved });
  },
  true,
);

function goBack(event: KeyboardEvent) {
  if (isForText(event)) return;
  // A dialog closes itself, and knows one of the two keys.
  if (outermost() === document.body) pressBack();
  else if (event.key === 'Backspace') {
    document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  }
}

/** Listens to the keys of the remote, beside the focus, which follows the arrows by itself. */
export function useRemote(release: OnRelease, hold: OnHold = () => false) {
  const latest = useRef<Listener>({ release, hold });
  latest.current = { release, hold };
  useEffect(() => {
    const listener: Listener = {
      release: (press) => latest.current.release(press),
      hold: (press) => latest.current.hold(press),
    };
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, []);
}

/** Elements that belong together for whoever moves with a remote. */
export function FocusGroup({ focusId, remember, begin, trap, ...rest }: FocusGroupProps) {
  const dataSet = {
    focusGroup: '',
    remember: remember || undefined,
    begin,
    trap: trap || undefined,
  };
  return <View id={focusId} {...{ dataSet }} {...rest} />;
}

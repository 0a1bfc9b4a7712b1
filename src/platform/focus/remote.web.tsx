import { View } from 'react-native';
import { addCss } from '../css.web';
import { isFocusLost, isOnShow } from '../isOnShow.web';
import {
  awaitedAt,
  byMemory,
  entranceOf,
  FOCUSABLE,
  find,
  heirOf,
  lastIn,
  neighbourOf,
  outermost,
  partsOf,
  remember,
} from './groups.web';
import { directions, isField } from './keyboard.web';
import type { Direction, FocusGroupProps, RemoteKey } from './types';
import { pressBack } from './useBack.web';
import { type Listener, listeners } from './useRemote';

export { useRemote } from './useRemote';

// Every element of a television shows its focus itself.
addCss(`:is(button,a,[role],[tabindex]):focus{outline:none}${FOCUSABLE}{scroll-margin:8vh 8vw}`);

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

/** Where the focus was last; after a dialog's place comes the one behind it. */
let places: ReturnType<typeof remember>[] = [];

/**
 * Whatever took the focused element away, the focus stays as near to its place as it can. It waits for what the viewer
 * has asked for, unless they press an arrow.
 */
function keepFocus(mayWait = true) {
  if (!isFocusLost()) return;
  const limit = outermost();
  for (const place of places) {
    const awaited = awaitedAt(place);
    if (awaited && limit.contains(awaited) && isOnShow(awaited)) {
      const entrance = entranceOf(awaited);
      if (entrance ? take(entrance) : mayWait) return;
    }
    const heir = heirOf(place, limit);
    if (heir && take(heir)) return;
  }
  // A dialog has closed, or a page: back to where the focus was before.
  for (const part of partsOf(limit).sort(byMemory)) {
    const entrance = lastIn(part) ?? entranceOf(part);
    if (entrance && take(entrance)) return;
  }
}

document.addEventListener('focusin', ({ target }) => {
  if (!(target instanceof HTMLElement) || target === document.body) return;
  places = [remember(target), ...(target.closest('[aria-modal=true]') ? places.slice(-1) : [])];
});

let isLooking = false;
function lookForFocus() {
  if (isLooking || !isFocusLost()) return;
  isLooking = true;
  // What comes in the place of something else may ask for the focus itself.
  requestAnimationFrame(() => {
    isLooking = false;
    keepFocus();
  });
}
new MutationObserver(lookForFocus).observe(document.documentElement, {
  childList: true,
  subtree: true,
});
// A field lets go of the focus when Enter ends the typing.
document.addEventListener('focusout', lookForFocus);

/** The focus scrolls here. */
export const systemMayScroll = false;

const keys: Record<string, RemoteKey> = {
  ...directions,
  Enter: 'select',
  MediaPlayPause: 'playPause',
};

let held: { key: RemoteKey; moved: boolean; listeners: Listener[] } | undefined;
/** The last move can be seen. A key that is held waits for that, or the page would fall behind. */
let isDrawn = true;
/** Backspace takes a letter away, which may be the last one by the time it is let go. */
let isErasing = false;

/** In a text the keys first move between its letters. */
function isForText({ key, target }: KeyboardEvent) {
  if (!isField(target)) return false;
  const { value, selectionStart, selectionEnd } = target;
  if (key === 'Backspace') return value !== '';
  if (key === 'ArrowLeft') return !!selectionEnd;
  return key === 'ArrowRight' && (selectionStart ?? 0) < value.length;
}

function move(direction: Direction) {
  if (isFocusLost()) {
    keepFocus(false);
    return !isFocusLost();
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
    if (!event.repeat) isErasing = event.key === 'Backspace' && isForText(event);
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
  if (isErasing) return;
  // A dialog closes itself, and knows one of the two keys.
  if (outermost() === document.body) pressBack();
  else if (event.key === 'Backspace') {
    document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  }
}

/** Elements that belong together for whoever moves with a remote. */
export function FocusGroup({
  focusId,
  remember: hasMemory,
  begin,
  trap,
  ...rest
}: FocusGroupProps) {
  const dataSet = {
    focusGroup: '',
    remember: hasMemory || undefined,
    begin,
    trap: trap || undefined,
  };
  return <View id={focusId} {...{ dataSet }} {...rest} />;
}

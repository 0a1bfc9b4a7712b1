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

// In the television app each element has its own style for the focus, so the browser's outline is removed.
addCss(`:is(button,a,[role],[tabindex]):focus{outline:none}${FOCUSABLE}{scroll-margin:8vh 8vw}`);

function take(element: HTMLElement) {
  element.scrollIntoView({ block: 'nearest', inline: 'nearest', behavior: 'smooth' });
  element.focus({ preventScroll: true });
  return document.activeElement === element;
}

/** Returns false if nothing with this id can get the focus. */
export function focus(id: string) {
  const part = find(id);
  const entrance = part && entranceOf(part);
  return !!entrance && take(entrance);
}

/**
 * The first entry is the element that had the focus last. If it is in a dialog, the second entry is the element that
 * had the focus before the dialog opened.
 */
let lastFocus: ReturnType<typeof remember>[] = [];

/**
 * When the focused element has disappeared, moves the focus to the nearest one. If it was a "try again" button, the
 * focus waits for the fetched content, unless `mayWait` is false.
 */
function keepFocus(mayWait = true) {
  if (!isFocusLost()) return;
  const limit = outermost();
  for (const memory of lastFocus) {
    const awaited = awaitedAt(memory);
    if (awaited && limit.contains(awaited) && isOnShow(awaited)) {
      const entrance = entranceOf(awaited);
      if (entrance ? take(entrance) : mayWait) return;
    }
    const heir = heirOf(memory, limit);
    if (heir && take(heir)) return;
  }
  // The dialog or page that had the focus has closed: returns to where the focus was before.
  for (const part of partsOf(limit).sort(byMemory)) {
    const entrance = lastIn(part) ?? entranceOf(part);
    if (entrance && take(entrance)) return;
  }
}

document.addEventListener('focusin', ({ target }) => {
  if (!(target instanceof HTMLElement) || target === document.body) return;
  lastFocus = [
    remember(target),
    ...(target.closest('[aria-modal=true]') ? lastFocus.slice(-1) : []),
  ];
});

let isLooking = false;
function lookForFocus() {
  if (isLooking || !isFocusLost()) return;
  isLooking = true;
  // Waits a frame, because an element that has just been mounted may take the focus itself.
  requestAnimationFrame(() => {
    isLooking = false;
    keepFocus();
  });
}
new MutationObserver(lookForFocus).observe(document.documentElement, {
  childList: true,
  subtree: true,
});
// The observer doesn't notice text fields that lose the focus because Enter submits them.
document.addEventListener('focusout', lookForFocus);

/** False, because `take` already scrolls to the focused element. */
export const systemMayScroll = false;

const keys: Record<string, Exclude<RemoteKey, 'play' | 'pause'>> = {
  ...directions,
  Enter: 'select',
  MediaPlayPause: 'playPause',
};

let held: { key: RemoteKey; moved: boolean; listeners: Listener[] } | undefined;
/**
 * On a slow page, a held key is ignored until the last move of the focus is drawn. Otherwise the focus would go on
 * moving after the key was released.
 */
let isDrawn = true;
/** True if Backspace was pressed to delete text. Otherwise its release goes back to the previous page. */
let isErasing = false;

/** Returns whether a key deletes text in a field or moves its cursor, and so doesn't move the focus. */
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
    // Skips listeners that were added after the key went down: a page that this key has opened must not react to its
    // release.
    for (const listener of present) if (listeners.has(listener)) listener.release({ key, moved });
  },
  true,
);

function goBack(event: KeyboardEvent) {
  if (isErasing) return;
  // react-native-web's dialogs close by themselves on Escape. For Backspace, this sends them Escape.
  if (outermost() === document.body) pressBack();
  else if (event.key === 'Backspace') {
    document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  }
}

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

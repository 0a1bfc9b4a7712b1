import { use, useEffect, useId, useLayoutEffect, useRef } from 'react';
import { type HWEvent, TVEventHandler, TVFocusGuideView, type View } from 'react-native';
import platformFlags from '../flags';
import {
  AllowsFocus,
  isFocusPending,
  noteMove,
  register,
  SurroundingGroupId,
  takeMove,
  whenThere,
} from './elements';
import type { FocusGroupProps, RemoteKey } from './types';
import { listeners } from './useRemote';

export { focus } from './elements';
export { useRemote } from './useRemote';

/**
 * The `scrollEnabled` prop for lists. Without it, tvOS lists don't scroll to the focused element. With it, an arrow key
 * could scroll an Android list without moving the focus.
 */
export const systemMayScroll = platformFlags.isTVOS;

const keys: RemoteKey[] = ['up', 'down', 'left', 'right', 'select', 'playPause', 'play', 'pause'];

const KEY_DOWN = 0;
/** Milliseconds between two `hold` calls while a key is held. */
const STEP = 80;
/** Milliseconds until the listeners are told about a swipe, because tvOS reports it before the focus has moved. */
const SWIPE = 200;

let repetition: ReturnType<typeof setInterval> | undefined;
/** The value of `moved` that the `release` listeners will get for the current key press. */
let hasMoved = false;

function step(key: RemoteKey) {
  const moved = takeMove();
  hasMoved ||= moved;
  if (key === 'select') return;
  for (const { hold } of [...listeners]) if (hold({ key, moved })) hasMoved = true;
}

function letGo(key: RemoteKey) {
  const moved = hasMoved;
  hasMoved = false;
  for (const { release } of [...listeners]) release({ key, moved });
}

/**
 * Android TV and tvOS report a short press once, when the key is released and the focus has already moved. They report
 * a long press twice, when it begins and when it ends.
 */
function handleEvent({ eventType, eventKeyAction }: HWEvent) {
  const [, kind, name = ''] = /^(long|swipe)?(.*)$/.exec(eventType) ?? [];
  const key = keys.find((one) => one.toLowerCase() === name.toLowerCase());
  if (!key) return;
  clearInterval(repetition);
  if (eventKeyAction === KEY_DOWN) {
    step(key);
    repetition = setInterval(step, STEP, key);
  } else if (kind === 'swipe') {
    setTimeout(() => {
      step(key);
      letGo(key);
    }, SWIPE);
  } else {
    if (kind !== 'long') step(key);
    letGo(key);
  }
}
TVEventHandler.addListener(handleEvent);

export function FocusGroup({
  focusId,
  remember,
  begin,
  trap,
  focusable = true,
  children,
  ...rest
}: FocusGroupProps) {
  const group = useRef<React.ComponentRef<typeof TVFocusGuideView>>(null);
  const ownName = useId();
  const name = focusId ?? ownName;
  const latestBegin = useRef(begin);
  const unusedBegin = useRef(begin);
  const isReachable = use(AllowsFocus) && focusable;

  useLayoutEffect(() => {
    const view = group.current as View | null;
    const getBegin = () => latestBegin.current;
    const getUnusedBegin = () => unusedBegin.current;
    if (view) return register(name, { view, getUnusedBegin, getBegin });
  }, [name]);
  useEffect(() => {
    latestBegin.current = begin;
    unusedBegin.current = begin;
    if (!begin) return;
    return whenThere(begin, (element) => {
      if (unusedBegin.current) group.current?.setDestinations([element as never]);
    });
  }, [begin]);

  const enter = () => {
    // Text fields aren't `Focusable`, so their focus is only noticed here.
    noteMove();
    // Android may focus a list that has no items yet. `begin` is kept until an item gets the focus.
    if (!unusedBegin.current || isFocusPending()) return;
    // `begin` only counts the first time. After that the group remembers which element had the focus.
    unusedBegin.current = undefined;
    group.current?.setDestinations([]);
  };

  return (
    <TVFocusGuideView
      ref={group}
      autoFocus={remember || !!begin}
      trapFocusUp={trap}
      trapFocusDown={trap}
      trapFocusLeft={trap}
      trapFocusRight={trap}
      {...rest}
      onFocus={enter}
    >
      <SurroundingGroupId value={name}>
        <AllowsFocus value={isReachable}>{children}</AllowsFocus>
      </SurroundingGroupId>
    </TVFocusGuideView>
  );
}

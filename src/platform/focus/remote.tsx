import { use, useEffect, useId, useLayoutEffect, useRef } from 'react';
import { type HWEvent, TVEventHandler, TVFocusGuideView, type View } from 'react-native';
import platformFlags from '../flags';
import { GroupName, isWaiting, noteMove, Reach, register, takeMove, whenThere } from './elements';
import type { FocusGroupProps, RemoteKey } from './types';
import { listeners } from './useRemote';

export { focus } from './elements';
export { useRemote } from './useRemote';

/**
 * For the `scrollEnabled` of views that move with the focus. Android moves them either way, and a view that may scroll
 * takes the arrow keys there. Apple's system leaves the others where they are, with all that lies out of sight.
 */
export const systemMayScroll = platformFlags.isTVOS;

const keys: RemoteKey[] = ['up', 'down', 'left', 'right', 'select', 'playPause'];

const KEY_DOWN = 0;
/** Milliseconds between the steps of a key that is held. */
const STEP = 80;
/** A swipe is reported while the finger still moves; the focus follows it. */
const SWIPE = 200;

let repetition: ReturnType<typeof setInterval> | undefined;
/** What the key that is held has moved, be it the focus or something else. */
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
 * Both systems report a short press once, when it ends, and the focus has moved by then. Of a long one they report
 * the beginning and the end.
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

/** Elements that belong together for whoever moves with a remote. */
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
  const first = useRef(begin);
  const beginning = useRef(begin);
  const isReachable = use(Reach) && focusable;

  useLayoutEffect(() => {
    const view = group.current as View | null;
    const getFirst = () => first.current;
    if (view) return register(name, { view, begin: () => beginning.current, getFirst });
  }, [name]);
  useEffect(() => {
    first.current = begin;
    beginning.current = begin;
    if (!begin) return;
    return whenThere(begin, (element) => {
      if (beginning.current) group.current?.setDestinations([element as never]);
    });
  }, [begin]);

  const enter = () => {
    // Fields for text have the focus without being told of here.
    noteMove();
    if (!beginning.current || isWaiting()) return;
    // From the second time on the group's own memory counts.
    beginning.current = undefined;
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
      <GroupName value={name}>
        <Reach value={isReachable}>{children}</Reach>
      </GroupName>
    </TVFocusGuideView>
  );
}

import { useEffect, useRef } from 'react';
import { TVFocusGuideView, useTVEventHandler, type View } from 'react-native';
import { countMoves, findElement, noteMove, register } from './elements';
import { useIsOnTop } from './layers';
import type { FocusGroupProps, OnHold, OnRelease, RemoteKey } from './types';

const keys: Record<string, RemoteKey> = {
  up: 'up',
  down: 'down',
  left: 'left',
  right: 'right',
  swipeUp: 'up',
  swipeDown: 'down',
  swipeLeft: 'left',
  swipeRight: 'right',
  select: 'select',
  playPause: 'playPause',
};

const KEY_DOWN = 0;
const KEY_UP = 1;

/** Gives the focus to an element, or to a group: there to the one that had it last. */
export function focus(id: string) {
  const element = findElement(id);
  element?.requestTVFocus();
  return !!element;
}

/**
 * Listens to the keys of the remote, beside the focus, which follows the arrows by itself. While a question lies over
 * the component, they are for that one.
 */
export function useRemote(release: OnRelease, hold: OnHold = () => false) {
  const isOnTop = useIsOnTop();
  const movesBefore = useRef(countMoves());
  useTVEventHandler(({ eventType, eventKeyAction }) => {
    const key = keys[eventType];
    if (!key) return;
    const hasMoved = () => countMoves() > movesBefore.current;
    // Apple's remotes tell of a key once.
    if (eventKeyAction !== KEY_UP && isOnTop() && hold({ key, moved: hasMoved() })) noteMove();
    if (eventKeyAction === KEY_DOWN) return;
    // After all others have had their chance to use the key.
    queueMicrotask(() => {
      if (isOnTop()) release({ key, moved: hasMoved() });
      movesBefore.current = countMoves();
    });
  });
}

/** Elements that belong together for whoever moves with a remote. */
export function FocusGroup({ focusId, remember, begin, trap, ...rest }: FocusGroupProps) {
  const group = useRef<React.ComponentRef<typeof TVFocusGuideView>>(null);

  useEffect(
    () => (focusId && group.current ? register(focusId, group.current as View) : undefined),
    [focusId],
  );
  useEffect(() => {
    const first = begin && findElement(begin);
    if (first) group.current?.setDestinations([first as never]);
  }, [begin]);

  return (
    <TVFocusGuideView
      ref={group}
      autoFocus={remember || !!begin}
      trapFocusUp={trap}
      trapFocusDown={trap}
      trapFocusLeft={trap}
      trapFocusRight={trap}
      {...rest}
      // From the second time on the group's own memory counts.
      onFocus={() => group.current?.setDestinations([])}
    />
  );
}

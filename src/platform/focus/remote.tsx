import { useEffect, useRef } from 'react';
import { TVFocusGuideView, useTVEventHandler, type View } from 'react-native';
import { countMoves, findElement, register } from './elements';
import type { FocusGroupProps, RemoteKey, RemotePress } from './types';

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

/** Gives the focus to an element, or to a group: there to the one that had it last. */
export function focus(id: string) {
  const element = findElement(id);
  element?.requestTVFocus();
  return !!element;
}

/**
 * Runs when a key of the remote is let go, after the focus has moved. `whileHeld` runs when it goes down and again and
 * again as long as it is held.
 */
export function useRemote(
  handler: (press: RemotePress) => void,
  whileHeld?: (key: RemoteKey) => void,
) {
  const movesBefore = useRef(countMoves());
  useTVEventHandler(({ eventType, eventKeyAction }) => {
    const key = keys[eventType];
    if (!key) return;
    // Apple's remotes tell of a key once.
    if (eventKeyAction === KEY_DOWN) whileHeld?.(key);
    else {
      const moves = countMoves();
      const moved = moves > movesBefore.current;
      movesBefore.current = moves;
      handler({ key, moved });
    }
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

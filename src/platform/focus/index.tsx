import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, type View } from 'react-native';
import { findElement, noteMove, register } from './elements';
import type { FocusableProps } from './types';
import { withoutEvents } from './withoutEvents';

export type * from './types';
export { pressBack, useBack } from './useBack';

/** Whatever can be pressed: by touch, by the remote's select key or by a keyboard. */
export function Focusable({
  focusId,
  next,
  preferredFocus,
  onFocus,
  ref,
  ...rest
}: FocusableProps) {
  const element = useRef<View>(null);
  const [neighbours, setNeighbours] = useState<Record<string, View | null | undefined>>({});
  useImperativeHandle(ref, () => element.current as View);

  useEffect(
    () => (focusId && element.current ? register(focusId, element.current) : undefined),
    [focusId],
  );

  const find = (id = '') => (id === 'self' ? element.current : findElement(id));

  const takeFocus = () => {
    noteMove();
    // Only now: a neighbour may have come later than this element.
    if (next) {
      const { up, down, left, right } = next;
      setNeighbours({
        nextFocusUp: find(up),
        nextFocusDown: find(down),
        nextFocusLeft: find(left),
        nextFocusRight: find(right),
      });
    }
    onFocus?.();
  };

  return (
    <Pressable
      role="button"
      hasTVPreferredFocus={preferredFocus}
      tvParallaxProperties={{ enabled: false }}
      {...withoutEvents(rest)}
      {...neighbours}
      ref={element}
      onFocus={takeFocus}
    />
  );
}

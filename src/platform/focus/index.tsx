import { use, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, type View } from 'react-native';
import {
  AllowsFocus,
  findNeighbour,
  focus,
  noteArrival,
  noteFocus,
  register,
  SurroundingGroupId,
} from './elements';
import type { FocusableProps } from './types';
import { withoutEvents } from './withoutEvents';

export type * from './types';
export { pressBack, useBack, useWayOut } from './useBack';

export function Focusable({
  focusId,
  next,
  preferredFocus,
  onFocus,
  onBlur,
  focusable = true,
  standsIn = false,
  'aria-selected': isSelected,
  'aria-pressed': isOn = isSelected,
  ref,
  ...rest
}: FocusableProps) {
  const element = useRef<View>(null);
  const canHaveFocus = use(AllowsFocus) && focusable;
  const group = use(SurroundingGroupId);
  const hasFocus = useRef(false);
  const [neighbours, setNeighbours] = useState<Record<string, View | null | undefined>>({});
  useImperativeHandle(ref, () => element.current as View);

  // A layout effect, so that the element is registered before any `useEffect` moves the focus to its id.
  useLayoutEffect(() => {
    if (focusId && element.current) return register(focusId, { view: element.current });
  }, [focusId]);
  useLayoutEffect(() => {
    if (canHaveFocus) noteArrival();
  }, [canHaveFocus]);

  useEffect(() => {
    if (!standsIn) return;
    return () => {
      if (hasFocus.current) focus(group);
    };
  }, [standsIn, group]);

  const find = (id = '') => (id === 'self' ? element.current : findNeighbour(id));

  const takeFocus = () => {
    noteFocus();
    hasFocus.current = true;
    // Looks for the neighbours only now, because they may have been mounted after this element.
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

  const loseFocus = () => {
    hasFocus.current = false;
    onBlur?.();
  };

  return (
    <Pressable
      role="button"
      hasTVPreferredFocus={preferredFocus}
      tvParallaxProperties={{ enabled: false }}
      {...withoutEvents({ ...rest, onBlur: loseFocus })}
      {...neighbours}
      // React Native ignores `aria-pressed`, so screen readers wouldn't say whether a button is on.
      aria-selected={isOn}
      focusable={canHaveFocus}
      ref={element}
      onFocus={takeFocus}
    />
  );
}

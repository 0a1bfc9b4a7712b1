import { useEffect, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { Pressable, type View } from 'react-native';
import { addCss } from '../css.web';
import type { FocusableProps } from './types';
import { withoutEvents } from './withoutEvents';

export type * from './types';
export { pressBack, useBack, useWayOut } from './useBack';

// Browsers show this ring to those who move with the keyboard, not after a click or a touch. The style of what fills
// a box that cuts off its contents can move the ring inwards.
addCss(
  `:is(button,a,[role],[tabindex]):focus-visible{outline:2px solid #1BD8FD}
  :where(button,a,[role],[tabindex]){outline-offset:2px}`,
);

// Browsers press a button again and again for as long as Enter is held, and so does the toolkit: it would answer the
// question that it has just opened, unseen.
document.addEventListener(
  'keydown',
  (event) => {
    const writesLines = event.target instanceof HTMLTextAreaElement;
    if (!event.repeat || event.key !== 'Enter' || writesLines) return;
    event.preventDefault();
    event.stopPropagation();
  },
  true,
);

// The toolkit lets the space bar press buttons only.
document.addEventListener('keydown', (event) => {
  const { key, target } = event;
  if (key !== ' ' || !(target instanceof HTMLElement)) return;
  if (!target.matches('[role=checkbox],[role=radio],[role=switch]')) return;
  event.preventDefault();
  target.click();
});

export function Focusable({
  focusId,
  next,
  preferredFocus,
  standsIn,
  ref,
  ...rest
}: FocusableProps) {
  const element = useRef<View>(null);
  const { disabled } = rest;
  const hadFocus = !!element.current && document.activeElement === (element.current as unknown);

  // Browsers take the focus from a disabled button, but one that is at work has to keep it. Without the attribute it
  // still says that it is disabled, and ignores presses.
  useLayoutEffect(() => {
    const button = element.current as HTMLElement | null;
    if (!disabled || !hadFocus) return;
    button?.removeAttribute('disabled');
    button?.focus({ preventScroll: true });
  }, [disabled, hadFocus]);

  useImperativeHandle(ref, () => element.current as View);
  useEffect(() => {
    if (!preferredFocus) return;
    const former = document.activeElement as HTMLElement | null;
    element.current?.focus();
    // What opened a panel has the focus again when it closes, unless something else took it.
    return () => {
      if (document.activeElement === document.body) former?.focus();
    };
  }, [preferredFocus]);

  return (
    <Pressable
      role="button"
      id={focusId}
      {...{ dataSet: { ...next, standsIn } }}
      {...withoutEvents(rest)}
      ref={element}
    />
  );
}

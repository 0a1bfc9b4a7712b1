import { useEffect, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { Pressable, type View } from 'react-native';
import { addCss } from '../css.web';
import { deviceKind } from '../deviceKind';
import '../usesKeyboard.web';
import type { FocusableProps } from './types';
import { withoutEvents } from './withoutEvents';

export type * from './types';
export { pressBack, useBack, useWayOut } from './useBack';

// Buttons get brighter under the mouse. `filter` hardly changes a dark or transparent button, so this also adds a white
// layer behind its content. Not on televisions, where a brighter button is the one that has the focus.
if (deviceKind !== 'tv') {
  addCss(`@media (hover:hover){
    :is(button,[role=tab],[role=radio],[role=checkbox]):not(:disabled):hover{
      filter:brightness(1.15);background-image:linear-gradient(#FFFFFF14 0 0)}
    :where(button,[role=tab],[role=radio],[role=checkbox]){border-radius:6px;transition:filter 150ms}
  }`);
}

// The focus ring. Firefox and Safari don't match `:focus-visible` in a dialog that was opened with Enter from a clicked
// text field, so the class of `usesKeyboard` counts, too.
addCss(
  `:is(button,a,[role],[tabindex]):is(:focus-visible,:where(.uses-keyboard) :focus){outline:2px solid #1BD8FD}
  :where(button,a,[role],[tabindex]){outline-offset:2px}`,
);

// In forced colours, browsers remove the backgrounds and text colours by which the chosen tab, season or day differs.
addCss(
  '@media (forced-colors:active){:is([aria-selected=true],[aria-pressed=true]){background:SelectedItem!important}}',
);

// Lets Enter press a button only once while the key is held. If the first press opened a dialog, the next one would
// confirm the dialog before the user has seen it.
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

// react-native-web lets the space bar press only buttons. This adds checkboxes, radio buttons and switches.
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
  const { disabled, accessibilityHint } = rest;
  const hadFocus = !!element.current && document.activeElement === (element.current as unknown);

  // Browsers take the focus from a button that becomes disabled, so this removes the attribute `disabled`. `Pressable`
  // still ignores presses.
  useLayoutEffect(() => {
    const button = element.current as HTMLElement | null;
    if (!disabled || !hadFocus) return;
    button?.removeAttribute('disabled');
    button?.focus({ preventScroll: true });
  }, [disabled, hadFocus]);

  // react-native-web ignores `accessibilityHint`.
  useLayoutEffect(() => {
    const button = element.current as HTMLElement | null;
    if (button) button.ariaDescription = accessibilityHint ?? null;
  }, [accessibilityHint]);

  useImperativeHandle(ref, () => element.current as View);
  useEffect(() => {
    if (!preferredFocus) return;
    const former = document.activeElement as HTMLElement | null;
    element.current?.focus();
    // When this element's dialog or panel closes, the element that had the focus before gets it back.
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

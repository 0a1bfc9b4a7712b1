import type { KeyboardEvent, SyntheticEvent } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { addCss } from '../css.web';
import { swallowClick } from '../swallowClick.web';
import type { SliderAccess } from './types';

export type { SliderAxis } from './types';

// A finger on a slider must not move the page.
addCss('[role=slider]{touch-action:none;cursor:pointer}');

const keys = {
  horizontal: { up: 'ArrowRight', down: 'ArrowLeft' },
  vertical: { up: 'ArrowUp', down: 'ArrowDown' },
};

export const sliderAccess: SliderAccess = (axis, adjust) => {
  const { up, down } = keys[axis];
  const access = {
    tabIndex: 0,
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== up && event.key !== down) return;
      event.preventDefault();
      event.stopPropagation();
      adjust(event.key === up ? 1 : -1);
    },
    onMouseDown(event: SyntheticEvent) {
      // The keyboard's focus stays where it is.
      event.preventDefault();
      window.addEventListener('mouseup', swallowClick, { once: true });
    },
    // A click here is none on what lies below, nor is the one that browsers make of a touch.
    onClick: (event: SyntheticEvent) => event.stopPropagation(),
    onTouchEnd(event: GestureResponderEvent) {
      if (event.cancelable) event.preventDefault();
    },
  };
  return access as ViewProps;
};

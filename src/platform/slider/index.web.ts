import type { KeyboardEvent, SyntheticEvent } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { addCss } from '../css.web';
import { swallowClick } from '../swallowClick.web';
import type { SliderAccess } from './types';

export type { SliderAxis } from './types';

// Otherwise dragging a slider on a touch screen also scrolls the page.
addCss('[role=slider]{touch-action:none;cursor:pointer}');

const keys = {
  horizontal: { up: 'ArrowRight', down: 'ArrowLeft' },
  vertical: { up: 'ArrowUp', down: 'ArrowDown' },
};

export const sliderAccess: SliderAccess = (axis, adjust) => {
  const { up, down } = keys[axis];
  const access = {
    tabIndex: 0,
    'aria-orientation': axis,
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== up && event.key !== down) return;
      event.preventDefault();
      event.stopPropagation();
      adjust(event.key === up ? 1 : -1);
    },
    onMouseDown(event: SyntheticEvent) {
      // Otherwise a click would focus the slider, and the arrow keys would change it instead of controlling the player.
      event.preventDefault();
      window.addEventListener('mouseup', swallowClick, { once: true });
    },
    // Otherwise a click on the slider would also press the views around it.
    onClick: (event: SyntheticEvent) => event.stopPropagation(),
    onTouchEnd(event: GestureResponderEvent) {
      // Keeps the browser from turning the touch into a click.
      if (event.cancelable) event.preventDefault();
    },
  };
  return access as ViewProps;
};

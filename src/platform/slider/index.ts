import type { SliderAccess } from './types';

export type { SliderAxis } from './types';

const accessibilityActions = [{ name: 'increment' }, { name: 'decrement' }];

export const sliderAccess: SliderAccess = (_axis, adjust) => ({
  accessible: true,
  accessibilityActions,
  onAccessibilityAction: ({ nativeEvent }) =>
    adjust(nativeEvent.actionName === 'increment' ? 1 : -1),
});

import type { SliderAccess } from './types';

export type { SliderAxis } from './types';

const accessibilityActions = [{ name: 'increment' }, { name: 'decrement' }];

export const sliderAccess: SliderAccess = (_axis, adjust) => ({
  accessible: true,
  // VoiceOver only lets users change a slider with this role. It wouldn't count beside `role="slider"`.
  role: undefined,
  accessibilityRole: 'adjustable',
  accessibilityActions,
  onAccessibilityAction: ({ nativeEvent }) =>
    adjust(nativeEvent.actionName === 'increment' ? 1 : -1),
});

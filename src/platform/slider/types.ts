import type { ViewProps } from 'react-native';

export type SliderAxis = 'horizontal' | 'vertical';

/**
 * Returns the props by which keyboards and screen readers can change a slider. `adjust` gets 1 for a step up and -1 for
 * a step down.
 */
export type SliderAccess = (axis: SliderAxis, adjust: (direction: 1 | -1) => void) => ViewProps;

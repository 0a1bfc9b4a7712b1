import type { ViewProps } from 'react-native';

export type SliderAxis = 'horizontal' | 'vertical';

/**
 * What a view needs to be a slider for those who don't drag it: `adjust` gets 1 for a step up and -1
 * for a step down.
 */
export type SliderAccess = (axis: SliderAxis, adjust: (direction: 1 | -1) => void) => ViewProps;

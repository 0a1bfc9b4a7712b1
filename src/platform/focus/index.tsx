import { Pressable } from 'react-native';
import type { FocusableProps } from './types';

export type * from './types';
export { useBack } from './useBack';

/** Whatever can be pressed: by touch, by the remote's select key or by a keyboard. */
export function Focusable({ preferredFocus, ...rest }: FocusableProps) {
  return (
    <Pressable
      role="button"
      hasTVPreferredFocus={preferredFocus}
      tvParallaxProperties={{ enabled: false }}
      {...rest}
    />
  );
}

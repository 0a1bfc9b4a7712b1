import type { FocusableProps } from './types';

const bare = (handler?: () => void) => handler && (() => handler());

/**
 * Keeps React Native from passing event objects to the handlers: a function with an optional parameter, used directly
 * as `onPress`, would take the event for its parameter.
 */
export const withoutEvents = ({
  onPress,
  onLongPress,
  onFocus,
  onBlur,
  ...rest
}: FocusableProps) => ({
  ...rest,
  onPress: bare(onPress),
  onLongPress: bare(onLongPress),
  onFocus: bare(onFocus),
  onBlur: bare(onBlur),
});

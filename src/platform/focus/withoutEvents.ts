import type { FocusableProps } from './types';

const bare = (handler?: () => void) => handler && (() => handler());

/**
 * The toolkit hands its events to every handler. Ours take nothing: one with a parameter of its own would take the event
 * for what it expects there.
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

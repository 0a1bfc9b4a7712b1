import type { ReactNode, Ref } from 'react';
import type { PressableProps, StyleProp, View, ViewProps, ViewStyle } from 'react-native';

export type FocusState = { focused: boolean; pressed: boolean };

type Handlers = 'onPress' | 'onLongPress' | 'onFocus' | 'onBlur';
export type Direction = 'up' | 'down' | 'left' | 'right';

export type FocusableProps = Omit<PressableProps, 'style' | 'children' | 'disabled' | Handlers> & {
  [Handler in Handlers]?: () => void;
} & {
  disabled?: boolean;
  /** For buttons that switch something on and off, such as "My List": whether it is on. */
  'aria-pressed'?: boolean;
  /** The id of this element for `focus` and for the `next` prop of other elements. */
  focusId?: string;
  /**
   * The `focusId` that each arrow key leads to; 'self' keeps the focus here. Other directions lead to the nearest
   * element.
   */
  next?: Partial<Record<Direction, string>>;
  /** Takes the focus when mounted. Not for list items, which would take it again when scrolling remounts them. */
  preferredFocus?: boolean;
  /** For a "try again" button: when it disappears, the fetched content gets the focus. */
  standsIn?: boolean;
  style?: StyleProp<ViewStyle> | ((state: FocusState) => StyleProp<ViewStyle>);
  children?: ReactNode | ((state: FocusState) => ReactNode);
  ref?: Ref<View>;
};

/** Remotes have either one key for `playPause`, or one for `play` and one for `pause`. */
export type RemoteKey = Direction | 'select' | 'playPause' | 'play' | 'pause';

export interface RemotePress {
  key: RemoteKey;
  /** Whether the key has moved the focus, or an `OnHold` listener has used the key. */
  moved: boolean;
}

export type OnRelease = (press: RemotePress) => void;

/**
 * Called when a key goes down, and repeatedly while it is held. Returns true if the listener has used the key, for
 * example to change the playback position. `OnRelease` then gets `moved: true`.
 */
export type OnHold = (press: RemotePress) => boolean;

export type FocusGroupProps = ViewProps & {
  /** The id of the group for `focus` and for the `next` prop of elements. */
  focusId?: string;
  /** When the focus returns to the group, it goes to the element that had it last. */
  remember?: boolean;
  /** The `focusId` of the element that gets the focus first. By default that is the first element. */
  begin?: string;
  /** Keeps the arrow keys from moving the focus out of the group. */
  trap?: boolean;
};

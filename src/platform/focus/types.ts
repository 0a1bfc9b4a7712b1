import type { ReactNode, Ref } from 'react';
import type { PressableProps, StyleProp, View, ViewProps, ViewStyle } from 'react-native';

export type FocusState = { focused: boolean; pressed: boolean };

type Handlers = 'onPress' | 'onLongPress' | 'onFocus' | 'onBlur';
export type Direction = 'up' | 'down' | 'left' | 'right';

export type FocusableProps = Omit<PressableProps, 'style' | 'children' | 'disabled' | Handlers> & {
  [Handler in Handlers]?: () => void;
} & {
  disabled?: boolean;
  /** The name by which others find this element. */
  focusId?: string;
  /** Where the arrow keys lead, by `focusId`; 'self' holds the focus. Other directions go by what is near. */
  next?: Partial<Record<Direction, string>>;
  /** Takes the focus when it appears. Not for items of a list, which come and go. */
  preferredFocus?: boolean;
  /** It is there in place of what could not be fetched, and gives the focus to that. */
  standsIn?: boolean;
  style?: StyleProp<ViewStyle> | ((state: FocusState) => StyleProp<ViewStyle>);
  children?: ReactNode | ((state: FocusState) => ReactNode);
  ref?: Ref<View>;
};

export type RemoteKey = Direction | 'select' | 'playPause';

export interface RemotePress {
  key: RemoteKey;
  /** The focus has moved while it was held. Without that, it lies at an edge. */
  moved: boolean;
}

/** Runs when a key is let go. */
export type OnRelease = (press: RemotePress) => void;

/**
 * Runs when a key goes down, and again and again as long as it is held. Returns true when it moved something else than
 * the focus, which then counts as moved.
 */
export type OnHold = (press: RemotePress) => boolean;

export type FocusGroupProps = ViewProps & {
  /** The name by which `focus` finds the group. */
  focusId?: string;
  /** Focus that comes back goes to the element that had it last. */
  remember?: boolean;
  /** Where the focus goes the first time, by `focusId`; without it, to the first element. */
  begin?: string;
  /** The arrow keys don't lead out of it. */
  trap?: boolean;
};

import type { ReactNode, Ref } from 'react';
import type { PressableProps, StyleProp, View, ViewStyle } from 'react-native';

export type FocusState = { focused: boolean; pressed: boolean };

type Handlers = 'onPress' | 'onLongPress' | 'onFocus' | 'onBlur';
type Direction = 'up' | 'down' | 'left' | 'right';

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
  style?: StyleProp<ViewStyle> | ((state: FocusState) => StyleProp<ViewStyle>);
  children?: ReactNode | ((state: FocusState) => ReactNode);
  ref?: Ref<View>;
};

import type { ReactNode, Ref } from 'react';
import type { PressableProps, StyleProp, View, ViewStyle } from 'react-native';

export type FocusState = { focused: boolean; pressed: boolean };

type Handlers = 'onPress' | 'onLongPress' | 'onFocus' | 'onBlur';

export type FocusableProps = Omit<PressableProps, 'style' | 'children' | 'disabled' | Handlers> & {
  [Handler in Handlers]?: () => void;
} & {
  disabled?: boolean;
  /** Takes the focus when it appears. Not for items of a list, which come and go. */
  preferredFocus?: boolean;
  style?: StyleProp<ViewStyle> | ((state: FocusState) => StyleProp<ViewStyle>);
  children?: ReactNode | ((state: FocusState) => ReactNode);
  ref?: Ref<View>;
};

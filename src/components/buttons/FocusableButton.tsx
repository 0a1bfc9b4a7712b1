import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import platformFlags from '#/platform/flags';
import { Focusable, type FocusableProps, type FocusState } from '#/platform/focus';
import { normalize } from '../theme/scaling';
import { type Theme, useTheme } from '../theme/ThemeProvider';
import { COLORS, colors } from '../theme/themeTokens';

export type ButtonFocusState = FocusState &
  Pick<Theme, 'backgroundColor' | 'headingsColor' | 'primaryColor'> & { selected: boolean };

export type FocusableButtonProps = Omit<FocusableProps, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>;
  /** Applied after `style`, so its values take precedence. */
  focusStyle?: (state: ButtonFocusState) => StyleProp<ViewStyle>;
  /** Highlights the button while it has the focus, unless `style` sets another background. */
  defaultFocusStyle?: boolean;
  /** Marks the current choice, for example the open tab, whether or not the button has the focus. */
  selected?: boolean;
  children?: ReactNode | ((state: ButtonFocusState) => ReactNode);
};

const focusedLook = { borderRadius: normalize(15), backgroundColor: `${COLORS.COLOR_6C6C6C}80` };
const idleLook = { backgroundColor: colors.transparent };

/** The base of every button, card and menu entry. */
export function FocusableButton({
  style,
  focusStyle,
  defaultFocusStyle = false,
  selected = false,
  children,
  ...rest
}: FocusableButtonProps) {
  const { backgroundColor, headingsColor, primaryColor } = useTheme();

  const stateOf = ({ focused, pressed }: FocusState): ButtonFocusState => ({
    // Only televisions draw the focus in the app's own style. In browsers the outline shows where the keyboard focus
    // is.
    focused: focused && platformFlags.isTV,
    pressed,
    selected,
    backgroundColor,
    headingsColor,
    primaryColor,
  });

  const styleOf = (focusState: FocusState) => {
    const state = stateOf(focusState);
    const defaultLook = defaultFocusStyle && (state.focused ? focusedLook : idleLook);
    return [defaultLook, style, focusStyle?.(state)];
  };

  return (
    <Focusable aria-selected={selected || undefined} {...rest} style={styleOf}>
      {typeof children === 'function' ? (focusState) => children(stateOf(focusState)) : children}
    </Focusable>
  );
}

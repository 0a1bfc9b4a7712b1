/*
 * Adds a press effect to `FocusableButton`: `activeOpacity` comes last, so it overrides other
 * opacities while the button is pressed.
 */
import { FocusableButton, type FocusableButtonProps } from './FocusableButton';

export type ButtonProps = FocusableButtonProps & {
  activeOpacity?: number;
};

export function Button({ activeOpacity = 0.7, focusStyle, ...rest }: ButtonProps) {
  return (
    <FocusableButton
      {...rest}
      focusStyle={(state) => [focusStyle?.(state), state.pressed && { opacity: activeOpacity }]}
    />
  );
}

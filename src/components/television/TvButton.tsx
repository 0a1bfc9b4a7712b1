/*
 * Draws the usual button of the television pages. `FocusableButton` handles focus and presses and
 * reports its state, from which the colours here follow.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { FocusableButton, type FocusableButtonProps } from '../buttons/FocusableButton';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/shapes';
import { normalize } from '../theme/scaling';
import { COLORS, colors, FONTS, textSizes } from '../theme/themeTokens';

/**
 * `children` and `focusStyle` are left out because `TvButton` sets them itself.
 */
type TvButtonProps = Omit<FocusableButtonProps, 'children' | 'focusStyle'> & {
  buttonText: string;
  icon?: IconName;
  loading?: boolean;
  textStyle?: StyleProp<TextStyle>;
};

export function TvButton({
  buttonText,
  icon,
  loading = false,
  style,
  textStyle,
  ...rest
}: TvButtonProps) {
  // The label is needed while loading, when no text is drawn. `rest` follows it, so a caller can
  // replace it. `disabled` stays in `rest`, because it both dims the button and has to reach
  // `FocusableButton`. If a selected button has the focus, the focus style wins.
  return (
    <FocusableButton
      aria-label={buttonText}
      aria-busy={loading}
      {...rest}
      style={[styles.button, rest.disabled && styles.disabled, style]}
      focusStyle={({ focused, selected }) =>
        focused ? styles.focused : selected && styles.selected
      }
    >
      {({ focused }) => {
        const color = focused ? colors.textOnLight : colors.text;
        return loading ? (
          <ActivityIndicator color={color} />
        ) : (
          <>
            {icon && <Icon name={icon} size={normalize(36)} color={color} />}
            <Text style={[styles.text, { color }, textStyle]}>{buttonText}</Text>
          </>
        );
      }}
    </FocusableButton>
  );
}

/**
 * The minimum size keeps the button from shrinking when the spinner replaces its text.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: normalize(224),
    minHeight: normalize(80),
    flexDirection: 'row',
    gap: normalize(14),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: normalize(40),
    borderWidth: normalize(2),
    borderColor: COLORS.COLOR_FFFFFF99,
    borderRadius: normalize(40),
    backgroundColor: colors.surfaceLow,
  },
  focused: { borderColor: colors.light, backgroundColor: colors.highlight },
  disabled: { opacity: 0.4 },
  selected: { backgroundColor: colors.surfaceHigh },
  text: { fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.regular },
});

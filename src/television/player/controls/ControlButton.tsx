/*
 * Draws a round button for the player controls from whichever of icon and badge it is given.
 * `FocusableButton` passes its focus state to the render function, which picks the colour of the
 * content and decides whether the label is shown. The label is placed absolutely below the circle,
 * so showing it moves neither the circle nor the neighbouring buttons.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  COLORS,
  colors,
  FONTS,
  FocusableButton,
  type FocusableButtonProps,
  Icon,
  type IconName,
  normalize,
  textSizes,
  typography,
} from '#/components';

type ControlButtonProps = Pick<FocusableButtonProps, 'focusId' | 'disabled' | 'onPress'> & {
  /**
   * Must already be translated, because it is rendered as it is. It is always the button's
   * accessible name, but is visible only during focus.
   */
  label: string;
  icon?: IconName;
  isFilled?: boolean;
  /** A short text in place of the icon, such as "720P". */
  badge?: string;
  /**
   * The side of the screen where the button is. Its label extends towards the middle, so that the edge of the screen
   * doesn't cut it off.
   */
  side?: 'left' | 'right';
};

export const ControlButton = ({
  label,
  icon,
  isFilled,
  badge,
  side = 'left',
  ...rest
}: ControlButtonProps) => (
  <FocusableButton
    aria-label={label}
    {...rest}
    style={[styles.button, rest.disabled && styles.disabled]}
    focusStyle={({ focused }) => focused && styles.focused}
  >
    {({ focused }) => {
      // Icon, badge text and badge border share this colour, so that all of them stand out from
      // the lighter background of the focused button.
      const color = focused ? colors.textOnLight : colors.text;
      return (
        <>
          {icon && <Icon name={icon} filled={isFilled} size={normalize(40)} color={color} />}
          {!!badge && <Text style={[styles.badge, { color, borderColor: color }]}>{badge}</Text>}
          {focused && (
            <View style={[styles.labelPlace, styles[side]]}>
              <Text numberOfLines={1} style={styles.label}>
                {label}
              </Text>
            </View>
          )}
        </>
      );
    }}
  </FocusableButton>
);

const SIZE = normalize(84);
/**
 * Wider than the circle, 400 against 84 before scaling, so a label can reach about 316 past it on
 * one side. Longer text is cut, as the label has one line.
 */
const LABEL_WIDTH = normalize(400);

const styles = StyleSheet.create({
  button: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: normalize(3),
    borderRadius: SIZE / 2,
    borderColor: colors.transparent,
    backgroundColor: COLORS.COLOR_00000080,
  },
  focused: { borderColor: colors.light, backgroundColor: colors.highlight },
  disabled: { opacity: 0.4 },
  badge: {
    paddingHorizontal: normalize(4),
    borderWidth: normalize(3),
    borderRadius: normalize(6),
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.tiny,
  },
  labelPlace: {
    position: 'absolute',
    top: SIZE,
    width: LABEL_WIDTH,
  },
  left: { left: 0, alignItems: 'flex-start' },
  right: { right: 0, alignItems: 'flex-end' },
  label: typography.strong,
});

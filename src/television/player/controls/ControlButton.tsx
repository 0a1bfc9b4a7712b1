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
  typography,
} from '#/components';

type ControlButtonProps = Pick<FocusableButtonProps, 'focusId' | 'disabled' | 'onPress'> & {
  label: string;
  icon?: IconName;
  isFilled?: boolean;
  /** In place of an icon. */
  badge?: string;
  /** The end of the row that it stands at: its name reaches inwards from there. */
  side?: 'left' | 'right';
};

/** One of the round buttons below the picture. The one with the focus says what it is for. */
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
/** Longer than every label. */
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
    fontSize: normalize(24),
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

/*
 * Draws a button with an icon and a label for the television pages. The caller owns all state:
 * `loading` swaps the icon for a spinner, and the focus state from `FocusableButton` picks the
 * colours.
 */
import { ActivityIndicator, StyleSheet, Text } from 'react-native';
import {
  COLORS,
  colors,
  FONTS,
  FocusableButton,
  type FocusableButtonProps,
  Icon,
  type IconName,
  normalize,
  normalizeHeight,
} from '#/components';
import { textSizes } from './sizes';

type ActionProps = Pick<
  FocusableButtonProps,
  'focusId' | 'accessibilityHint' | 'onFocus' | 'onBlur' | 'onPress'
> & {
  /**
   * The spinner has the same size as the icon, so the label doesn't move when `loading` changes.
   */
  icon: IconName;
  isFilled?: boolean;
  label: string;
  /**
   * Also sets `aria-busy`. `onPress` is passed on unchanged while this is true.
   */
  loading?: boolean;
};

export const Action = ({ icon, isFilled, label, loading = false, ...rest }: ActionProps) => (
  <FocusableButton
    aria-busy={loading}
    {...rest}
    style={styles.action}
    focusStyle={({ focused }) => focused && styles.focused}
  >
    {({ focused }) => {
      // Icon, spinner and label share this colour, because the focused button has a different
      // background.
      const color = focused ? colors.textOnLight : colors.text;
      return (
        <>
          {loading ? (
            <ActivityIndicator size={normalize(30)} color={color} />
          ) : (
            <Icon name={icon} filled={isFilled} size={normalize(30)} color={color} />
          )}
          <Text style={[styles.label, { color }]}>{label}</Text>
        </>
      );
    }}
  </FocusableButton>
);

/**
 * The radius of 34 is half the height of 68, so both ends are semicircles.
 */
const styles = StyleSheet.create({
  action: {
    height: normalizeHeight(68),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(14),
    paddingHorizontal: normalize(32),
    borderWidth: normalize(3),
    borderColor: COLORS.COLOR_FFFFFF66,
    borderRadius: normalizeHeight(34),
    backgroundColor: COLORS.COLOR_00000080,
  },
  focused: { borderColor: colors.light, backgroundColor: colors.highlight },
  label: { fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.small },
});

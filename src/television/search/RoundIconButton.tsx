/*
 * Draws a round button with only an icon, which swaps to a light ground and a dark-on-light icon
 * colour while focused.
 */
import { StyleSheet } from 'react-native';
import { colors, FocusableButton, Icon, type IconName, normalize } from '#/components';

type RoundIconButtonProps = {
  icon: IconName;
  /**
   * Nothing on the screen shows this text. It names the button for screen readers, which can't
   * describe an icon.
   */
  label: string;
  preferredFocus?: boolean;
  onPress: () => void;
};

export const RoundIconButton = ({ icon, label, ...rest }: RoundIconButtonProps) => (
  <FocusableButton
    aria-label={label}
    {...rest}
    style={styles.button}
    focusStyle={({ focused }) => focused && styles.focused}
  >
    {({ focused }) => (
      <Icon name={icon} size={normalize(38)} color={focused ? colors.textOnLight : colors.text} />
    )}
  </FocusableButton>
);

/**
 * Half of it is the corner radius, which makes the square a circle: 80 gives 40.
 */
const size = normalize(80);

const styles = StyleSheet.create({
  button: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: colors.surface,
  },
  focused: { backgroundColor: colors.light },
});

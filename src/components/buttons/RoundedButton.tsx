/*
 * Draws a small button with a title on the two-tone gradient. Its look is fixed: callers can pass
 * behaviour such as `onPress`, but neither `style` nor `selected`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text } from 'react-native';
import { normalize } from '../theme/scaling';
import { textSizes, typography } from '../theme/themeTokens';
import { Button, type ButtonProps } from './Button';
import { twoToneGradient } from './GradientButton';

type RoundedButtonProps = Omit<ButtonProps, 'selected' | 'style' | 'children'> & {
  title: string;
};

export function RoundedButton({ title, ...rest }: RoundedButtonProps) {
  // The gradient ends beyond the right edge, at 1.3 times the width. The edge therefore shows the
  // mix at 1 / 1.3, about 77 percent of the way, and the second colour is never reached in full.
  return (
    <Button {...rest} style={styles.chip}>
      <LinearGradient
        colors={twoToneGradient}
        start={{ x: 0, y: 0 }}
        end={{ x: 1.3, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
      <Text style={styles.title}>{title}</Text>
    </Button>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: normalize(32),
    borderRadius: normalize(4),
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: normalize(12),
  },
  title: {
    ...typography.label,
    fontSize: textSizes.small,
  },
});

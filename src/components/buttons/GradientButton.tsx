/*
 * Draws a button with a gradient face that holds a text and an optional icon, or a spinner while
 * loading. The gradient fills the button behind the content, and the brand gradient also gets a
 * dark veil between the two. The colour sets are shared constants that other buttons can pass in
 * or reuse.
 */
import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native';
import platformFlags from '#/platform/flags';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/shapes';
import { normalize, normalizeHeight } from '../theme/scaling';
import { COLORS, colors, typography } from '../theme/themeTokens';
import { Button, type ButtonProps } from './Button';

type Colors = LinearGradientProps['colors'];

/**
 * The veil depends on this very array: the button compares by reference, so a copy with equal
 * colours would be drawn without it.
 */
const brandGradient: Colors = [COLORS.COLOR_FE1429, COLORS.COLOR_C7979B, COLORS.COLOR_1BD8FD];
export const twoToneGradient: Colors = [COLORS.COLOR_C90E0E, COLORS.COLOR_169BC2];
/** For a secondary button beside a main one. */
export const quietFace: Colors = [COLORS.COLOR_FFFFFF1A, COLORS.COLOR_FFFFFF1A];

/**
 * `children` is left out because the button builds its own content from `text` and `icon`.
 */
export type GradientButtonProps = Omit<ButtonProps, 'children'> & {
  text: string;
  icon?: IconName;
  /** Shows a spinner instead of the text. The button can still be pressed unless it is also `disabled`. */
  loading?: boolean;
  colors?: Colors;
  /** Where the gradient ends; it starts in the top left corner. */
  end?: LinearGradientProps['end'];
  textStyle?: StyleProp<TextStyle>;
};

export function GradientButton({
  text,
  icon,
  loading = false,
  colors = brandGradient,
  end = { x: 1, y: 0 },
  disabled = false,
  style,
  textStyle,
  ...rest
}: GradientButtonProps) {
  // A button that is disabled because it is loading keeps its full colours behind the spinner.
  // Only `disabled` without `loading` gives the quiet face and the faint text.
  const looksDisabled = disabled && !loading;
  // The label keeps the button named for screen readers while the spinner replaces the text. It
  // stands before `rest`, so a caller can override it, which is needed when `text` is empty.
  return (
    <Button
      aria-label={text}
      aria-busy={loading}
      {...rest}
      disabled={disabled}
      style={[styles.button, style]}
    >
      <LinearGradient
        colors={looksDisabled ? quietFace : colors}
        start={{ x: 0, y: 0 }}
        end={end}
        style={StyleSheet.absoluteFill}
      />
      {!looksDisabled && colors === brandGradient && <View style={styles.veil} />}
      {loading ? (
        <ActivityIndicator color={COLORS.COLOR_FFFFFF} />
      ) : (
        <View style={styles.content}>
          {icon && <Icon name={icon} filled size={normalize(16)} />}
          <Text style={[styles.text, textStyle, looksDisabled && styles.textOff]}>{text}</Text>
        </View>
      )}
    </Button>
  );
}

/**
 * `overflow` cuts the gradient and the veil to the rounded corners, since both fill the whole
 * rectangle.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: normalizeHeight(platformFlags.isTab ? 80 : 46),
    borderRadius: normalize(6),
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: normalize(16),
  },
  /** Darkens the brand gradient, because its middle colour is too light for white letters. */
  veil: { ...StyleSheet.absoluteFill, backgroundColor: `${COLORS.COLOR_000000}59` },
  content: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  text: {
    ...typography.strong,
    textAlign: 'center',
    textShadowColor: COLORS.COLOR_000000B3,
    textShadowRadius: 4,
  },
  textOff: { color: colors.textFaint },
});

/*
 * Varies `GradientButton` with a diagonal gradient, an optional border and an optional text.
 */
import { StyleSheet } from 'react-native';
import { normalize } from '../theme/scaling';
import { colors } from '../theme/themeTokens';
import { GradientButton, type GradientButtonProps } from './GradientButton';

type RoundButtonProps = Omit<GradientButtonProps, 'text'> & { text?: string; isBordered?: boolean };

/**
 * `end` stands before `rest`, so a caller's value wins. Passing it as undefined brings back the
 * horizontal default of `GradientButton`. Without `text`, callers should set `aria-label`.
 */
export function RoundButton({ text = '', isBordered = false, style, ...rest }: RoundButtonProps) {
  return (
    <GradientButton
      end={{ x: 1, y: 1 }}
      {...rest}
      text={text}
      style={[isBordered && styles.bordered, style]}
    />
  );
}

const styles = StyleSheet.create({
  bordered: { borderWidth: normalize(1), borderColor: colors.light },
});

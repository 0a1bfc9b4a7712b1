/*
 * Draws a plain text that can be pressed like a button, in the normal text colour unless `color`
 * is given.
 */
import { StyleSheet, Text } from 'react-native';
import { normalize } from '../theme/scaling';
import { colors, FONTS, textSizes } from '../theme/themeTokens';
import { Button, type ButtonProps } from './Button';

type TextLinkProps = Pick<ButtonProps, 'onPress' | 'disabled'> & { label: string; color?: string };

export function TextLink({ label, color = colors.text, ...rest }: TextLinkProps) {
  return (
    <Button {...rest} style={styles.link}>
      <Text style={[styles.text, { color }]}>{label}</Text>
    </Button>
  );
}

/**
 * `alignSelf` keeps the link as wide as its label instead of stretching across a column, and the
 * padding enlarges the area that can be pressed.
 */
const styles = StyleSheet.create({
  link: {
    alignSelf: 'center',
    paddingVertical: normalize(12),
    paddingHorizontal: normalize(16),
    borderRadius: normalize(6),
  },
  text: { fontFamily: FONTS.ROBOTO_MEDIUM, fontSize: textSizes.regular, textAlign: 'center' },
});

/*
 * Text styles shared by the subscription screens, built from the common typography and colours.
 */
import { StyleSheet } from 'react-native';
import { colors, typography } from '#/components';

export const texts = StyleSheet.create({
  title: typography.title,
  strong: typography.heading,
  plain: {
    ...typography.body,
    color: colors.text,
  },
  quiet: typography.paragraph,
});

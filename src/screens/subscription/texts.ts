import { StyleSheet } from 'react-native';
import { colors, normalizeFont, typography } from '#/components';

export const texts = StyleSheet.create({
  title: { ...typography.title, fontSize: normalizeFont(24) },
  strong: typography.heading,
  plain: {
    ...typography.body,
    color: colors.text,
  },
  quiet: {
    ...typography.body,
    lineHeight: normalizeFont(25),
  },
});

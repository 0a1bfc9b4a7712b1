import { StyleSheet } from 'react-native';
import { colors, normalizeFont, typography } from '#/components';

/** The four voices of the pages that sell. */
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

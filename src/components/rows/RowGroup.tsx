/*
 * Collects rows in a rounded card below an optional heading. The title is also the group's label
 * for screen readers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { normalize } from '../theme/scaling';
import { colors, typography } from '../theme/themeTokens';

/**
 * An empty title counts as none: `!!` prevents a bare string outside a `Text`.
 */
export function RowGroup({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View role="group" aria-label={title} style={styles.group}>
      {!!title && (
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
      )}
      <View style={styles.card}>
        <View style={styles.rows}>{children}</View>
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts off the border that `rows` moves out of the card.
 */
const styles = StyleSheet.create({
  group: { marginHorizontal: normalize(16), gap: normalize(10) },
  title: typography.heading,
  card: {
    borderRadius: normalize(12),
    overflow: 'hidden',
    backgroundColor: colors.surfaceLow,
  },
  // Moves the top border of the first row outside the card, where it isn't visible.
  rows: { marginTop: -StyleSheet.hairlineWidth },
});

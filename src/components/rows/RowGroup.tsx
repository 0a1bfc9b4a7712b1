import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { normalize } from '../theme/scaling';
import { colors, typography } from '../theme/themeTokens';

/** Rows that belong together, on a card. */
export function RowGroup({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View role="group" aria-label={title} style={styles.group}>
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <View style={styles.card}>
        <View style={styles.rows}>{children}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { marginHorizontal: normalize(16), gap: normalize(10) },
  title: typography.heading,
  card: {
    borderRadius: normalize(12),
    overflow: 'hidden',
    backgroundColor: colors.surfaceLow,
  },
  // Every row draws a line above itself; the first one's lies outside the card. Below the last one it would come
  // into sight: browsers scroll what overflows there.
  rows: { marginTop: -StyleSheet.hairlineWidth },
});

import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { normalize } from '../theme/scaling';
import { colors, typography } from '../theme/themeTokens';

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
  // Every row has a border at its top. This margin moves the border of the first row out of the card, which clips it.
  // Borders at the bottom wouldn't work, because browsers scroll content that overflows at the bottom.
  rows: { marginTop: -StyleSheet.hairlineWidth },
});

import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { gridInset } from '../cards/CardGrid';
import { normalize } from '../theme/scaling';

type ChipRowProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** Chips from edge to edge of the page. The row moves when they don't fit. */
export function ChipRow({ children, style }: ChipRowProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.row, style]}
      contentContainerStyle={styles.chips}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: normalize(8), paddingHorizontal: gridInset },
});

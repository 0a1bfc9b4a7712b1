import { StyleSheet, View } from 'react-native';
import { COLORS, normalize } from '#/components';

type PaginationDotProps = { contents: unknown[]; currentIndex: number };

/** Shows how many slides there are and which one is seen. */
export function PaginationDot({ contents, currentIndex }: PaginationDotProps) {
  return (
    <View aria-hidden style={styles.row}>
      {contents.map((_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        <View key={index} style={[styles.dot, index === currentIndex && styles.current]} />
      ))}
    </View>
  );
}

const size = normalize(6);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: size },
  dot: { width: size, height: size, borderRadius: size, backgroundColor: COLORS.COLOR_FFFFFF4D },
  current: { width: normalize(15), backgroundColor: COLORS.COLOR_F2F2F7 },
});

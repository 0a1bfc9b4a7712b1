/*
 * Draws a row of dots, one for each slide, with a wider one for the current slide. They are hidden
 * from screen readers and keyboard focus, so they serve touch and sight.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { COLORS, normalize } from '#/components';

type PaginationDotProps = {
  /**
   * Just the number of entries matters, not what they hold.
   */
  contents: unknown[];
  currentIndex: number;
  onSelect: (index: number) => void;
};

export function PaginationDot({ contents, currentIndex, onSelect }: PaginationDotProps) {
  return (
    <View aria-hidden style={styles.row}>
      {contents.map((_, index) => (
        <Pressable
          // biome-ignore lint/suspicious/noArrayIndexKey: dots keep their order
          key={index}
          tabIndex={-1}
          onPress={() => onSelect(index)}
          style={styles.touchArea}
        >
          <View style={[styles.dot, index === currentIndex && styles.current]} />
        </Pressable>
      ))}
    </View>
  );
}

/**
 * Half of it pads each side of a dot, so neighbouring touch areas meet without a gap.
 */
const size = normalize(6);
/**
 * Makes a dot of 6 units 24 units high to the touch. The row's negative margin takes the same
 * amount back, so the layout still counts 6.
 */
const reach = normalize(9);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', marginVertical: -reach },
  touchArea: { paddingVertical: reach, paddingHorizontal: size / 2 },
  dot: { width: size, height: size, borderRadius: size, backgroundColor: COLORS.COLOR_FFFFFF4D },
  current: { width: normalize(15), backgroundColor: COLORS.COLOR_F2F2F7 },
});

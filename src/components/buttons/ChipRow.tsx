/*
 * Lays chips out in a row that scrolls sideways and keeps the selected one in view. The selected
 * chip reports its layout through the `ShowInRow` context, and the row centres it.
 */
import { createContext, type ReactNode, useCallback, useRef } from 'react';
import {
  type LayoutRectangle,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { SidewaysScroll } from '#/platform/sideways';
import { gridInset } from '../cards/CardGrid';
import { normalize } from '../theme/scaling';

type ChipRowProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** `ChipRow` provides this function. The selected chip calls it with its layout, and the row scrolls to the chip. */
export const ShowInRow = createContext<((chip: LayoutRectangle) => void) | undefined>(undefined);

export function ChipRow({ children, style }: ChipRowProps) {
  const row = useRef<ScrollView>(null);
  const width = useRef(0);
  const shown = useRef<LayoutRectangle>(undefined);
  // Stays the same function between renders, because chips run an effect whenever it changes.
  const show = useCallback((chip?: LayoutRectangle) => {
    // Kept even when the row has no width yet; `onLayout` then repeats the call with it.
    shown.current = chip;
    if (!chip || !width.current) return;
    // Centres the chip: at x 300 and 100 wide in a row of 400, the offset is 300 + (100 - 400) / 2
    // = 150. A chip at x 20 would give -130, which becomes 0.
    row.current?.scrollTo({ x: Math.max(0, chip.x + (chip.width - width.current) / 2) });
  }, []);
  return (
    <SidewaysScroll
      ref={row}
      onLayout={({ nativeEvent }) => {
        // Must be stored before `show` runs, which does nothing while the width is 0.
        width.current = nativeEvent.layout.width;
        show(shown.current);
      }}
      keyboardShouldPersistTaps="handled"
      style={[styles.row, style]}
      contentContainerStyle={styles.chips}
    >
      <ShowInRow value={show}>{children}</ShowInRow>
    </SidewaysScroll>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: normalize(8), paddingHorizontal: gridInset },
});

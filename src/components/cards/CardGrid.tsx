/*
 * Lays out a rail's cards as a vertically scrolling grid that loads more as the viewer nears its
 * end. The window width and the rail's orientation decide the column count and card size, and the
 * resulting row height feeds both the list's layout and the restoring of the scroll position. The
 * visible items reported by the list drive the request for more, while the footer shows a loader
 * or a retry button.
 */
import { type ReactElement, useMemo } from 'react';
import { FlatList, type ListRenderItem, StyleSheet, useWindowDimensions } from 'react-native';
import platformFlags from '#/platform/flags';
import type { RailItem } from '#/services/readers/railItem';
import { Loader } from '../loading/Loader';
import { LoadFailure } from '../loading/LoadFailure';
import { normalize, normalizeHeight } from '../theme/scaling';
import { Card } from './Card';
import { cardSizeOf } from './cardSize';
import type { CallbackData, CardRail } from './railParser';
import { useGridOffset } from './useGridOffset';
import { useNearEnd } from './useNearEnd';

type CardGridProps = {
  rail: CardRail;
  items: RailItem[];
  onPress: (card: CallbackData) => void;
  onEndReached?: () => void;
  loadingMore?: boolean;
  /** Shows a button that calls `onEndReached` again, because the last request for more cards failed. */
  hasFailed?: boolean;
  header?: ReactElement;
  /**
   * Height of an overlay at the bottom of the screen. The grid gets as much extra padding, so that its last row isn't
   * hidden.
   */
  covered?: number;
};

export const gridInset = normalize(platformFlags.isTab ? 20 : 16);
export const gridGap = normalize(platformFlags.isTab ? 14 : 10);
const endSpace = normalizeHeight(24);

/** Fits whole columns into `width`. The cards become a little larger or smaller than their regular size. */
export function useCardColumns(width: number, orientation?: CardRail['orientation']) {
  return useMemo(() => {
    // The extra gap makes every column count as one card plus one gap, although the last card in a
    // row has no gap after it.
    const room = width - 2 * gridInset + gridGap;
    // Worked example with unscaled phone numbers: a width of 390 gives room 390 - 32 + 10 = 368,
    // and portrait cards take 109 + 10, so 3.09 rounds to 3 columns. Each card is then 368 / 3 -
    // 10, about 112.7 wide and 169 high.
    const columns = Math.round(room / (cardSizeOf({ orientation }).width + gridGap));
    return { columns, size: cardSizeOf({ orientation }, room / columns - gridGap) };
  }, [width, orientation]);
}

export function CardGrid({
  rail,
  items,
  onPress,
  onEndReached,
  loadingMore = false,
  hasFailed = false,
  header,
  covered = 0,
}: CardGridProps) {
  const { width } = useWindowDimensions();
  const { columns, size } = useCardColumns(width, rail.orientation);
  // Has to equal the card height plus the `marginBottom` of `styles.row`, because `getItemLayout`
  // and `useGridOffset` both turn row numbers into scroll offsets with it.
  const length = size.height + gridGap;
  const offset = useGridOffset(columns, length);
  // After a failure scrolling no longer asks for more; only the retry button in the footer does,
  // by calling `onEndReached` directly.
  const { onViewableItemsChanged } = useNearEnd(items.length, hasFailed ? undefined : onEndReached);
  const renderItem: ListRenderItem<RailItem> = ({ item }) => (
    <Card rail={rail} item={item} size={size} onPress={onPress} />
  );
  // `FlatList` can't change `numColumns` while mounted, hence the `key`. With several columns, the
  // index in `getItemLayout` counts rows, not items.
  return (
    <FlatList
      {...offset}
      key={columns}
      getItemLayout={(_, index) => ({ index, length, offset: index * length })}
      numColumns={columns}
      data={items}
      renderItem={renderItem}
      keyExtractor={(_, index) => `${index}`}
      columnWrapperStyle={styles.row}
      contentContainerStyle={[styles.content, { paddingBottom: endSpace + covered }]}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      onViewableItemsChanged={onViewableItemsChanged}
      ListHeaderComponent={header}
      ListHeaderComponentStyle={styles.header}
      ListFooterComponent={
        loadingMore ? (
          <Loader overlay={false} style={styles.loader} />
        ) : hasFailed && onEndReached ? (
          <LoadFailure onRetry={onEndReached} />
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: normalizeHeight(8) },
  header: { marginBottom: gridGap },
  row: { paddingHorizontal: gridInset, columnGap: gridGap, marginBottom: gridGap },
  loader: { paddingVertical: normalizeHeight(16) },
});

import { Fragment, type ReactElement, type ReactNode, useId, useMemo } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { type CardSize, normalizeHeight, typography, useNearEnd } from '#/components';
import { FocusGroup } from '#/platform/focus/remote';
import { edge, frame, pageLeft, tileGap, tileRoom } from './sizes';

type GridProps<Item> = {
  /** The tiles are called by this name and their number, from 0. */
  focusId?: string;
  /** Items below a heading of their own; one group without a heading for a plain grid. */
  groups: { title?: string; items: Item[] }[];
  columns: number;
  size: CardSize;
  renderItem: (item: Item, tile: { focusId: string }) => ReactNode;
  /** Scrolls along above the tiles. */
  header?: ReactElement;
  footer?: ReactElement;
  onEndReached?: () => void;
};

type GridRow<Item> = { title?: string; items: Item[]; first: number };

/** Tiles in rows and columns. The grid moves with the focus. */
export function Grid<Item>({
  focusId,
  groups,
  columns,
  size,
  renderItem,
  header,
  footer,
  onEndReached,
}: GridProps<Item>) {
  const ownId = useId();
  const id = focusId ?? ownId;
  const rows = useMemo(() => {
    let first = 0;
    return groups.flatMap(({ title, items }) => {
      const count = Math.ceil(items.length / columns);
      return Array.from({ length: count }, (_, row): GridRow<Item> => {
        const own = items.slice(row * columns, (row + 1) * columns);
        first += own.length;
        return { title: row === 0 ? title : undefined, items: own, first: first - own.length };
      });
    });
  }, [groups, columns]);
  const { onViewableItemsChanged } = useNearEnd(rows.length, onEndReached);
  const count = groups.reduce((sum, { items }) => sum + items.length, 0);

  return (
    <FlatList
      data={rows}
      keyExtractor={({ first }) => `${first}`}
      renderItem={({ item: { title, items, first } }) => (
        <>
          {!!title && (
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
          )}
          <View style={[styles.row, { minHeight: size.height + 2 * frame }]}>
            {items.map((item, place) => {
              const name = `${id}-${first + place}`;
              return <Fragment key={name}>{renderItem(item, { focusId: name })}</Fragment>;
            })}
          </View>
        </>
      )}
      ListHeaderComponent={header && <View style={styles.header}>{header}</View>}
      ListFooterComponent={
        footer && (
          // Called like the next tile, which takes the focus over from a button here.
          <FocusGroup key={count} focusId={`${id}-${count}`}>
            {footer}
          </FocusGroup>
        )
      }
      onViewableItemsChanged={onViewableItemsChanged}
      // Android takes away what is out of sight, and the focus would find nothing there.
      removeClippedSubviews={false}
      showsVerticalScrollIndicator={false}
      style={styles.grid}
      contentContainerStyle={styles.content}
    />
  );
}

const room = frame + tileRoom;

const styles = StyleSheet.create({
  grid: { flex: 1, marginLeft: pageLeft - room },
  content: { paddingTop: edge.y, paddingBottom: edge.y, paddingHorizontal: tileRoom },
  row: { flexDirection: 'row', gap: tileGap, marginBottom: tileGap },
  // The tiles below may grow.
  header: { marginLeft: frame, marginBottom: tileRoom },
  title: {
    ...typography.heading,
    marginTop: normalizeHeight(16),
    marginBottom: normalizeHeight(12),
    marginLeft: frame,
  },
});

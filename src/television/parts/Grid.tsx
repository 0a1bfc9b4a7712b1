import { Fragment, type ReactElement, type ReactNode, useId, useMemo } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { type CardSize, normalizeHeight, typography, useNearEnd } from '#/components';
import { FocusGroup } from '#/platform/focus/remote';
import { edge, frame, pageLeft, tileGap, tileRoom } from './sizes';

type GridProps<Item> = {
  /** Prefix for the `focusId` of the tiles: the first tile gets `<focusId>-0`. */
  focusId?: string;
  /** A grid without headings has a single group without `title`. */
  groups: { title?: string; items: Item[] }[];
  columns: number;
  size: CardSize;
  renderItem: (item: Item, tile: { focusId: string }) => ReactNode;
  /** Scrolls with the tiles. */
  header?: ReactElement;
  footer?: ReactElement;
  onEndReached?: () => void;
};

type GridRow<Item> = { title?: string; items: Item[]; first: number };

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
          // The footer has the `focusId` that the next loaded tile will get, so that the focus moves from "Try again"
          // to that tile.
          <FocusGroup key={count} focusId={`${id}-${count}`}>
            {footer}
          </FocusGroup>
        )
      }
      onViewableItemsChanged={onViewableItemsChanged}
      // On Android, clipped rows are detached from the view tree, and the focus couldn't move to them.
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
  // Space for the focused tile in the first row, which grows and would otherwise cover the header.
  header: { marginLeft: frame, marginBottom: tileRoom },
  title: {
    ...typography.heading,
    marginTop: normalizeHeight(16),
    marginBottom: normalizeHeight(12),
    marginLeft: frame,
  },
});

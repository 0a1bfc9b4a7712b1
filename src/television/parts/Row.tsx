import { Fragment, type ReactNode, useId, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS, normalize, WINDOW_WIDTH } from '#/components';
import { FocusGroup } from '#/platform/focus/remote';
import { frame, textSizes, tileGap } from './sizes';

/** What a tile of a row needs to take its part in it. */
export interface RowTile {
  focusId: string;
  onFocus: () => void;
}

type RowProps<Item> = {
  title?: string;
  items: Item[];
  /** The width of a tile, without its frame. */
  itemWidth: number;
  renderItem: (item: Item, tile: RowTile, index: number) => ReactNode;
  /** Remembers how far the row was moved, for rows that are not drawn all the time. */
  memory?: { offset: number };
};

export const ROW_HEADING = normalize(60);
/** A focused tile is a little larger than its place. */
const room = normalize(14);

/** The height of a row whose tiles are this high. */
export const rowHeightOf = (tileHeight: number) => ROW_HEADING + tileHeight + 2 * (frame + room);

/** Tiles side by side. The row moves with the focus, which stays at its beginning until the end of the row is seen. */
export function Row<Item>({ title, items, itemWidth, renderItem, memory }: RowProps<Item>) {
  const id = useId();
  const scrollView = useRef<ScrollView>(null);
  const [own] = useState({ offset: 0 });
  const kept = memory ?? own;
  const step = itemWidth + 2 * frame + tileGap;
  const countFrom = (offset: number) => Math.ceil((offset + WINDOW_WIDTH) / step) + 2;
  const [count, setCount] = useState(() => countFrom(kept.offset));
  const nameOf = (index: number) => `${id}-${index}`;

  useLayoutEffect(() => {
    if (kept.offset) scrollView.current?.scrollTo({ x: kept.offset, animated: false });
  }, [kept]);

  const moveTo = (index: number) => {
    kept.offset = index * step;
    scrollView.current?.scrollTo({ x: kept.offset, animated: true });
    setCount((drawn) => Math.max(drawn, countFrom(kept.offset)));
  };

  return (
    <FocusGroup remember begin={nameOf(Math.round(kept.offset / step))}>
      <View style={styles.heading}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </View>
      <ScrollView
        ref={scrollView}
        horizontal
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={[styles.tiles, { width: items.length * step + 2 * room }]}
      >
        {items.slice(0, count).map((item, index) => (
          <Fragment key={nameOf(index)}>
            {renderItem(item, { focusId: nameOf(index), onFocus: () => moveTo(index) }, index)}
          </Fragment>
        ))}
      </ScrollView>
    </FocusGroup>
  );
}

const styles = StyleSheet.create({
  heading: { height: ROW_HEADING, justifyContent: 'flex-end', paddingBottom: normalize(6) },
  title: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.heading,
  },
  row: { marginLeft: -room - frame },
  tiles: { gap: tileGap, padding: room },
});

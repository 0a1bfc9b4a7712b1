import {
  Fragment,
  type ReactNode,
  startTransition,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { type CardSize, normalize, typography, WINDOW_WIDTH } from '#/components';
import { useText } from '#/localisation';
import { FocusGroup, focus, systemMayScroll } from '#/platform/focus/remote';
import { edge, frame, pageLeft, tileGap, tileRoom } from './sizes';
import { Tile } from './Tile';
import { findPlace, type Place, useTileNumbers } from './tileNames';

/** What a tile of a row needs to take its part in it. */
export interface RowTile {
  focusId: string;
  onFocus: () => void;
  onBlur: () => void;
}

type RowProps<Item> = {
  title?: string;
  items: Item[];
  /** Tells the items apart in a row that changes their order: the focus moves along with its item. */
  idOf?: (item: Item) => string;
  /** Of each tile, without its frame. */
  size: CardSize;
  renderItem: (item: Item, tile: RowTile) => ReactNode;
  /** A last tile that leads to the rest. */
  onMore?: () => void;
  /** The last tile stands for no item. */
  onFocus?: (item?: Item) => void;
  /** Remembers how far the row was moved, for rows that are not drawn all the time. */
  memory?: { offset: number };
};

const HEADING = normalize(56);

const WIDTH = WINDOW_WIDTH - pageLeft;
/** How many tiles are drawn in one go. */
const BATCH = 3;

/** From one tile to the next. */
export const tileStepOf = ({ width }: CardSize) => width + 2 * frame + tileGap;

/** The height of a row whose tiles are this high. */
export const rowHeightOf = (tileHeight: number) => HEADING + tileHeight + 2 * (frame + tileRoom);

/** Tiles side by side. The row moves with the focus, which stays at its beginning until the end of the row is seen. */
export function Row<Item>({
  title,
  items,
  idOf,
  size,
  renderItem,
  onMore,
  onFocus,
  memory,
}: RowProps<Item>) {
  const text = useText();
  const id = useId();
  const scrollView = useRef<ScrollView>(null);
  const [own] = useState({ offset: 0 });
  const kept = memory ?? own;
  const step = tileStepOf(size);
  const total = items.length + (onMore ? 1 : 0);
  const countUntil = (right: number) => Math.ceil(right / step);
  const needed = Math.min(countUntil(kept.offset + WIDTH) + 1, items.length);
  const [count, setCount] = useState(() => countUntil(kept.offset) + BATCH);

  // A few at a time: the next key need not wait for a whole row.
  useEffect(() => {
    if (count < needed) startTransition(() => setCount(count + BATCH));
  }, [count, needed]);

  useLayoutEffect(() => {
    if (kept.offset) scrollView.current?.scrollTo({ x: kept.offset, animated: false });
  }, [kept]);

  /** What had the focus last, as `onFocus` was told. */
  const last = useRef<Place<Item> & { hasFocus: boolean }>({ index: 0, hasFocus: false });
  const handleFocus = (index: number) => {
    last.current = { index, item: items[index], hasFocus: true };
    kept.offset = index * step;
    scrollView.current?.scrollTo({ x: kept.offset, animated: true });
    if (countUntil(kept.offset + WIDTH) + 1 > count) {
      startTransition(() => setCount(count + BATCH));
    }
    onFocus?.(items[index]);
  };

  const place = findPlace(last.current, items, idOf);
  const numbers = useTileNumbers(total, { from: last.current.index, to: place });
  const nameAt = (index: number) => `${id}-${numbers[index]}`;
  useLayoutEffect(() => {
    const { index, item, hasFocus } = last.current;
    last.current.index = place;
    if (!hasFocus || items[place] === item) return;
    // It has moved, or a channel's next programme begins while the viewer looks at it.
    handleFocus(place);
    // Android takes the focus from what moves.
    if (place !== index) focus(nameAt(place));
  });

  // The same for each tile from one drawing to the next, which spares the tiles theirs.
  const tiles = useRef<RowTile[]>([]);
  const latestHandler = useRef((_number: number) => {});
  latestHandler.current = (number) => handleFocus(numbers.indexOf(number));
  const tileAt = (index: number) => {
    const number = numbers[index] ?? index;
    tiles.current[number] ??= {
      focusId: nameAt(index),
      onFocus: () => latestHandler.current(number),
      onBlur: () => {
        last.current.hasFocus = false;
      },
    };
    return tiles.current[number];
  };

  return (
    <FocusGroup remember begin={nameAt(Math.round(kept.offset / step))}>
      <View style={styles.heading}>
        {!!title && (
          <Text role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        )}
      </View>
      <ScrollView
        ref={scrollView}
        horizontal
        scrollEnabled={systemMayScroll}
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={[styles.tiles, { width: total * step + edge.x }]}
      >
        {items.slice(0, count).map((item, index) => (
          <Fragment key={nameAt(index)}>{renderItem(item, tileAt(index))}</Fragment>
        ))}
        {onMore && count >= items.length && (
          <Tile {...tileAt(items.length)} size={size} label={text('view_all')} onPress={onMore}>
            <View style={styles.more}>
              <Text style={styles.moreText}>{text('view_all')}</Text>
            </View>
          </Tile>
        )}
      </ScrollView>
    </FocusGroup>
  );
}

const styles = StyleSheet.create({
  heading: { height: HEADING, justifyContent: 'flex-end', paddingBottom: normalize(4) },
  title: typography.heading,
  row: { marginLeft: -tileRoom - frame },
  tiles: { gap: tileGap, padding: tileRoom },
  more: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: normalize(8) },
  moreText: {
    ...typography.strong,
    textAlign: 'center',
  },
});

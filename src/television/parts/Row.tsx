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
import { type FocusedItem, findFocusedIndex, useTileNumbers } from './tileNames';

/** Tiles have to use these props, or the row doesn't scroll with the focus. */
export interface RowTile {
  focusId: string;
  onFocus: () => void;
  onBlur: () => void;
}

type RowProps<Item> = {
  title?: string;
  /** Leaves no room for a title, for instance because the row is below a tab that says what it contains. */
  isUntitled?: boolean;
  items: Item[];
  /** With `idOf`, the focus stays on the same item when the order of the items changes. */
  idOf?: (item: Item) => string;
  /** The size of a tile without its frame. */
  size: CardSize;
  renderItem: (item: Item, tile: RowTile) => ReactNode;
  /** With `onMore`, the row ends with a "View all" tile that calls it. */
  onMore?: () => void;
  /** Called without an item when the "View all" tile gets the focus. */
  onFocus?: (item?: Item) => void;
  /** An object that outlives the row, so that the row has the same scroll offset when it is mounted again. */
  memory?: { offset: number };
};

const HEADING = normalize(56);

const WIDTH = WINDOW_WIDTH - pageLeft;
/** How many tiles are added in one render. */
const BATCH = 3;

/** Returns the distance between the left edges of two neighbouring tiles. */
export const tileStepOf = ({ width }: CardSize) => width + 2 * frame + tileGap;

export const rowHeightOf = (tileHeight: number) => HEADING + tileHeight + 2 * (frame + tileRoom);

/** Scrolls the focused tile to the left end of the row, unless the row is already scrolled to its last tile. */
export function Row<Item>({
  title,
  isUntitled = false,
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

  // Rendering the whole row at once would delay the response to the next key press, so each render adds a few tiles.
  useEffect(() => {
    if (count < needed) startTransition(() => setCount(count + BATCH));
  }, [count, needed]);

  useLayoutEffect(() => {
    if (kept.offset) scrollView.current?.scrollTo({ x: kept.offset, animated: false });
  }, [kept]);

  /** The last tile that had the focus, and the item that it showed. */
  const last = useRef<FocusedItem<Item> & { hasFocus: boolean }>({ index: 0, hasFocus: false });
  const handleFocus = (index: number) => {
    last.current = { index, item: items[index], hasFocus: true };
    kept.offset = index * step;
    scrollView.current?.scrollTo({ x: kept.offset, animated: true });
    if (countUntil(kept.offset + WIDTH) + 1 > count) {
      startTransition(() => setCount(count + BATCH));
    }
    onFocus?.(items[index]);
  };

  const place = findFocusedIndex(last.current, items, idOf);
  const numbers = useTileNumbers(total, { from: last.current.index, to: place });
  const nameAt = (index: number) => `${id}-${numbers[index]}`;
  useLayoutEffect(() => {
    const { index, item, hasFocus } = last.current;
    last.current.index = place;
    if (!hasFocus || items[place] === item) return;
    // The focused tile shows new data, for instance a channel's next programme, so `onFocus` is called again.
    handleFocus(place);
    // On Android, a tile loses the focus when it moves to another index.
    if (place !== index) focus(nameAt(place));
  });

  // Caches the props of each tile. New functions in every render would re-render all tiles, although they are memoised.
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
    <FocusGroup
      role="group"
      aria-label={title}
      remember
      begin={nameAt(Math.round(kept.offset / step))}
    >
      {!isUntitled && (
        <View style={styles.heading}>
          {!!title && (
            <Text role="heading" aria-level={2} numberOfLines={1} style={styles.title}>
              {title}
            </Text>
          )}
        </View>
      )}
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

import { Fragment, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import { gridInset, normalize } from '#/components';
import type { RailContent } from '#/flows/rails/pageRails';
import platformFlags from '#/platform/flags';
import { SidewaysScroll } from '#/platform/sideways';

export const cardGap = normalize(platformFlags.isTab ? 14 : 8);

type StripProps<Item> = {
  items: Item[];
  itemWidth: number;
  /** `content.offset` keeps the scroll position while the rail is unmounted. */
  content: RailContent;
  renderItem: (item: Item) => ReactNode;
  /** What the viewer watched or liked last comes first, so the strip scrolls to its start when `items` change. */
  newestFirst?: boolean;
  /** The index of the item that has to be visible at first. */
  chosen?: number;
};

/** A horizontal list that mounts items when they come near the visible part, and never unmounts them. */
export function Strip<Item>({
  items,
  itemWidth,
  content,
  renderItem,
  newestFirst,
  chosen = 0,
}: StripProps<Item>) {
  const scrollView = useRef<ScrollView>(null);
  const { width } = useWindowDimensions();
  const step = itemWidth + cardGap;
  const countUntil = (right: number) => Math.ceil(right / step);
  const length = items.length * step - cardGap + 2 * gridInset;
  const [start] = useState(() => {
    const middle = Math.min((chosen + 0.5) * step - width / 2, length - width);
    return { x: content.offset || Math.max(0, middle), y: 0 };
  });
  // Renders one item more than fits. When the Tab key reaches that item, the strip scrolls and renders further items.
  const [count, setCount] = useState(() => countUntil(start.x + width) + 1);

  const shown = useRef(items);
  useEffect(() => {
    const hasChanged = shown.current !== items;
    if (hasChanged && newestFirst) scrollView.current?.scrollTo({ x: 0, animated: true });
    shown.current = items;
  }, [items, newestFirst]);

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    content.offset = nativeEvent.contentOffset.x;
    setCount((drawn) => Math.max(drawn, countUntil(content.offset + 3 * width)));
  };

  return (
    <SidewaysScroll
      ref={scrollView}
      contentOffset={start}
      onScroll={handleScroll}
      scrollEventThrottle={100}
      contentContainerStyle={[styles.content, { width: length }]}
    >
      {items.slice(0, count).map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: not every type of item has an id, and the order rarely changes
        <Fragment key={index}>{renderItem(item)}</Fragment>
      ))}
    </SidewaysScroll>
  );
}

const styles = StyleSheet.create({
  content: { gap: cardGap, paddingHorizontal: gridInset },
});

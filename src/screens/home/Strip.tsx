import { Fragment, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import { gridInset, normalize, type RailContent } from '#/components';
import platformFlags from '#/platform/flags';
import { SidewaysScroll } from '#/platform/sideways';

/** Between two cards. */
export const cardGap = normalize(platformFlags.isTab ? 14 : 8);

type StripProps<Item> = {
  items: Item[];
  itemWidth: number;
  /** Remembers how far the strip was moved. */
  content: RailContent;
  renderItem: (item: Item) => ReactNode;
  /** When it changes the strip shows its beginning, where the viewer's last doing is. */
  newestFirst?: boolean;
  /** The place of an item that has to be in sight at first. */
  chosen?: number;
};

/**
 * A row that moves sideways. Items are drawn as they come near, and stay: a list that takes them away
 * again costs more than a rail's few dozen cards.
 */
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
  // One more than fits: a keyboard's focus on it moves the strip on.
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
        // biome-ignore lint/suspicious/noArrayIndexKey: items have no id in common, and rarely change places
        <Fragment key={index}>{renderItem(item)}</Fragment>
      ))}
    </SidewaysScroll>
  );
}

const styles = StyleSheet.create({
  content: { gap: cardGap, paddingHorizontal: gridInset },
});

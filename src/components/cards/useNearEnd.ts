import { useEffect, useRef, useState } from 'react';

/** What a `FlatList` tells of the rows that can be seen. */
type Viewable = { viewableItems: { index: number | null }[] };

/**
 * Infinite scrolling: loads the next page once fewer rows are left than can be seen. It looks when the list scrolls,
 * and when its page renders: `onEndReached` of lists misses rows that are drawn after the last scroll event, and a
 * request that was ignored because another one was pending. After a failure leave `loadMore` out: the viewer decides.
 */
export function useNearEnd(length: number, loadMore?: () => void) {
  const inSight = useRef({ last: 0, count: 0 });
  const look = () => {
    const { last, count } = inSight.current;
    // Until a shorter list has told what is in sight, nobody knows.
    if (last < length && last + count >= length) loadMore?.();
  };
  const newestLook = useRef(look);
  newestLook.current = look;
  useEffect(look);

  // Lists don't take another function later.
  const [callbacks] = useState(() => {
    /** For pages that know by themselves what is in sight: the last row, and how many there are. */
    const see = (last: number, count: number) => {
      inSight.current = { last, count };
      newestLook.current();
    };
    const onViewableItemsChanged = ({ viewableItems }: Viewable) =>
      see(viewableItems.at(-1)?.index ?? 0, viewableItems.length);
    return { see, onViewableItemsChanged };
  });
  return callbacks;
}

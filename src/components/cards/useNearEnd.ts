import { useEffect, useRef, useState } from 'react';

/** The part of a `FlatList` event that lists the visible rows. */
type Viewable = { viewableItems: { index: number | null }[] };

/**
 * Infinite scrolling: calls `loadMore` once fewer rows are left below than are visible. It checks on every scroll and
 * every render. `onEndReached` of lists isn't enough: it isn't called again for rows that are rendered after the last
 * scroll event, nor after a call that was ignored because a request was pending. After a failure leave `loadMore`
 * out, so that only the viewer starts a retry.
 */
export function useNearEnd(length: number, loadMore?: () => void) {
  const inSight = useRef({ last: 0, count: 0 });
  const look = () => {
    const { last, count } = inSight.current;
    // When the list got shorter, `last` is outdated until the next event about visible rows.
    if (last < length && last + count >= length) loadMore?.();
  };
  const newestLook = useRef(look);
  newestLook.current = look;
  useEffect(look);

  // `FlatList` throws if `onViewableItemsChanged` changes after the first render.
  const [callbacks] = useState(() => {
    /** For pages that determine the visible rows themselves: the index of the last one, and how many there are. */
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

import { useEffect, useRef, useState } from 'react';

type Viewable = { viewableItems: { index: number | null }[] };

/**
 * Infinite scrolling: calls `loadMore` when less than one screen of rows is left below the visible ones. Pass no
 * `loadMore` after a failure, or the failed request is repeated after every render.
 */
export function useNearEnd(length: number, loadMore?: () => void) {
  const inSight = useRef({ last: 0, count: 0 });
  const look = () => {
    const { last, count } = inSight.current;
    // `last` is outdated when the list has just become shorter, and must not trigger `loadMore`.
    if (last < length && last + count >= length) loadMore?.();
  };
  const newestLook = useRef(look);
  newestLook.current = look;
  // `loadMore` may ignore a call while another request is pending, so every render checks again.
  useEffect(look);

  // `FlatList` throws if `onViewableItemsChanged` changes after the first render.
  const [callbacks] = useState(() => {
    /** For lists that are not a `FlatList`. Pass the index of the last visible row and the number of visible rows. */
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

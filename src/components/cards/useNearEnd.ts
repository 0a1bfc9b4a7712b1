import { useEffect, useRef, useState } from 'react';

type Viewable = { viewableItems: { index: number | null }[] };

/**
 * Infinite scrolling: calls `loadMore` when less than one screen of rows is left below the visible ones. The
 * `onEndReached` of lists isn't enough, because it isn't called again for rows that are rendered after the last scroll
 * event, nor after a call that was ignored because a request was pending. After a failure pass no `loadMore`, so that
 * only the viewer starts a retry.
 */
export function useNearEnd(length: number, loadMore?: () => void) {
  const inSight = useRef({ last: 0, count: 0 });
  const look = () => {
    const { last, count } = inSight.current;
    // After the list got shorter, `last` is beyond its end until the next report of visible rows. Nothing is loaded
    // until then.
    if (last < length && last + count >= length) loadMore?.();
  };
  const newestLook = useRef(look);
  newestLook.current = look;
  useEffect(look);

  // `FlatList` throws if `onViewableItemsChanged` changes after the first render.
  const [callbacks] = useState(() => {
    /** For lists that are not a `FlatList`. `last` is the index of the last visible row. */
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

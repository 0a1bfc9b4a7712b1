import { startTransition, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { ROW_HEIGHT } from './useGridSize';
import type { GuideOfAll } from './useGuideOfAll';

/** The number of rows that are rendered above the visible rows, and again below them. */
const SPARE_ROWS = 5;
/** Scrolling only re-renders the grid after this many rows. */
const STEP = 2;

export function useShownRows(guide: GuideOfAll, room: number, activeId?: string) {
  const { channels, genre, see } = guide;
  const list = useRef<ScrollView>(null);
  const [first, setFirst] = useState(0);
  const count = useRef(0);
  const isKnown = !!channels;
  const wasKnown = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only once, when the channels are known
  useLayoutEffect(() => {
    if (!channels || wasKnown.current) return;
    wasKnown.current = true;
    const active = channels.findIndex(({ contentId }) => contentId === activeId);
    const rowAbove = Math.max(0, active - 1);
    list.current?.scrollTo({ y: rowAbove * ROW_HEIGHT, animated: false });
    setFirst(rowAbove);
  }, [isKnown]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another genre starts at its first channel
  useEffect(() => {
    if (wasKnown.current) list.current?.scrollTo({ y: 0, animated: false });
  }, [genre]);

  // While another day loads, the list keeps its length. A shorter list would lose the scroll position.
  if (channels) count.current = channels.length;

  const follow: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    // A hidden page reports a height of 0 and wrong offsets.
    if (layoutMeasurement.height === 0) return;
    const row = Math.floor(contentOffset.y / ROW_HEIGHT / STEP) * STEP;
    startTransition(() => setFirst(row));
  };

  const last = Math.min(first + room, count.current) - 1;
  useEffect(() => see(last, room), [see, last, room]);

  const from = Math.max(0, first - SPARE_ROWS);
  return {
    list,
    follow,
    height: count.current * ROW_HEIGHT,
    rows: (channels ?? []).slice(from, first + room + SPARE_ROWS).map((channel, index) => ({
      channel,
      row: from + index,
      isSeen: from + index >= first && from + index < first + room,
    })),
  };
}

import { startTransition, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { ROW_HEIGHT } from './useGridSize';
import type { GuideOfAll } from './useGuideOfAll';

/** How many rows are drawn beyond those that can be seen, and by how many they follow. */
const SPARE_ROWS = 5;
const STEP = 2;

/** The rows that are near to being seen. The guide opens with the active channel in sight. */
export function useShownRows(guide: GuideOfAll, room: number, activeId?: string) {
  const { channels, genre, see } = guide;
  const list = useRef<ScrollView>(null);
  const [first, setFirst] = useState(0);
  const count = useRef(0);
  const isKnown = !!channels;
  const wasKnown = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the viewer scrolls on from there
  useLayoutEffect(() => {
    if (!channels || wasKnown.current) return;
    wasKnown.current = true;
    const active = channels.findIndex(({ contentId }) => contentId === activeId);
    // The one above stays in sight.
    const row = Math.max(0, active - 1);
    list.current?.scrollTo({ y: row * ROW_HEIGHT, animated: false });
    setFirst(row);
  }, [isKnown]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other channels begin with the first one
  useEffect(() => {
    if (wasKnown.current) list.current?.scrollTo({ y: 0, animated: false });
  }, [genre]);

  // A day that is on its way leaves the list as long as it was, and so in its place.
  if (channels) count.current = channels.length;

  const follow: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    // A page that is left reports nonsense.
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

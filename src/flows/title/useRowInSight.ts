import { useEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';

/** Time for the rows to be laid out: the list can't scroll to a row before that. */
const LAYOUT_MILLISECONDS = 300;
/**
 * Limits the attempts to scroll to a row that isn't laid out yet. With each attempt the list lays out some dozens of
 * rows.
 */
const MOST_TRIES = 20;

/**
 * Props for a `FlatList` that scrolls once to the row at `index`, as soon as `index` isn't negative. If the viewer
 * scrolls first, the list stays where it is.
 */
export function useRowInSight<Row>(index: number, viewPosition = 0.5) {
  const ref = useRef<FlatList<Row>>(null);
  const isOver = useRef(false);
  const [failures, setFailures] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `failures` starts another attempt
  useEffect(() => {
    if (index < 0 || isOver.current) return;
    const timer = setTimeout(() => {
      if (isOver.current) return;
      isOver.current = true;
      ref.current?.scrollToIndex({ index, viewPosition, animated: false });
    }, LAYOUT_MILLISECONDS);
    return () => clearTimeout(timer);
  }, [index, failures]);

  /**
   * A `FlatList` can't scroll to a row that it hasn't laid out. This scrolls to the last row with a layout, which makes
   * the list lay out further rows, and then tries again.
   */
  const onScrollToIndexFailed = ({
    highestMeasuredFrameIndex,
  }: {
    highestMeasuredFrameIndex: number;
  }) => {
    if (failures >= MOST_TRIES) return;
    isOver.current = false;
    setFailures(failures + 1);
    ref.current?.scrollToIndex({ index: highestMeasuredFrameIndex, animated: false });
  };
  const letGo = () => {
    isOver.current = true;
  };
  return {
    ref,
    onScrollToIndexFailed,
    onScrollBeginDrag: letGo,
    // react-native-web never calls `onScrollBeginDrag`, but it calls these two.
    onTouchMove: letGo,
    onWheel: letGo,
  };
}

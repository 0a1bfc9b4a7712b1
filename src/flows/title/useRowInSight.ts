import { useEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';

/** Until the rows have their places. */
const LAYOUT_MILLISECONDS = 300;
/** Each brings some dozens of rows. */
const MOST_TRIES = 20;

/**
 * What a list needs to show one of its rows as soon as that is there, once; from 0 for its top to 1 for its end. A
 * viewer who scrolls meanwhile stays there.
 */
export function useRowInSight<Row>(index: number, viewPosition = 0.5) {
  const ref = useRef<FlatList<Row>>(null);
  const isOver = useRef(false);
  const [failures, setFailures] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a row that has no place yet is tried again
  useEffect(() => {
    if (index < 0 || isOver.current) return;
    const timer = setTimeout(() => {
      if (isOver.current) return;
      isOver.current = true;
      ref.current?.scrollToIndex({ index, viewPosition, animated: false });
    }, LAYOUT_MILLISECONDS);
    return () => clearTimeout(timer);
  }, [index, failures]);

  /** Lists draw, and measure, only what is near to being seen: so it goes on from the last row that has a place. */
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
    // Browsers tell of these instead.
    onTouchMove: letGo,
    onWheel: letGo,
  };
}

import { useEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';

/** Until the rows have their places. */
const LAYOUT_MILLISECONDS = 300;
/** Each brings some dozens of rows. */
const MOST_TRIES = 20;

/** What a list needs to show one of its rows as soon as that is there, once; from 0 for its top to 1 for its end. */
export function useRowInSight<Row>(index: number, viewPosition = 0.5) {
  const ref = useRef<FlatList<Row>>(null);
  const isDone = useRef(false);
  const [failures, setFailures] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a row that has no place yet is tried again
  useEffect(() => {
    if (index < 0 || isDone.current) return;
    const timer = setTimeout(() => {
      isDone.current = true;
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
    isDone.current = false;
    setFailures(failures + 1);
    ref.current?.scrollToIndex({ index: highestMeasuredFrameIndex, animated: false });
  };
  return { ref, onScrollToIndexFailed };
}

import { useEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';

/** Until the rows have their places. */
const LAYOUT_MILLISECONDS = 300;

/** What a list needs to show one of its rows as soon as that is there, once. */
export function useRowInSight<Row>(index: number) {
  const ref = useRef<FlatList<Row>>(null);
  const isDone = useRef(false);
  const [failures, setFailures] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a row that has no place yet is tried again
  useEffect(() => {
    if (index < 0 || isDone.current) return;
    const timer = setTimeout(() => {
      isDone.current = true;
      ref.current?.scrollToIndex({ index, viewPosition: 0.5, animated: false });
    }, LAYOUT_MILLISECONDS);
    return () => clearTimeout(timer);
  }, [index, failures]);

  const onScrollToIndexFailed = () => {
    isDone.current = false;
    setFailures(failures + 1);
  };
  return { ref, onScrollToIndexFailed };
}

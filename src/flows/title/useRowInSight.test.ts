/*
 * Lets a list fail to reach a distant row and checks which rows `useRowInSight` asks it to scroll
 * to.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { FlatList } from 'react-native';
import { useRowInSight } from './useRowInSight';

test('a list scrolls towards a row that isn’t rendered yet, until the viewer scrolls', () => {
  jest.useFakeTimers();
  const { result } = renderHook(() => useRowInSight(100));
  let known = 10;
  const scrollToIndex = jest.fn(({ index }: { index: number }) => {
    if (index <= known) return;
    // Reads `known` before it grows: the first failure reports row 10, and the scroll to row 10
    // that follows succeeds.
    const highestMeasuredFrameIndex = known;
    known += 10;
    result.current.onScrollToIndexFailed({ highestMeasuredFrameIndex });
  });
  result.current.ref.current = { scrollToIndex } as unknown as FlatList;
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

  wait(300);
  wait(300);
  const places = () => scrollToIndex.mock.calls.map(([{ index }]) => index);
  expect(places()).toEqual([100, 10, 100, 20]);
  // The second failure has already scheduled a third attempt. The wheel sets `isOver`, so that
  // timer ends without scrolling.
  result.current.onWheel();
  wait(300);
  wait(300);
  expect(places()).toHaveLength(4);
});

/*
 * Runs `usePoll` on fake timers through a failed question, one left open, the end of its time, a
 * restart and an unmount, counting the calls of `ask` after each.
 */
import { renderHook } from '@testing-library/react-native';
import { act } from 'react';
import { usePoll } from './poll';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

test('asks one question after the other, through failures, until the time is up', async () => {
  let answer = () => {};
  const ask = jest
    .fn(() => Promise.resolve())
    .mockImplementationOnce(() => Promise.reject(new Error('no answer')))
    .mockImplementationOnce(
      () =>
        new Promise<void>((resolve) => {
          answer = resolve;
        }),
    );
  const onEnd = jest.fn();
  const { rerender, unmount } = renderHook(
    ({ isOn }: { isOn: boolean }) => usePoll(ask, isOn, { every: 10, until: 100, onEnd }),
    { initialProps: { isOn: true } },
  );
  expect(ask).not.toHaveBeenCalled();
  // The question at 10 ms fails and the one at 20 ms stays open, so the remaining 30 ms must bring
  // no third.
  await pass(50);
  expect(ask).toHaveBeenCalledTimes(2);
  answer();
  await pass(20);
  expect(ask).toHaveBeenCalledTimes(4);
  await pass(200);
  expect(onEnd).toHaveBeenCalledTimes(1);

  const asked = ask.mock.calls.length;
  // Switching off and on must start a fresh period, although the first had run out.
  rerender({ isOn: false });
  rerender({ isOn: true });
  await pass(10);
  expect(ask).toHaveBeenCalledTimes(asked + 1);
  unmount();
  await pass(50);
  expect(ask).toHaveBeenCalledTimes(asked + 1);
});

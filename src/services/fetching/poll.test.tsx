/*
 * Runs `usePoll` through its whole life on fake timers: a failure, a slow answer, the timeout, a
 * restart and an unmount during a request.
 */
import { renderHook } from '@testing-library/react-native';
import { act } from 'react';
import { usePoll } from './poll';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The async variant also runs promise callbacks between timers. Each new timer is set only after
 * an answer, so several rounds fit into one call.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

test('requests never overlap, go on after a failure and end after the timeout', async () => {
  let answer = () => {};
  const ask = jest
    .fn((): Promise<string | undefined> => Promise.resolve('yes'))
    .mockImplementationOnce(() => Promise.reject(new Error('no answer')))
    .mockImplementationOnce(
      () =>
        new Promise((resolve) => {
          answer = () => resolve('late');
        }),
    );
  const onAnswer = jest.fn();
  const onEnd = jest.fn();
  const { rerender, unmount } = renderHook(
    ({ isOn }: { isOn: boolean }) => usePoll(ask, { isOn, every: 10, until: 100, onAnswer, onEnd }),
    { initialProps: { isOn: true } },
  );
  expect(ask).not.toHaveBeenCalled();
  await pass(50);
  // Asked at 10 ms, which fails, and at 20 ms, which stays pending. No third request starts until
  // it is answered.
  expect(ask).toHaveBeenCalledTimes(2);
  answer();
  await pass(20);
  expect(ask).toHaveBeenCalledTimes(4);
  expect(onAnswer.mock.calls).toEqual([['late'], ['yes'], ['yes']]);
  await pass(200);
  // The rounds at 80, 90 and 100 ms follow. At 100 the end is reached, so `onEnd` replaces the
  // next wait.
  expect(onEnd).toHaveBeenCalledTimes(1);

  const asked = ask.mock.calls.length;
  rerender({ isOn: false });
  rerender({ isOn: true });
  await pass(10);
  expect(ask).toHaveBeenCalledTimes(asked + 1);

  ask.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve('too late');
    }),
  );
  await pass(10);
  unmount();
  answer();
  await pass(50);
  expect(ask).toHaveBeenCalledTimes(asked + 2);
  expect(onAnswer).not.toHaveBeenCalledWith('too late');
});

/*
 * Leads a watch counter through loading, playback, background, buffering and a pause, with fake
 * timers in place of real waiting.
 */
import { createWatchCounter } from './watchCounter';

const pass = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

test('counts the time watched without the time in the background and the buffering', () => {
  const counter = createWatchCounter();
  pass(2);
  counter.bufferChanged(false);
  counter.rateChanged(1);
  pass(90);
  counter.stop();
  pass(600);
  expect(counter.played()).toBe(90);

  counter.goOn();
  pass(10);
  counter.bufferChanged(true);
  pass(3);
  counter.bufferChanged(false);
  pass(5);
  counter.rateChanged(0);
  pass(20);
  // Played: 90 + 10 + 5 seconds. Waited: 2 seconds of loading and 3 of buffering. The last 20
  // seconds are paused and count as neither.
  expect([counter.played(), counter.waited()]).toEqual([105, 5]);
});

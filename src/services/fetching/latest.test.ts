/*
 * Races three calls through one `createLatest` and checks that neither an older result nor an
 * older failure gets through.
 */
import { createLatest } from './latest';

const after = async <Value>(milliseconds: number, value: Value) => {
  await new Promise((resolve) => setTimeout(resolve, milliseconds));
  return value;
};

it('only the newest call settles, and none after cancel()', async () => {
  const latest = createLatest();
  const seen: string[] = [];
  const show = (answer: string) => seen.push(answer);
  latest(after(20, 'first')).then(show);
  latest(Promise.reject(new Error('second'))).catch(() => show('failure'));
  latest(after(10, 'third')).then(show);
  // 30 ms outlast the 20 ms of the first call, so its answer was really withheld.
  await after(30, null);
  latest(after(0, 'fourth')).then(show);
  latest.cancel();
  await after(10, null);
  expect(seen).toEqual(['third']);
});

/*
 * Takes the callbacks that `useAfterHours` registers out of the mocked platform modules and calls
 * them by hand, with fake timers moving the clock.
 */
import { renderHook } from '@testing-library/react-native';
import { onConnectionBack } from '#/platform/network';
import { onViewerBack } from '#/platform/presence';
import { LONGEST_AGE, useAfterHours } from './refresh';

// The inner function stands for the unsubscribe function, which the hook calls when it is
// unmounted.
jest.mock('#/platform/network', () => ({ onConnectionBack: jest.fn(() => () => {}) }));
jest.mock('#/platform/presence', () => ({ onViewerBack: jest.fn(() => () => {}) }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('what is renewed after hours is asked for again when the connection is back, but only after a failure', async () => {
  const renew = jest.fn().mockResolvedValue('new').mockRejectedValueOnce(new Error('no answer'));
  renderHook(() => useAfterHours(renew));
  const [[viewerIsBack]] = jest.mocked(onViewerBack).mock.calls as [[() => void]];
  const [[connectionIsBack]] = jest.mocked(onConnectionBack).mock.calls as [[() => void]];
  viewerIsBack();
  expect(renew).not.toHaveBeenCalled();

  jest.advanceTimersByTime(LONGEST_AGE);
  viewerIsBack();
  // Lets the rejection be handled, which sets the renewal time back. Otherwise the list would
  // count as just renewed, and the returning connection would change nothing.
  await jest.advanceTimersByTimeAsync(1000);
  connectionIsBack();
  await jest.advanceTimersByTimeAsync(1000);
  expect(renew).toHaveBeenCalledTimes(2);
  viewerIsBack();
  connectionIsBack();
  expect(renew).toHaveBeenCalledTimes(2);
});

/*
 * Replays one sequence of reports through the listeners that the mocked `addEventListener` has
 * recorded, so the hook and `onConnectionBack` are checked against the same reports.
 */
import { addEventListener } from '@react-native-community/netinfo';
import { act, renderHook } from '@testing-library/react-native';
import { onConnectionBack, useNetworkState } from './index';

jest.mock('@react-native-community/netinfo', () => ({
  addEventListener: jest.fn(() => () => {}),
  // `./index` calls this while it is being imported.
  configure() {},
}));

test('a connection counts as lost when the system says so, not while its state is unknown', () => {
  const onBack = jest.fn();
  onConnectionBack(onBack);
  const { result } = renderHook(useNetworkState);
  const report = (type: string, isConnected: boolean) =>
    act(() => {
      for (const [listener] of jest.mocked(addEventListener).mock.calls) {
        listener({ type, isConnected } as never);
      }
    });

  report('unknown', false);
  expect(result.current).toBe(true);
  report('wifi', true);
  expect(onBack).not.toHaveBeenCalled();

  report('none', false);
  expect(result.current).toBe(false);
  // Doesn't undo the loss: `wasLost` stays true after "none", so the "cellular" report calls
  // `onBack` once.
  report('unknown', false);
  report('cellular', true);
  expect(result.current).toBe(true);
  expect(onBack).toHaveBeenCalledTimes(1);
});

/*
 * Checks that `useOnAir` recovers when the day's schedule runs out and the first request for the
 * next one fails. The fake clock starts a minute before midnight.
 */
import { act, renderHook } from '@testing-library/react-native';
import { fetchChannelData } from '#/services/guide';
import type { EpgChannel, EpgEvent } from '#/services/readers/channel';
import { useOnAir } from './useOnAir';

jest.mock('#/services/guide', () => ({ fetchChannelData: jest.fn() }));
jest.mock('@react-navigation/native', () => ({
  // Stands in for the focus effect with a plain effect, because the hook is rendered without a
  // navigator.
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

test('a schedule that could not be fetched at midnight is fetched again some minutes later', async () => {
  const midnight = new Date(2026, 11, 4).getTime();
  jest.useFakeTimers({ now: midnight - 60_000 });
  const programme = (eventStartUtc: number) =>
    ({ eventStartUtc, eventEndUtc: eventStartUtc + 3_600_000 }) as EpgEvent;
  // Runs from 23:00 to midnight, and `first` from midnight to 1:00, so they meet without a gap.
  const last = programme(midnight - 3_600_000);
  const first = programme(midnight);
  jest
    .mocked(fetchChannelData)
    .mockRejectedValueOnce(new Error())
    .mockResolvedValue({ channelDay: [first] } as EpgChannel);

  const channel = { contentId: 'mivo-news', channelDay: [last] } as EpgChannel;
  const { result } = renderHook(() => useOnAir(channel));
  expect(result.current).toBe(last);
  // Now 20 seconds past midnight: `last` is over and the request was rejected, so nothing is on
  // air.
  await act(() => jest.advanceTimersByTimeAsync(80_000));
  expect(result.current).toBeUndefined();
  // Three minutes later, a repeated request has brought the new schedule.
  await act(() => jest.advanceTimersByTimeAsync(180_000));
  expect(result.current).toBe(first);
  jest.useRealTimers();
});

/*
 * Runs `useGuide` against a demo platform, through the app's own fetch functions, to check that it
 * follows the clock and recovers from failed requests. Each test sets the fake clock before it
 * opens the guide, then advances it by minutes and reads the hook's current result. The platform
 * and its list of planned failures are shared by the tests.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { envConfig } from '#/services/environment';
import { fetchChannelData } from '#/services/guide';
import { installInterceptors } from '#/services/interceptors';
import { createDemoPlatform } from '../../../demo/server';
import { useGuide } from './useGuide';

const platform = createDemoPlatform();
const Stack = createNativeStackNavigator();

/** `useGuide` only works inside a page of a navigator. */
const Page = ({ children }: { children: ReactNode }) => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="channel">{() => children}</Stack.Screen>
    </Stack.Navigator>
  </NavigationContainer>
);

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
});
// Without this, a fake clock or a planned failure that is left over would reach the next test.
afterEach(() => {
  jest.useRealTimers();
  platform.state.control.failures = [];
});
afterAll(() => platform.close());

/**
 * Fakes the clock of the app and the demo platform. The functions in `doNotFake` stay real, because connections need
 * them.
 */
const setClock = (now: number) =>
  jest.useFakeTimers({ now, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
/**
 * The async variant lets promises settle between timers, so that fetches started by a timer can
 * proceed; `act` applies the state updates they cause.
 */
const minutes = (count: number) => act(() => jest.advanceTimersByTimeAsync(count * 60_000));
const midnight = dayjs('2026-12-04T00:00:00').valueOf();

/**
 * `knownDays` is the number of days to wait for: 7 once the dates have arrived, 1 if their request
 * fails.
 */
async function openGuide(knownDays = 7) {
  const contentId = 'mivo-news';
  const channel = { ...(await fetchChannelData({ contentId })), contentId };
  const { result } = renderHook(() => useGuide({ channel }), { wrapper: Page });
  await waitFor(() => expect(result.current.days).toHaveLength(knownDays));
  return result;
}

/**
 * Asks the platform at the faked time, so that the expected title doesn't come from the hook under
 * test.
 */
async function titleOnAir() {
  const { channelDay = [] } = await fetchChannelData({ contentId: 'mivo-news' });
  return channelDay[0]?.title;
}

test('after midnight the guide shows the new day', async () => {
  // The guide opens at 23:50, and 75 minutes later it is about 01:05 on the next day.
  setClock(midnight - 10 * 60_000);
  const guide = await openGuide();
  expect(guide.current.day).toBe(dayjs(midnight).subtract(1, 'day').valueOf());
  await minutes(75);
  expect(guide.current.days[0]).toBe(midnight);
  expect(guide.current.day).toBe(midnight);
  expect(guide.current.onAir?.title).toBe(await titleOnAir());
  expect(guide.current.programmes?.[0]).toBe(guide.current.onAir);
});

test('the programme on air stays up to date while another day is shown and the connection is lost', async () => {
  setClock(midnight);
  const guide = await openGuide();
  const tomorrow = guide.current.days[1] ?? 0;
  act(() => guide.current.chooseDay(tomorrow));
  await waitFor(() => expect(guide.current.programmes).toBeDefined());
  const before = guide.current.onAir;

  // From here on the hook can only find the programme on air in what it fetched before.
  platform.state.control.failures = [{ path: '', times: 99, with: 500 }];
  await minutes(75);
  platform.state.control.failures = [];
  expect(guide.current.onAir).not.toBe(before);
  expect(guide.current.onAir?.title).toBe(await titleOnAir());
  // Today's first remaining programme would end long before `tomorrow`, so this shows that the
  // list still belongs to the chosen day.
  expect(guide.current.programmes?.[0]?.eventEndUtc).toBeGreaterThan(tomorrow);
});

test('days that could not be fetched are fetched again', async () => {
  setClock(midnight);
  // Only the first request for the dates fails, so a second attempt within the next 4 minutes has
  // to bring all 7 days.
  platform.state.control.failures = [{ path: '/dates', times: 1, with: 500 }];
  const guide = await openGuide(1);
  await minutes(4);
  expect(guide.current.days).toHaveLength(7);
});

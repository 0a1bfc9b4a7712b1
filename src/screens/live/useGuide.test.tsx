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

/** `useGuide` belongs to a page. */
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
afterEach(() => {
  jest.useRealTimers();
  platform.state.control.failures = [];
});
afterAll(() => platform.close());

/** Sets the clock. The demo platform goes by it, too; its connections don't. */
const setClock = (now: number) =>
  jest.useFakeTimers({ now, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
const minutes = (count: number) => act(() => jest.advanceTimersByTimeAsync(count * 60_000));
const midnight = dayjs('2026-12-04T00:00:00').valueOf();

async function openGuide(knownDays = 7) {
  const contentId = 'mivo-news';
  const channel = { ...(await fetchChannelData({ contentId })), contentId };
  const { result } = renderHook(() => useGuide({ channel }), { wrapper: Page });
  await waitFor(() => expect(result.current.days).toHaveLength(knownDays));
  return result;
}

/** What the platform says is on air. */
async function titleOnAir() {
  const { channelDay = [] } = await fetchChannelData({ contentId: 'mivo-news' });
  return channelDay[0]?.title;
}

test('the guide follows the clock over midnight', async () => {
  setClock(midnight - 10 * 60_000);
  const guide = await openGuide();
  expect(guide.current.day).toBe(dayjs(midnight).subtract(1, 'day').valueOf());
  await minutes(75);
  expect(guide.current.days[0]).toBe(midnight);
  expect(guide.current.day).toBe(midnight);
  expect(guide.current.onAir?.title).toBe(await titleOnAir());
  expect(guide.current.programmes?.[0]).toBe(guide.current.onAir);
});

test('it knows what is on air while another day is looked at and the connection is lost', async () => {
  setClock(midnight);
  const guide = await openGuide();
  const tomorrow = guide.current.days[1] ?? 0;
  act(() => guide.current.chooseDay(tomorrow));
  await waitFor(() => expect(guide.current.programmes).toBeDefined());
  const before = guide.current.onAir;

  platform.state.control.failures = [{ path: '', times: 99, with: 500 }];
  await minutes(75);
  platform.state.control.failures = [];
  expect(guide.current.onAir).not.toBe(before);
  expect(guide.current.onAir?.title).toBe(await titleOnAir());
  expect(guide.current.programmes?.[0]?.eventEndUtc).toBeGreaterThan(tomorrow);
});

test('days that could not be fetched come with the connection', async () => {
  setClock(midnight);
  platform.state.control.failures = [{ path: '/dates', times: 1, with: 500 }];
  const guide = await openGuide(1);
  await minutes(4);
  expect(guide.current.days).toHaveLength(7);
});

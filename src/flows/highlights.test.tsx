/*
 * Runs `useWatchHighlight` with a signed-in viewer, a real navigator and the demo platform as the
 * server, so that the request for offers, the paid gate and the focus check work together. `open`
 * is a mock: a call means that the viewer was admitted, while a film that has to be paid for leads
 * to `SelectedPlan`. The tests share one server and one session.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';
import { currentToast } from '#/components/toasts/toast';
import { navigationRef } from '#/navigation/navigationRef';
import type { RouteParams } from '#/navigation/params';
import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import { keepSession } from '#/services/session';
import { socialLogin } from '#/services/signIn';
import { createDemoPlatform } from '../../demo/server';
import { useWatchHighlight } from './highlights';

const platform = createDemoPlatform();
const Stack = createNativeStackNavigator<Pick<RouteParams, 'HomeScreen' | 'SelectedPlan'>>();

beforeAll(async () => {
  // The address has to be set before `socialLogin`, which sends its request there.
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  keepSession(await socialLogin({ socialLoginAccessToken: 'viewer', socialLoginType: 'GOOGLE' }));
});
afterAll(() => platform.close());

function renderWatch(open: () => void) {
  const { result } = renderHook(() => useWatchHighlight(open), {
    // The hook asks its page whether it is focused, so it has to be rendered within a screen.
    wrapper: ({ children }) => (
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="HomeScreen">{() => children}</Stack.Screen>
          <Stack.Screen name="SelectedPlan" component={View} />
        </Stack.Navigator>
      </NavigationContainer>
    ),
  });
  // `result.current` is read at each press, so a second press uses the hook's latest render.
  // `more` comes last and can replace the content type.
  return (id: string, more = {}) =>
    act(() => result.current.watch({ id, contentType: 'movies', ...more }));
}

test('a highlight without offers only plays if the details of the film say that it is free', async () => {
  const open = jest.fn();
  const watch = renderWatch(open);
  // A film without offers makes `findOffers` request the details. When that request fails, the
  // hook shows a toast instead of opening anything.
  await platform.control({ fail: { path: 'movies/glass-mountain', with: 503 } });
  await watch('glass-mountain');
  expect(currentToast.get()?.text1).toMatch('Something went wrong');

  await watch('glass-mountain');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('SelectedPlan'));
  expect(open).not.toHaveBeenCalled();

  // `SelectedPlan` still covers the home page. Without going back, `isFocused` would be false and
  // `open` would not be called even for a free film.
  act(() => navigationRef.goBack());
  await watch('harbour-lights');
  expect(open).toHaveBeenCalledWith(expect.objectContaining({ id: 'harbour-lights' }));
});

test('a series for rent opens on its page, which knows whether the viewer has rented the next episode', async () => {
  const open = jest.fn();
  // Offers are present and the type isn't a film, so `findOffers` requests no details.
  const offers = [{ subscriptionType: 'TVOD', entitlement: ['RENT_lantern-rock'] }];
  await renderWatch(open)('lantern-rock', { contentType: 'series', offers });
  expect(open).toHaveBeenCalledWith(expect.objectContaining({ id: 'lantern-rock' }));
});

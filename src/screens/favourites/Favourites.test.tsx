/*
 * Runs the favourites page against a demo server and checks that its list arrives in two steps.
 * The server is started and a user signed in before the test, which then adds twelve films and
 * reads the page's texts.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderInApp } from '#/components/renderInApp';
import { envConfig } from '#/services/environment';
import { addContentToFavourite } from '#/services/favourites';
import { installInterceptors } from '#/services/interceptors';
import { fetchContentByRailIdV2 } from '#/services/pages';
import { keepSession } from '#/services/session';
import { socialLogin } from '#/services/signIn';
import { createDemoPlatform } from '../../../demo/server';
import { Favourites } from './Favourites';

const platform = createDemoPlatform();
const Stack = createNativeStackNavigator();

// The order matters: the address must be known before `socialLogin` sends its request.
beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  keepSession(await socialLogin({ socialLoginAccessToken: 'asha', socialLoginType: 'GOOGLE' }));
});

afterAll(() => platform.close());

test('favourites load ten at a time, without duplicates', async () => {
  const { items } = await fetchContentByRailIdV2({ railId: 'new-films', limit: 12 });
  // Each request is awaited before the next, so the films are added in a known order.
  for (const { id = '' } of items)
    await addContentToFavourite({ contentId: id, contentType: 'MOVIES' });
  // The page is expected to list the latest addition first, hence the reversal.
  const titles = items.map(({ title = '' }) => title).reverse();
  // `queryByText` throws if two texts match, so a film shown twice fails the test.
  const shown = () => titles.filter((title) => screen.queryByText(title));

  renderInApp(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Favourites" component={Favourites} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Equality also demands that the last two of the twelve titles are still absent.
  await waitFor(() => expect(shown()).toEqual(titles.slice(0, 10)));
  fireEvent.press(screen.getByText('More'));
  await waitFor(() => expect(screen.queryByText('More')).toBeNull());
  await waitFor(() => expect(shown()).toEqual(titles));
});

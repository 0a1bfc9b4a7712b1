/*
 * Runs the details page in a real navigator against a demo platform that answers over HTTP. Tests
 * steer that platform with `control`, for example to delay or refuse answers or to make a purchase
 * the app isn't told about, and then check the page or the current route. The order matters: the
 * first two tests need a signed-out viewer, and the `describe` block signs in for the rest.
 * Platform and store are shared, so delays and failures are ended with `calm` within the test that
 * caused them.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';
import { renderInApp } from '#/components/renderInApp';
import { getSharedUrl } from '#/components/titlePage';
import { readLink } from '#/navigation/links';
import { navigationRef } from '#/navigation/navigationRef';
import { leavePlayerResult, playerRoute } from '#/navigation/openPlayer';
import type { RouteParams } from '#/navigation/params';
import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import { keepSession } from '#/services/session';
import { socialLogin } from '#/services/signIn';
import { sendPosition } from '#/services/watching/calls';
import { keepPosition } from '#/services/watching/positions';
import { store } from '#/store';
import { selectSubscriber } from '#/store/selectors';
import { createDemoPlatform } from '../../../demo/server';
import { ContentPage } from './ContentPage';

const platform = createDemoPlatform();
/**
 * The player's route shows an empty view: the tests only need to see that it was opened, and with
 * which parameters.
 */
const Stack = createNativeStackNavigator<Pick<RouteParams, 'DetailsPage' | typeof playerRoute>>();

const { control } = platform;

beforeAll(async () => {
  // The address is known only once the platform listens, so this must happen before the first page
  // is opened.
  envConfig.baseUrl = await platform.listen();
});

afterAll(() => platform.close());

const open = (params: RouteParams['DetailsPage']) =>
  renderInApp(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="DetailsPage" component={ContentPage} initialParams={params} />
        <Stack.Screen name={playerRoute} component={View} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

test('after a change to another title, a late answer for the former one is ignored', async () => {
  await control({ delay: { path: 'dark-tides' } });
  open({ contentId: 'dark-tides', contentType: 'series' });
  // Changes the parameters of the same screen instead of opening another, so the page has to
  // discard the request it already started.
  act(() => navigationRef.setParams({ contentId: 'night-ferry', contentType: 'movies' }));
  await waitFor(() => expect(screen.getByText('Night Ferry')).toBeOnTheScreen());
  // `calm` ends the delay, and the half second gives the late answer time to arrive. Without this
  // wait the checks below could pass before it came in.
  await act(async () => {
    await control({ calm: true });
    await new Promise((resolve) => setTimeout(resolve, 500));
  });
  expect(screen.getByText('Night Ferry')).toBeOnTheScreen();
  expect(screen.queryByText(/Dark Tides|Season 1/)).toBeNull();
});

test('a signed-in viewer is only told that a film needs a pack once their packs are known', async () => {
  open({ contentId: 'night-ferry', contentType: 'movies' });
  expect(await screen.findByText('In a pack')).toBeOnTheScreen();
  act(() =>
    keepSession({ subscriber: { customerId: '7' }, tokenDetails: { accessToken: 'token' } }),
  );
  // Checked at once, without waiting: now that there is a session, the packs are still unknown,
  // and that mustn't be treated as having none.
  expect(screen.queryByText('In a pack')).toBeNull();
});

describe('for a signed-in viewer', () => {
  // Runs after the tests above, which is why they still work without interceptors and without this
  // session.
  beforeAll(async () => {
    installInterceptors();
    keepSession(await socialLogin({ socialLoginAccessToken: 'viewer', socialLoginType: 'GOOGLE' }));
  });

  // The purchase goes straight to the platform, as if made on another device. The e-mail address
  // is read at each call because it exists only after signing in.
  const buyElsewhere = (pack: string) =>
    control({ purchase: { pack, email: selectSubscriber(store.getState())?.email } });

  // The two positions are kept apart on purpose. The one for `harbour-lights` is only on the
  // platform, so its page first offers "Watch Now" and changes to "Resume" when a retry succeeds.
  // The episode's position is only on the device, so "Resume S1 E3" proves that the stored one is
  // used.
  test('while the watch history can’t be fetched, pages use the positions stored on the device, and retry', async () => {
    await sendPosition({ contentId: 'harbour-lights', watchDuration: 30 });
    await control({ fail: { path: 'continue-watch', times: 99, with: 503 } });
    const episode = { seriesId: 'dark-tides', seasonNumber: 1, episodeNumber: 3 };
    keepPosition({ contentId: 'dark-tides-s1-e3', watchDuration: 30, episode });
    open({ contentId: 'dark-tides', contentType: 'series' });
    expect(await screen.findByText('Resume S1 E3')).toBeOnTheScreen();

    act(() => navigationRef.setParams({ contentId: 'harbour-lights', contentType: 'movies' }));
    expect(await screen.findByText('Watch Now')).toBeOnTheScreen();
    await act(() => control({ calm: true }));
    expect(await screen.findByText('Resume', {}, { timeout: 20_000 })).toBeOnTheScreen();
  });

  // Columns: the case, the delay of the history in milliseconds, the position reached in S2 E3 and
  // the episode expected to play. Position 10 resumes that episode, while 19 counts as its end and
  // leads to S2 E4.
  test.each([
    ['while the page was open', 0, 10, 's2-e3'],
    ['and their history arrives late', 2500, 10, 's2-e3'],
    ['at the end of an episode', 0, 19, 's2-e4'],
  ])(
    'a series resumes where the viewer left it on another device %s',
    async (_, milliseconds, left, resumed) => {
      const watchElsewhere = (episode: string, watchDuration = 10) =>
        sendPosition({ contentId: `dark-tides-${episode}`, watchDuration });
      await watchElsewhere('s1-e1');
      await control({ delay: { path: 'recent/dark-tides', milliseconds } });
      open({ contentId: 'dark-tides', contentType: 'series' });
      // With the delay of 2500 the page knows no history yet and offers "Watch Now"; with 0 it
      // already shows the position in S1 E1.
      const button = await screen.findByText(milliseconds ? 'Watch Now' : 'Resume S1 E1');
      // Happens after the page has loaded, so the button's label is out of date when pressed. The
      // player must still get the newer episode.
      await act(() => watchElsewhere('s2-e3', left));
      fireEvent.press(button);
      await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(playerRoute), {
        timeout: 8000,
      });
      expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
        contentId: `dark-tides-${resumed}`,
      });
      await act(() => control({ calm: true }));
    },
  );

  test('after the player closed because the next episode needs a bigger pack, the page offers an upgrade', async () => {
    await buyElsewhere('mivo-live-month');
    const episode = { seasonId: 'house-of-indigo-s1', episodeId: 'house-of-indigo-s1-e2' };
    // Left before the page opens, so that the page finds the player's result when it starts.
    leavePlayerResult({ access: 'upgrade', ...episode });
    open({ contentId: 'house-of-indigo', contentType: 'series' });
    expect(await screen.findByText('Upgrade Package')).toBeOnTheScreen();
  });

  test('a series resumes in a rented season', async () => {
    await buyElsewhere('rent-lantern-rock-s1');
    await sendPosition({ contentId: 'lantern-rock-s1-e2', watchDuration: 10 });
    open({ contentId: 'lantern-rock', contentType: 'series' });
    expect(await screen.findByText('Resume S1 E2')).toBeOnTheScreen();
  });

  test('a film whose check takes long doesn’t play after the viewer has left its page', async () => {
    open({ contentId: 'night-ferry', contentType: 'movies' });
    const button = await screen.findByText('Watch Now');
    // Waits until the page knows that the viewer lacks the pack. Only then is the pack bought, so
    // the press needs a new check, which the delay holds back.
    await screen.findByText('In a pack');
    await buyElsewhere('mivo-plus-month');
    await control({ delay: { path: 'currentSubscription' } });
    fireEvent.press(button);
    const other = { contentId: 'harbour-lights', contentType: 'movies' };
    // Pushing keeps the film's page mounted below the new one, so its check can still finish and
    // would be able to open the player.
    act(() => navigationRef.dispatch(StackActions.push('DetailsPage', other)));
    await act(() => control({ calm: true }));
    // Gives the released check time to have an effect; the route must still be the other title's.
    await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
    expect(navigationRef.getCurrentRoute()?.params).toEqual(other);
  });
});

// The id contains a slash and a space, which would break the path if they weren't encoded. The
// title's "?", "/" and "#" mustn't cut the link short either, and the title itself isn't part of
// what is read back.
test.each(['', '/', '#top', '?from=mail'])(
  'a shared link with "%s" at its end still opens its title, whatever characters id and title contain',
  (end) => {
    const title = { contentId: 'a/b 1', contentType: 'movies', defaultTitle: 'What? 50/50 #1' };
    const link = readLink(getSharedUrl(title) + end);
    expect(link).toEqual({ contentId: 'a/b 1', contentType: 'movies' });
  },
);

/*
 * Runs the page with all episodes of a series in a real navigator against a local demo server,
 * without mocking the requests. The single test goes through switching seasons, searching and
 * sorting in sequence, and each step builds on the state left by the one before.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '#/components/renderInApp';
import type { RouteParams } from '#/navigation/params';
import { envConfig } from '#/services/environment';
import { createDemoPlatform } from '../../../demo/server';
import { SeriesEpisodes } from './SeriesEpisodes';

const platform = createDemoPlatform();
const Stack = createNativeStackNavigator<Pick<RouteParams, 'SeriesEpisodes'>>();

// The address is known only once the server listens, and it must be set before the page sends its
// first request.
beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
});

afterAll(() => platform.close());

/**
 * `getByRole` throws if no button or several buttons have this name, so each press also checks
 * that the button is there.
 */
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const episodes = () =>
  screen.queryAllByRole('button', { name: /^Episode / }).map((row) => row.props.accessibilityLabel);

test('search and sorting cover the whole season, and late answers for another season are ignored', async () => {
  // Holds back the answer for season 1, so that it can arrive after season 2 has been chosen.
  const delay = { path: 'season_episode/dark-tides-s1', milliseconds: 300 };
  await platform.control({ delay });
  renderInApp(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen
          name="SeriesEpisodes"
          component={SeriesEpisodes}
          initialParams={{ contentId: 'dark-tides' }}
        />
      </Stack.Navigator>
    </NavigationContainer>,
  );

  await screen.findByRole('button', { name: 'Season 2' });
  press('Season 2');
  await screen.findByRole('button', { name: 'Episode 8: Ebb' });
  // Longer than the delay of 300 ms, so a late answer has arrived by the time the eight episodes
  // of season 2 are checked.
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(episodes()).toHaveLength(8);
  expect(episodes()[0]).toBe('Episode 1: Landfall');
  expect(screen.getAllByHintText('48min')).toHaveLength(8);

  press('Search Episodes');
  fireEvent.changeText(screen.getByLabelText('Search Episodes'), 'Ebb');
  expect(episodes()).toEqual(['Episode 8: Ebb']);

  press('Season 1');
  // The season's second page of episodes is still loading.
  await screen.findByText('Total Episodes: 12');
  // Changing the season has emptied the search, so sorting applies to all twelve episodes. Episode
  // 12 comes first only when the second page has been fetched too.
  press('Sort');
  await screen.findByRole('button', { name: 'Episode 12: Spring Flood' });
  expect(episodes()[0]).toBe('Episode 12: Spring Flood');
  press('Search Episodes');
  fireEvent.changeText(screen.getByLabelText('Search Episodes'), '1');
  expect(episodes().map((name) => name.split(':')[0])).toEqual([
    'Episode 12',
    'Episode 11',
    'Episode 10',
    'Episode 1',
  ]);
  // Otherwise the FlatList's timer re-renders it after the test has ended.
  screen.unmount();
});

/*
 * Lets the first request of a grid fail, leaves the page and returns, which has to fetch the items
 * again. Until that succeeds, the grid has just the item that `openSeeAll` stored, so this call
 * comes before the render.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { envConfig } from '#/services/environment';
import { createDemoPlatform } from '../../../demo/server';
import { openSeeAll } from './openSeeAll';
import { useRailItems } from './useRailItems';

jest.mock('#/navigation/navigationRef');

const platform = createDemoPlatform();
const navigation = createNavigationContainerRef<{ Rail: undefined; Other: undefined }>();
const Stack = createNativeStackNavigator<{ Rail: undefined; Other: undefined }>();

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
});
afterAll(() => platform.close());

/**
 * Declared outside the component, because the focus callback in `useRailItems` depends on the
 * identity of `rail`.
 */
const rail = { id: 'true-stories' };
const Rail = () => <Text>{useRailItems(rail).items.length}</Text>;

test('a rail that could only be shown in part is complete when the viewer comes back', async () => {
  platform.state.control.failures = [{ path: rail.id, times: 1, with: 500 }];
  openSeeAll(rail, [{ id: 'night-ferry' }]);
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Rail" component={Rail} />
        <Stack.Screen name="Other" component={View} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Once the failure is used up, the request after the return can succeed.
  await waitFor(() => expect(platform.state.control.failures).toEqual([]));
  act(() => navigation.navigate('Other'));
  act(() => navigation.goBack());
  // The count was 1 for `night-ferry` alone.
  await waitFor(() => expect(screen.queryByText('1')).toBeNull());
});

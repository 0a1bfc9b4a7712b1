/*
 * Renders a page that throws inside a real stack navigator and checks what `pageLayout` puts in
 * its place. The first retry fails again and must bring back the message and the back arrow, the
 * second one succeeds and must show the page.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderInApp } from '../renderInApp';
import { pageLayout } from './pageLayout';

const Stack = createNativeStackNavigator();
let isBroken = true;

function Film() {
  if (isBroken) throw new Error('an odd answer');
  return <Text>Salt</Text>;
}

test('a page that fails to render offers a retry and a way back', () => {
  // React reports errors that a boundary catches through `console.error`, which would clutter the
  // test's output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  renderInApp(
    <NavigationContainer initialState={{ index: 1, routes: [{ name: 'Home' }, { name: 'Film' }] }}>
      <Stack.Navigator screenLayout={pageLayout} screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Home">{() => <Text>New Films</Text>}</Stack.Screen>
        <Stack.Screen name="Film" component={Film} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The page is still broken here, so this press proves that a failed retry can be repeated.
  fireEvent.press(screen.getByText('Try Again'));
  expect(screen.getByText(/^Something went wrong/)).toBeOnTheScreen();
  expect(screen.getByLabelText('Back')).toBeOnTheScreen();

  isBroken = false;
  fireEvent.press(screen.getByText('Try Again'));
  expect(screen.getByText('Salt')).toBeOnTheScreen();
});

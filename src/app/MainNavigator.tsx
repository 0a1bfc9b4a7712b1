import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { COLORS, colors, lazyPage } from '#/components';
import { IntroVideo } from '#/flows/start/IntroVideo';
import { followBrowserButtons } from '#/navigation/browserButtons';
import { navigationRef } from '#/navigation/navigationRef';
import platformFlags from '#/platform/flags';
import { rememberPageFocus } from '#/platform/pageFocus';
import { StartLogo } from '#/platform/startLogo';
import { turnDevice } from '#/platform/turnDevice';
import { MobileStackNavigator } from './MobileStackNavigator';

const TvStackNavigator = lazyPage(
  async () => (await import('#/television/television')).TvStackNavigator,
  { loader: <StartLogo /> },
);

const theme = {
  ...DarkTheme,
  colors: { ...DarkTheme.colors, background: colors.background, card: COLORS.COLOR_000000 },
};

/** If enabled, the browser's back button could reopen pages that `ResetStack` has closed. */
const linking = { prefixes: [], enabled: false };

/** If enabled, the browser's title would be the name of the current route. */
const documentTitle = { enabled: false };

/** Rotates the frame of a phone in which `npm start` shows the app. Real phones follow the `orientation` option. */
const followOrientation = () =>
  navigationRef.addListener('options', ({ data }) => {
    const { orientation }: NativeStackNavigationOptions = data.options;
    turnDevice(orientation === 'landscape');
  });

/** Restores the keyboard's focus when the viewer returns to a page. Televisions have their own focus management. */
const followKeyboard = () =>
  platformFlags.isTV
    ? undefined
    : navigationRef.addListener(
        'state',
        rememberPageFocus(() => navigationRef.getCurrentRoute()?.key),
      );

export function MainNavigator() {
  useEffect(followOrientation, []);
  useEffect(followKeyboard, []);
  useEffect(followBrowserButtons, []);
  return (
    <NavigationContainer
      ref={navigationRef}
      linking={linking}
      theme={theme}
      documentTitle={documentTitle}
    >
      {platformFlags.isTV ? <TvStackNavigator /> : <MobileStackNavigator />}
      <IntroVideo />
    </NavigationContainer>
  );
}

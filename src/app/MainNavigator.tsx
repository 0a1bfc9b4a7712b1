import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { COLORS, colors, lazyPage } from '#/components';
import { IntroVideo } from '#/flows/start/IntroVideo';
import { followBrowserButtons } from '#/navigation/browserButtons';
import { navigationRef } from '#/navigation/navigationRef';
import platformFlags from '#/platform/flags';
import { rememberPageFocus } from '#/platform/pageFocus';
import { turnDevice } from '#/platform/turnDevice';
import { MobileStackNavigator } from './MobileStackNavigator';

const TvStackNavigator = lazyPage(
  async () => (await import('#/television/television')).TvStackNavigator,
);

const theme = {
  ...DarkTheme,
  colors: { ...DarkTheme.colors, background: colors.background, card: COLORS.COLOR_000000 },
};

/** The navigator's own way with a browser's history brings back pages that a reset has closed. */
const linking = { prefixes: [], enabled: false };

/** The pages' route names mean nothing to people. */
const documentTitle = { enabled: false };

/** The page in front says how it wants to be held. */
const followOrientation = () =>
  navigationRef.addListener('options', ({ data }) => {
    const { orientation }: NativeStackNavigationOptions = data.options;
    turnDevice(orientation === 'landscape');
  });

/** Televisions look after the focus themselves. */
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

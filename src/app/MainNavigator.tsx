import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { COLORS } from '#/components';
import { linking } from '#/navigation/linking';
import { navigationRef } from '#/navigation/navigationRef';
import { MobileStackNavigator } from './MobileStackNavigator';

const theme = {
  ...DarkTheme,
  colors: { ...DarkTheme.colors, background: COLORS.COLOR_000000, card: COLORS.COLOR_000000 },
};

/** Names the browser's tab; the pages' own route names mean nothing to people. */
const documentTitle = { formatter: () => 'Mivo' };

export function MainNavigator() {
  return (
    <NavigationContainer
      ref={navigationRef}
      linking={linking}
      theme={theme}
      documentTitle={documentTitle}
    >
      <MobileStackNavigator />
    </NavigationContainer>
  );
}

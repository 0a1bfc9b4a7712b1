import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { pageLayout } from '#/components';
import { navigationRef } from '#/navigation/navigationRef';
import { commonOptions } from '#/navigation/pageOptions';
import { type RouteName, routeNames } from '#/navigation/routes';
import { useBack } from '#/platform/focus';
import { MenuFrame } from './MenuFrame';
import { pages } from './pages';
import { MivoLogin } from './start/MivoLogin';
import { Splash } from './start/Splash';

const MainStack = createNativeStackNavigator<ParamListBase>();
const OuterStack = createNativeStackNavigator<ParamListBase>();

/** `ResetStack` can only open the pages of this nested stack. */
const MainPages = () => (
  <MainStack.Navigator screenOptions={commonOptions} screenLayout={pageLayout}>
    <MainStack.Screen name={routeNames.SPLASH} component={Splash} />
    <MainStack.Screen name={routeNames.MIVOLOGIN} component={MivoLogin} />
    <MainStack.Screen name={routeNames.HOME_SCREEN} component={MenuFrame} />
  </MainStack.Navigator>
);

/**
 * Goes back if the open page doesn't handle the back key. The handler that was mounted last runs first, so this
 * component has to be mounted before the pages.
 */
function BackToPage() {
  useBack(() => {
    const canGoBack = navigationRef.canGoBack();
    if (canGoBack) navigationRef.goBack();
    return canGoBack;
  });
  return null;
}

export const TvStackNavigator = () => (
  <>
    <BackToPage />
    <OuterStack.Navigator screenOptions={commonOptions} screenLayout={pageLayout}>
      <OuterStack.Screen name={routeNames.MAIN_NATIVE_STACK} component={MainPages} />
      {(Object.keys(pages) as RouteName[]).map((name) => (
        <OuterStack.Screen key={name} name={name} component={pages[name] as never} />
      ))}
    </OuterStack.Navigator>
  </>
);

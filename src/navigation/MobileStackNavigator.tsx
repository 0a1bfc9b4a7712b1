/*
 * Sets up the app's pages as two nested native stacks. The outer stack's first screen is the main
 * stack, which holds the pages of `mainPages`. Both use `pageLayout`, whose Suspense boundary
 * shows a loader while the code of a lazy page is fetched.
 */
import type { ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import platformFlags from '#/platform/flags';
import { Splash } from '#/screens/splash/Splash';
import { HomeTabs } from './HomeTabs';
import { lazyPage, pageLayout } from './lazyPage';
import { type RouteName, routeNames } from './routes';

/**
 * The fields are spread onto a `Screen` as its props, so their names have to match those of React
 * Navigation.
 */
type Page = {
  name: RouteName;
  component: ComponentType;
  options?: NativeStackNavigationOptions;
};

/**
 * Tablets may turn the page, phones stay upright.
 */
const portraitOnPhones: NativeStackNavigationOptions = {
  orientation: platformFlags.isTab ? 'default' : 'portrait',
};

/**
 * The first entry is the page the stack starts with, as no initial route is named. `Splash` and
 * `HomeTabs` are imported directly and need no loader. `lazyPage` has to be called here rather
 * than during a render, where each call would create a new component and remount the page.
 */
const mainPages: Page[] = [
  { name: routeNames.SPLASH, component: Splash, options: portraitOnPhones },
  { name: routeNames.HOME_SCREEN, component: HomeTabs, options: portraitOnPhones },
  {
    name: routeNames.GETTING_STARTED,
    component: lazyPage(
      async () => (await import('#/screens/gettingStarted/GettingStarted')).GettingStarted,
    ),
    options: portraitOnPhones,
  },
  {
    name: routeNames.MYPROFILES,
    component: lazyPage(async () => (await import('#/screens/profiles/MyProfiles')).MyProfiles),
    options: { ...portraitOnPhones, gestureEnabled: false, animation: 'slide_from_bottom' },
  },
  {
    name: routeNames.PIN_VALIDATION,
    component: lazyPage(
      async () => (await import('#/screens/profiles/PinValidation')).PinValidation,
    ),
    options: portraitOnPhones,
  },
  {
    name: routeNames.SET_PIN,
    component: lazyPage(async () => (await import('#/screens/profiles/SetPin')).SetPin),
    options: portraitOnPhones,
  },
  {
    name: routeNames.ADD_EDIT_PROFILE,
    component: lazyPage(
      async () => (await import('#/screens/profiles/AddEditProfile')).AddEditProfile,
    ),
    options: portraitOnPhones,
  },
];

/** Pages that lie above the main stack, so that "back" from them finds it as it was. */
const outerPages: Page[] = [];

const MainStack = createNativeStackNavigator<ParamListBase>();
const OuterStack = createNativeStackNavigator<ParamListBase>();

function NativeStackScreens() {
  return (
    <MainStack.Navigator screenLayout={pageLayout} screenOptions={{ headerShown: false }}>
      {mainPages.map((page) => (
        <MainStack.Screen key={page.name} {...page} />
      ))}
    </MainStack.Navigator>
  );
}

/**
 * `ResetStack` builds its state for this nesting: one outer route named `MAIN_NATIVE_STACK` with
 * the page inside. `mainStackKey` also expects the main stack as the first outer route, so a
 * change here has to be made there too.
 */
export function MobileStackNavigator() {
  return (
    <OuterStack.Navigator screenLayout={pageLayout} screenOptions={{ headerShown: false }}>
      <OuterStack.Screen name={routeNames.MAIN_NATIVE_STACK} component={NativeStackScreens} />
      {outerPages.map((page) => (
        <OuterStack.Screen key={page.name} {...page} />
      ))}
    </OuterStack.Navigator>
  );
}

/*
 * Defines the pages of the app outside televisions and registers them in two nested stacks. The
 * tables `publicPages` and `accountPages` say which stack a page belongs to and how its code is
 * loaded. `useScreens` picks the pages for one stack, depending on whether the viewer is signed
 * in, and adds their options. The outer stack has the whole main stack as its first screen, so an
 * outer page covers the home page without unmounting it. To add a page, put an entry in one of the
 * tables under its route name.
 */
import type { ParamListBase } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { lazyPage, pageLayout } from '#/components';
import { playerRoute, providePlayer } from '#/navigation/openPlayer';
import { commonOptions, fullScreenOptions } from '#/navigation/pageOptions';
import { type RouteName, routeNames } from '#/navigation/routes';
import { SideDoor } from '#/navigation/sideDoors';
import platformFlags from '#/platform/flags';
import { SportScreen } from '#/screens/home/SportScreen';
import { Splash } from '#/screens/splash/Splash';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { HomeTabs } from './HomeTabs';

/** "main" contains the home page. "outer" opens above it, while the main stack stays mounted and keeps its state. */
type Stack = 'main' | 'outer';

/**
 * A page with two `stacks` is registered once in each navigator, under the same name and with the
 * same component. The two registrations keep separate routes and state.
 */
interface Page {
  stacks: Stack[];
  component: ComponentType;
}

/** Describes a page whose code is fetched when it first opens. `name` is its export in the file that `load` imports. */
const lazyIn =
  (...stacks: Stack[]) =>
  <Name extends string>(
    load: () => Promise<Record<Name, ComponentType>>,
    name: Name,
    look?: { isBlack: boolean },
  ): Page => ({ stacks, component: lazyPage(async () => (await load())[name], look) });

/**
 * Pages of this kind exist only beside the home page. A navigation from here to an outer page
 * still works, because React Navigation hands an action that a stack can't handle to its parent.
 */
const main = lazyIn('main');
const outer = lazyIn('outer');
/** For pages that open in the stack of whichever page leads to them. A press does nothing if they aren't in that stack. */
const both = lazyIn('main', 'outer');

/**
 * Passed on to `lazyPage` as its options. Pages without it use the defaults there.
 */
const black = { isBlack: true };

/**
 * Each loader is a function, so the import starts when a page needs it and not when this module
 * loads. Pages that share a loader share one module: after `NewSubscription` has opened,
 * `SelectedPlan` finds its code already loaded.
 */
const gettingStarted = () => import('#/screens/gettingStarted/GettingStarted');
const signIn = () => import('#/screens/signIn/SignInComponent');
const preferences = () => import('#/screens/preferences/pages');
const subscription = () => import('#/screens/subscription/pages');
const details = () => import('#/screens/details/detailPages');
const player = () => import('#/player/players');
// Hands over the loader, not the loaded players, so that `openPlayer` doesn't have to import them
// itself. The route `playerRoute` below uses the same loader, and thus the same module.
providePlayer(player);

/**
 * The keys must be known route names, so a misspelt one fails to compile. `Partial` allows names
 * to be missing, which means that the compiler doesn't notice a route without a page.
 */
type Pages = Partial<Record<RouteName, Page>>;

/**
 * These pages are registered whether or not the viewer is signed in. The order matters for
 * `Splash`: the main stack sets no `initialRouteName`, so React Navigation opens its first screen,
 * and `Object.entries` keeps the order of this table.
 */
const publicPages: Pages = {
  Splash: { stacks: ['main'], component: Splash },
  GettingStarted: main(gettingStarted, 'GettingStarted', black),
  HomeScreen: { stacks: ['main'], component: HomeTabs },
  SignInComponent: main(signIn, 'SignInComponent'),
  SignInFromDetail: outer(signIn, 'SignInComponent'),
  MyProfiles: main(() => import('#/screens/profiles/MyProfiles'), 'MyProfiles'),
  SideDoor: { stacks: ['main'], component: SideDoor },

  sports: { stacks: ['main', 'outer'], component: SportScreen },
  moreItemsSection: both(() => import('#/screens/seeAll/ViewAll'), 'ViewAll'),
  Favourites: both(() => import('#/screens/favourites/Favourites'), 'Favourites'),
  SearchPage: both(() => import('#/screens/search/SearchPageView'), 'SearchPageView'),
  DetailsPage: outer(details, 'ContentPage', black),
  SeriesEpisodes: outer(details, 'SeriesEpisodes', black),
  LiveDetails: outer(() => import('#/screens/live/LiveContentPage'), 'LiveContentPage', black),
  ProgramGuideFromLive: outer(() => import('#/screens/guide/TVGuideScreen'), 'TVGuideScreen'),
  [playerRoute]: outer(player, 'VodPlayerScreen', black),

  LanguageSettings: both(preferences, 'LanguageSettings'),
  AppLanguage: both(preferences, 'SingleChoicePage'),
  ManageDevices: both(() => import('#/screens/account/ManageDevices'), 'ManageDevices'),
  CMSHome: both(() => import('#/screens/help/CMSHome'), 'CMSHome'),
  ContactUs: both(() => import('#/screens/help/ContactUsScreen'), 'ContactUsScreen'),
  Browser: both(() => import('#/screens/help/Browser'), 'Browser'),
};

/** These pages are removed when the session ends, so that "back" can't lead to the former viewer's data. */
const accountPages: Pages = {
  PinValidation: both(() => import('#/screens/profiles/PinValidation'), 'PinValidation'),
  SetPin: both(() => import('#/screens/profiles/SetPin'), 'SetPin'),
  AddEditProfile: both(() => import('#/screens/profiles/AddEditProfile'), 'AddEditProfile'),
  AudioLanguage: both(preferences, 'SingleChoicePage'),
  SubtitleLanguage: both(preferences, 'SingleChoicePage'),
  VideoQuality: both(preferences, 'SingleChoicePage'),
  Genres: both(preferences, 'MultiChoicePage'),
  LanguageSetting: both(preferences, 'MultiChoicePage'),
  PairWithTv: both(() => import('#/screens/help/PairWithTv'), 'PairWithTv'),
  AccountDetail: both(() => import('#/screens/account/AccountDetails'), 'AccountDetails'),
  UpdateAccount: both(() => import('#/screens/account/UpdateAccount'), 'UpdateAccount'),
  NewSubscription: both(subscription, 'NewSubscription'),
  SelectedPlan: both(subscription, 'SelectedPlan'),
  PaymentStatus: both(subscription, 'PaymentStatus'),
  ManageSubscription: both(subscription, 'ManageSubscription'),
  ManageProfile: both(subscription, 'ManageProfiles'),
  TransactionHistory: both(subscription, 'TransactionHistory'),
};

/**
 * The name matches the option, so the entries below can use the shorthand `{ animation }`. `const`
 * keeps the literal type, which the option requires. A `let` would widen it to string.
 */
const animation = 'slide_from_bottom';

/**
 * Options that differ from `commonOptions`, looked up by route name. They therefore apply in both
 * stacks if a page is in both. A page without an entry gets undefined and keeps just the common
 * options. For the player, `animation` has to follow the spread, so that it wins over any value in
 * `fullScreenOptions`.
 */
const options: Partial<Record<RouteName, NativeStackNavigationOptions>> = {
  SignInComponent: { orientation: 'portrait', animation },
  MyProfiles: { gestureEnabled: false, animation },
  SeriesEpisodes: platformFlags.isIOS ? { animation } : undefined,
  [playerRoute]: { ...fullScreenOptions, animation: 'none' },
  NewSubscription: { animation },
  // A swipe back would lead to the page where the viewer could pay once more.
  PaymentStatus: { gestureEnabled: false },
};

/**
 * Returns the props of the screens for one stack. For example, `AccountDetail` appears in neither
 * list while signed out and in both after signing in, whereas `DetailsPage` is in the outer list
 * either way and never in the main one.
 */
function useScreens(stack: Stack) {
  // Subscribes the calling navigator to the sign-in state, so both stacks change their screens by
  // themselves when it changes. React Navigation then also drops open routes whose screen is gone.
  const isSignedIn = useAppSelector(selectIsSignedIn);
  // Spreading `false` adds nothing, so a signed-out viewer gets the public pages alone. The
  // account pages come last and would replace a public page of the same name.
  const pages = Object.entries({ ...publicPages, ...(isSignedIn && accountPages) });
  // `Object.entries` widens the keys to string, hence the cast. It holds because both tables are
  // typed by `RouteName`.
  return pages
    .filter(([, { stacks }]) => stacks.includes(stack))
    .map(([name, { component }]) => ({ name, component, options: options[name as RouteName] }));
}

/**
 * Both navigators are created once, outside the components. Creating them during a render would
 * produce new component types each time, and React would remount the stack and lose its open
 * pages.
 */
const MainStack = createNativeStackNavigator<ParamListBase>();
const OuterStack = createNativeStackNavigator<ParamListBase>();

/**
 * Serves as a single screen of the outer stack. It is a named component at module level because
 * its identity has to stay the same: an inline function would remount the main stack with each
 * render of the outer one.
 */
function NativeStackScreens() {
  return (
    <MainStack.Navigator screenOptions={commonOptions} screenLayout={pageLayout}>
      {useScreens('main').map((screen) => (
        <MainStack.Screen key={screen.name} {...screen} />
      ))}
    </MainStack.Navigator>
  );
}

/**
 * The screen with the main stack has to stay ahead of the mapped ones. The outer stack names no
 * initial route either, so its first screen is the one that opens at the start and lies beneath
 * all outer pages.
 */
export function MobileStackNavigator() {
  const screens = useScreens('outer');
  return (
    // On Android the app is drawn behind the system bars, so the system doesn't resize it for the keyboard. On iPhones
    // each page makes room for the keyboard itself.
    <KeyboardAvoidingView behavior="padding" enabled={platformFlags.isAndroid} style={styles.fill}>
      <OuterStack.Navigator screenOptions={commonOptions} screenLayout={pageLayout}>
        <OuterStack.Screen name={routeNames.MAIN_NATIVE_STACK} component={NativeStackScreens} />
        {screens.map((screen) => (
          <OuterStack.Screen key={screen.name} {...screen} />
        ))}
      </OuterStack.Navigator>
    </KeyboardAvoidingView>
  );
}

/**
 * Without `flex: 1` the view would be only as high as its content, and the navigator inside would
 * have no height to fill. The constant may stand below the component, because it is read only
 * during a render, after the module has run.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } });

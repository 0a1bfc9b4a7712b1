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

type Page = {
  name: RouteName;
  component: ComponentType;
  options?: NativeStackNavigationOptions;
};

const SingleChoicePage = lazyPage(
  async () => (await import('#/screens/preferences/SingleChoicePage')).SingleChoicePage,
);
const MultiChoicePage = lazyPage(
  async () => (await import('#/screens/preferences/MultiChoicePage')).MultiChoicePage,
);

const SignInComponent = lazyPage(
  async () => (await import('#/screens/signIn/SignInComponent')).SignInComponent,
);

/**
 * Pages that the sign-in page opens. They are in `MainStack` and in `OuterStack`, because the sign-in page is in both.
 */
const pagesFromSignIn: Page[] = [
  {
    name: routeNames.CMSHome,
    component: lazyPage(async () => (await import('#/screens/help/CMSHome')).CMSHome),
  },
  {
    name: routeNames.MANAGE_DEVICES,
    component: lazyPage(
      async () => (await import('#/screens/account/ManageDevices')).ManageDevices,
    ),
  },
];

/** In both `MainStack` and `OuterStack`, so that they open in the stack of the page that leads to them. */
const purchasePages: Page[] = [
  {
    name: routeNames.NEW_SUBSCRIPTION,
    component: lazyPage(async () => (await import('#/screens/subscription/pages')).NewSubscription),
    options: { animation: 'slide_from_bottom' },
  },
  {
    name: routeNames.SELECTED_PLAN,
    component: lazyPage(async () => (await import('#/screens/subscription/pages')).SelectedPlan),
  },
  {
    name: routeNames.PAYMENT_STATUS,
    component: lazyPage(async () => (await import('#/screens/subscription/pages')).PaymentStatus),
    // A swipe back would lead to the page where the viewer could pay once more.
    options: { gestureEnabled: false },
  },
];

const mainPages: Page[] = [
  { name: routeNames.SPLASH, component: Splash },
  { name: routeNames.HOME_SCREEN, component: HomeTabs },
  {
    name: routeNames.GETTING_STARTED,
    component: lazyPage(
      async () => (await import('#/screens/gettingStarted/GettingStarted')).GettingStarted,
      { isBlack: true },
    ),
  },
  { name: routeNames.SPORT_SCREEN, component: SportScreen },
  {
    name: routeNames.MORE_ITEMS_SECTION,
    component: lazyPage(async () => (await import('#/screens/seeAll/ViewAll')).ViewAll),
  },
  {
    name: routeNames.FAVOURITES,
    component: lazyPage(async () => (await import('#/screens/favourites/Favourites')).Favourites),
  },
  {
    name: routeNames.SEARCH_PAGE,
    component: lazyPage(
      async () => (await import('#/screens/search/SearchPageView')).SearchPageView,
    ),
  },
  {
    name: routeNames.SIGN_IN_COMPONENT,
    component: SignInComponent,
    options: { orientation: 'portrait', animation: 'slide_from_bottom' },
  },
  {
    name: routeNames.MYPROFILES,
    component: lazyPage(async () => (await import('#/screens/profiles/MyProfiles')).MyProfiles),
    options: { gestureEnabled: false, animation: 'slide_from_bottom' },
  },
  {
    name: routeNames.LanguageSettings,
    component: lazyPage(
      async () => (await import('#/screens/preferences/LanguageSettings')).LanguageSettings,
    ),
  },
  { name: routeNames.APP_LANGUAGE, component: SingleChoicePage },
  {
    name: routeNames.CONTACT_US,
    component: lazyPage(
      async () => (await import('#/screens/help/ContactUsScreen')).ContactUsScreen,
    ),
  },
  {
    name: routeNames.BROWSER,
    component: lazyPage(async () => (await import('#/screens/help/Browser')).Browser),
  },
  { name: routeNames.SIDE_DOOR, component: SideDoor },
  ...pagesFromSignIn,
];

/** These pages are removed when the session ends, so that "back" can't lead to the former viewer's data. */
const accountPages: Page[] = [
  {
    name: routeNames.PIN_VALIDATION,
    component: lazyPage(
      async () => (await import('#/screens/profiles/PinValidation')).PinValidation,
    ),
  },
  {
    name: routeNames.SET_PIN,
    component: lazyPage(async () => (await import('#/screens/profiles/SetPin')).SetPin),
  },
  {
    name: routeNames.ADD_EDIT_PROFILE,
    component: lazyPage(
      async () => (await import('#/screens/profiles/AddEditProfile')).AddEditProfile,
    ),
  },
  { name: routeNames.AUDIO_LANGUAGE, component: SingleChoicePage },
  { name: routeNames.SUBTITLE_LANGUAGE, component: SingleChoicePage },
  { name: routeNames.VIDEO_QUALITY, component: SingleChoicePage },
  { name: routeNames.GENERS, component: MultiChoicePage },
  { name: routeNames.LANGUAGE_SETTING, component: MultiChoicePage },
  {
    name: routeNames.PAIR_WITH_TV,
    component: lazyPage(async () => (await import('#/screens/help/PairWithTv')).PairWithTv),
  },
  {
    name: routeNames.ACCOUNT_DETAIL,
    component: lazyPage(
      async () => (await import('#/screens/account/AccountDetails')).AccountDetails,
    ),
  },
  {
    name: routeNames.UPDATE_ACCOUNT,
    component: lazyPage(
      async () => (await import('#/screens/account/UpdateAccount')).UpdateAccount,
    ),
  },
  {
    name: routeNames.MANAGE_SUBSCRIPTION,
    component: lazyPage(
      async () => (await import('#/screens/subscription/pages')).ManageSubscription,
    ),
  },
  {
    name: routeNames.MANAGE_PROFILE,
    component: lazyPage(async () => (await import('#/screens/subscription/pages')).ManageProfiles),
  },
  {
    name: routeNames.TRANSACTION_HISTORY,
    component: lazyPage(
      async () => (await import('#/screens/subscription/pages')).TransactionHistory,
    ),
  },
  ...purchasePages,
];

const fetchPlayer = async () => (await import('#/player/players')).VodPlayerScreen;
providePlayer(fetchPlayer);

/** Pages that open above the main stack. The main stack stays mounted and keeps its state. */
const outerPages: Page[] = [
  {
    name: routeNames.DETAILS_PAGE,
    component: lazyPage(async () => (await import('#/screens/details/detailPages')).ContentPage, {
      isBlack: true,
    }),
  },
  {
    name: routeNames.SERIES_EPISODES,
    component: lazyPage(
      async () => (await import('#/screens/details/detailPages')).SeriesEpisodes,
      { isBlack: true },
    ),
    options: platformFlags.isIOS ? { animation: 'slide_from_bottom' } : undefined,
  },
  {
    name: routeNames.LIVE_DETAILS,
    component: lazyPage(
      async () => (await import('#/screens/live/LiveContentPage')).LiveContentPage,
      { isBlack: true },
    ),
  },
  {
    name: routeNames.PROGRAM_GUIDE_FROM_LIVE,
    component: lazyPage(async () => (await import('#/screens/guide/TVGuideScreen')).TVGuideScreen),
  },
  {
    name: playerRoute,
    component: lazyPage(fetchPlayer, { isBlack: true }),
    options: { ...fullScreenOptions, animation: 'none' },
  },
  {
    name: routeNames.SIGN_IN_FROM_DETAIL,
    component: SignInComponent,
  },
  ...pagesFromSignIn,
];

const MainStack = createNativeStackNavigator<ParamListBase>();
const OuterStack = createNativeStackNavigator<ParamListBase>();

function NativeStackScreens() {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const pages = isSignedIn ? [...mainPages, ...accountPages] : mainPages;
  return (
    <MainStack.Navigator screenOptions={commonOptions} screenLayout={pageLayout}>
      {pages.map((page) => (
        <MainStack.Screen key={page.name} {...page} />
      ))}
    </MainStack.Navigator>
  );
}

export function MobileStackNavigator() {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const pages = isSignedIn ? [...outerPages, ...purchasePages] : outerPages;
  return (
    // On Android the app is drawn behind the system bars, so the system doesn't resize it for the keyboard. On iPhones
    // each page makes room for the keyboard itself.
    <KeyboardAvoidingView behavior="padding" enabled={platformFlags.isAndroid} style={styles.fill}>
      <OuterStack.Navigator screenOptions={commonOptions} screenLayout={pageLayout}>
        <OuterStack.Screen name={routeNames.MAIN_NATIVE_STACK} component={NativeStackScreens} />
        {pages.map((page) => (
          <OuterStack.Screen key={page.name} {...page} />
        ))}
      </OuterStack.Navigator>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

import { navigationRef, openPage } from '#/navigation/navigationRef';
import type { RouteParams, SubscriptionEntryParams } from '#/navigation/params';
import { type RouteName, routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { setIntention } from '#/store/miscellaneous';
import type { Intention } from '#/store/types';

/** `Intention` belongs to the store, which can't import the types of route parameters. This type adds them. */
export interface GuestIntention<Name extends RouteName = RouteName> extends Intention {
  page?: { name: Name; params?: RouteParams[Name] };
  plans?: { entry: SubscriptionEntryParams; query?: Record<string, string> };
}

const signInPages: (string | undefined)[] = [
  routeNames.SIGN_IN_COMPONENT,
  routeNames.SIGN_IN_FROM_DETAIL,
];

/** If a tab has the focus, returns the home page with that tab. */
function currentPage() {
  const { name = '', params } = navigationRef.getCurrentRoute() ?? {};
  const isPage = Object.values<string>(routeNames).includes(name);
  return isPage ? { name, params } : { name: routeNames.HOME_SCREEN, params: { screen: name } };
}

/** The selected tab of the home page, which is below all other pages. */
function currentTab() {
  const home = navigationRef.getRootState()?.routes[0]?.state?.routes[0];
  // On phones the tabs are a nested navigator, on televisions a parameter.
  const tab = home?.state?.routes[home.state.index ?? 0]?.name;
  return tab ?? (home?.params as RouteParams['HomeScreen'])?.screen;
}

/**
 * Lets a guest sign in. After that, `followIntention` opens the `page` of the intention, or the current page if there
 * is none. `fromScreen` is the current page's name for analytics.
 */
export function signInFor<Name extends RouteName>(
  intention: GuestIntention<Name>,
  fromScreen?: string,
) {
  // A double tap must not open the page twice.
  if (signInPages.includes(navigationRef.getCurrentRoute()?.name)) return;
  store.dispatch(setIntention({ page: currentPage(), tab: currentTab(), ...intention }));
  const isInMainStack =
    navigationRef.getRootState()?.routes.at(-1)?.name === routeNames.MAIN_NATIVE_STACK;
  openPage(isInMainStack ? routeNames.SIGN_IN_COMPONENT : routeNames.SIGN_IN_FROM_DETAIL, {
    fromScreen,
  });
}

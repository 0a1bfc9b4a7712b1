import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import type { RouteParams } from './params';
import { type RouteName, routeNames } from './routes';

/** For navigation by code that isn't part of a page, for example when a link opens the app. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/**
 * Does nothing if the same page is already open with the same parameters, for example after an accidental double tap.
 */
export function openPage<Name extends RouteName>(name: Name, params?: RouteParams[Name]) {
  if (!navigationRef.isReady()) return;
  const current = navigationRef.getCurrentRoute();
  const isOpen =
    current?.name === name && JSON.stringify(current.params) === JSON.stringify(params);
  if (!isOpen) navigationRef.dispatch(StackActions.push(name, params));
}

/** Replaces all open pages by one, so that there is no page to go back to. */
export function ResetStack<Name extends RouteName>(name: Name, params?: RouteParams[Name]) {
  if (!navigationRef.isReady()) return;
  const mainStack = {
    name: routeNames.MAIN_NATIVE_STACK,
    state: { index: 0, routes: [{ name, params }] },
  };
  navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [mainStack] }));
}

/**
 * Replaces all open pages by the home page and opens another page above it. "Back" then leads to the tab `tab` of the
 * home page.
 */
export function openAboveHome<Name extends RouteName>(
  name: Name,
  params?: RouteParams[Name],
  tab?: string,
) {
  if (name === routeNames.HOME_SCREEN) return ResetStack(name, params);
  ResetStack(routeNames.HOME_SCREEN, tab ? { screen: tab } : undefined);
  // `setTimeout` gives the browser's history time to get an entry for the home page, too.
  setTimeout(() => openPage(name, params));
}

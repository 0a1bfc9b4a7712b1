import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  type PartialRoute,
  type Route,
  StackActions,
} from '@react-navigation/native';
import type { RouteParams } from './params';
import { type RouteName, routeNames } from './routes';

type RouteState = PartialRoute<Route<string, object | undefined>>;

/** Navigation for everyone: screens, notices, links and code that is no screen. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Opens a page above the current one. The second tap of a hasty finger opens nothing more. */
export function openPage<Name extends RouteName>(name: Name, params?: RouteParams[Name]) {
  if (!navigationRef.isReady()) return;
  const current = navigationRef.getCurrentRoute();
  const isOpen =
    current?.name === name && JSON.stringify(current.params) === JSON.stringify(params);
  if (!isOpen) navigationRef.dispatch(StackActions.push(name, params));
}

/** The main stack holding only the given page, or another one above it. */
export function getMainStackRouteWithState<Name extends RouteName, Above extends RouteName>(
  name: Name,
  params?: RouteParams[Name],
  above?: { name: Above; params?: RouteParams[Above] },
): RouteState {
  const routes = above ? [{ name, params }, above] : [{ name, params }];
  return { name: routeNames.MAIN_NATIVE_STACK, state: { index: routes.length - 1, routes } };
}

/** Replaces everything that is open by the given routes; the last one is shown. */
export function resetTo(routes: RouteState[]) {
  if (navigationRef.isReady()) {
    navigationRef.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
  }
}

/** Replaces everything that is open by one page of the main stack: there is nothing to go back to. */
export function ResetStack<Name extends RouteName>(name: Name, params?: RouteParams[Name]) {
  resetTo([getMainStackRouteWithState(name, params)]);
}

/** Opens a page above the home page, from where "back" leads home. */
export function openAboveHome<Name extends RouteName>(name: Name, params?: RouteParams[Name]) {
  ResetStack(routeNames.HOME_SCREEN);
  // Two steps, so that a browser's history has home before the page.
  setTimeout(() => openPage(name, params));
}

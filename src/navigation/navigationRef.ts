import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  type PartialRoute,
  type Route,
} from '@react-navigation/native';
import type { RouteParams } from './params';
import { type RouteName, routeNames } from './routes';

type RouteState = PartialRoute<Route<string, object | undefined>>;

/** Navigation for everyone: screens, notices, links and code that is no screen. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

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

/** Opens a page of the outer stack above the home page, from where "back" leads home. */
export function openAboveHome<Name extends RouteName>(name: Name, params?: RouteParams[Name]) {
  resetTo([getMainStackRouteWithState(routeNames.HOME_SCREEN), { name, params }]);
}

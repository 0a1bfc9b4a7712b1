import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import type { RouteParams } from './params';
import { type RouteName, routeNames } from './routes';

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

/** Replaces everything that is open by one page of the main stack: there is nothing to go back to. */
export function ResetStack<Name extends RouteName>(name: Name, params?: RouteParams[Name]) {
  if (!navigationRef.isReady()) return;
  const mainStack = {
    name: routeNames.MAIN_NATIVE_STACK,
    state: { index: 0, routes: [{ name, params }] },
  };
  navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [mainStack] }));
}

/**
 * Opens a page above the home page, from where "back" leads home, to the given tab. The home page itself may be named
 * to choose one of its tabs.
 */
export function openAboveHome<Name extends RouteName>(
  name: Name,
  params?: RouteParams[Name],
  tab?: string,
) {
  if (name === routeNames.HOME_SCREEN) return ResetStack(name, params);
  ResetStack(routeNames.HOME_SCREEN, tab ? { screen: tab } : undefined);
  // Two steps, so that a browser's history has home before the page.
  setTimeout(() => openPage(name, params));
}

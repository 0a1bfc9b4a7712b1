import { findFocusedRoute, type NavigationState } from '@react-navigation/native';
import { browserHistory } from '#/platform/browserHistory';
import { pressBack } from '#/platform/focus';
import { navigationRef } from './navigationRef';
import { playerRoute } from './openPlayer';
import { pageAddress } from './pageAddress';
import type { RouteParams } from './params';
import { routeNames } from './routes';

/** Returns how many times the viewer can go back. */
function depthOf({ history, index, routes }: NavigationState): number {
  const below = routes.slice(0, index + 1).map(({ state, params }) => {
    const drawers = (params as RouteParams['HomeScreen'])?.hasDrawer ? 1 : 0;
    return drawers + (state ? depthOf(state as NavigationState) : 0);
  });
  // Tab navigators have a `history` of the visited tabs. In a stack the routes up to `index` are the history.
  return (history ? history.length - 1 : index) + below.reduce((sum, depth) => sum + depth, 0);
}

/** Changes with every call of `ResetStack`, which creates a new main stack. */
const mainStackKey = (state?: NavigationState) => state?.routes[0]?.key;

/**
 * Whether the forward button may open these pages again. Pages from before `ResetStack` may belong to another profile,
 * and a player would open without the check whether the viewer may still watch.
 */
const mayReturnTo = (state?: NavigationState) =>
  !!state &&
  mainStackKey(state) === mainStackKey(navigationRef.getRootState()) &&
  findFocusedRoute(state)?.name !== playerRoute;

/** Gives the browser's history one entry for each page that "back" can lead to. */
export function followBrowserButtons() {
  if (!browserHistory) return;
  const { write, travel, listen } = browserHistory;
  const states: NavigationState[] = [];
  let entry = 0;
  let isTravelling = false;

  const moveTo = (target: number, from: number) => {
    isTravelling = true;
    travel(target - from);
  };

  const followApp = () => {
    const state = navigationRef.getRootState();
    if (!state || isTravelling) return;
    const depth = depthOf(state);
    if (depth < entry) return moveTo(depth, entry);
    // While the splash page is open, the address doesn't change, so that a reload still opens the page in the address.
    const isStarting = navigationRef.getCurrentRoute()?.name === routeNames.SPLASH;
    const address = isStarting ? undefined : pageAddress(state);
    if (depth === entry) write(entry, address, false);
    while (entry < depth) {
      entry += 1;
      write(entry, address, true);
    }
    states[entry] = state;
  };

  const followBrowser = (target: number) => {
    const from = entry;
    if (isTravelling || target < from) entry = target;
    if (isTravelling) {
      isTravelling = false;
      followApp();
    } else if (target < from) {
      for (let steps = from - target; steps > 0; steps -= 1) {
        if (!pressBack()) navigationRef.goBack();
      }
      // A page can handle the press itself and stay open. `followApp` then restores its history entry.
      setTimeout(followApp);
    } else if (mayReturnTo(states[target])) {
      entry = target;
      navigationRef.resetRoot(states[target]);
    } else {
      moveTo(from, target);
    }
  };

  followApp();
  const stops = [navigationRef.addListener('state', followApp), listen(followBrowser)];
  return () => {
    for (const stop of stops) stop();
  };
}

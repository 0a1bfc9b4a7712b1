import type { NavigationState } from '@react-navigation/native';
import { browserHistory } from '#/platform/browserHistory';
import { pressBack } from '#/platform/focus';
import { navigationRef } from './navigationRef';
import { pageAddress } from './pageAddress';
import type { RouteParams } from './params';
import { routeNames } from './routes';

/** How often one can go back in the app. */
function depthOf({ history, index, routes }: NavigationState): number {
  const below = routes.slice(0, index + 1).map(({ state, params }) => {
    const drawers = (params as RouteParams['HomeScreen'])?.hasDrawer ? 1 : 0;
    return drawers + (state ? depthOf(state as NavigationState) : 0);
  });
  // Tabs remember where they were; a stack is its own memory.
  return (history ? history.length - 1 : index) + below.reduce((sum, depth) => sum + depth, 0);
}

/** Each reset makes a new main stack. */
const runOf = (state?: NavigationState) => state?.routes[0]?.key;

/**
 * Keeps the browser's address and its buttons in step with the app: its history has an entry for each page that
 * "back" leads to, and no other. "Back" does what the key of a device does. "Forward" brings back what was left by
 * "back", but nothing from before a reset: somebody else may be watching by now.
 */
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
    // A start that takes long may be reloaded, too.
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
      // A page may want to stay, and gets its entry back.
      setTimeout(followApp);
    } else if (runOf(states[target]) === runOf(navigationRef.getRootState())) {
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

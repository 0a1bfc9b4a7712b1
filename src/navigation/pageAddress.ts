import type { NavigationState, PartialState } from '@react-navigation/native';
import { store } from '#/store';
import type { SideDoorLink } from '#/store/types';
import { playerRoute, titleOfPlayer } from './openPlayer';
import type { FullScreenPlayerParams } from './params';
import { routeNames } from './routes';
import { sideDoorAddress } from './sideDoors';

type State = NavigationState | PartialState<NavigationState>;

const tabAddress = (id = '') => id && `tab/${encodeURIComponent(id)}`;

function titleAddress({ contentType, contentId }: { contentType?: string; contentId?: string }) {
  if (!contentType || !contentId) return '';
  return `details/${encodeURIComponent(contentType)}/title/${encodeURIComponent(contentId)}`;
}

/**
 * The page where viewers choose their profile has the address of the page that they wanted to open, so that a reload
 * leads to that page.
 */
function wantedAddress() {
  const { page } = store.getState().miscellaneous.intention ?? {};
  return page ? pageAddress({ routes: [page] }) : '';
}

const addresses: Record<string, (params: object) => string> = {
  [routeNames.MYPROFILES]: wantedAddress,
  [routeNames.HOME_SCREEN]: ({ screen }: { screen?: string }) => tabAddress(screen),
  [routeNames.DETAILS_PAGE]: titleAddress,
  [routeNames.LIVE_DETAILS]: titleAddress,
  [playerRoute]: (params) => titleAddress(titleOfPlayer(params as FullScreenPlayerParams)),
  [routeNames.SIDE_DOOR]: (params) => sideDoorAddress(params as SideDoorLink),
};

/**
 * Returns the browser's address for the current page. It leaves out most route parameters, because some are tokens. A
 * page without an entry in `addresses` gets the address of the page below it.
 */
export function pageAddress({ routes, index = routes.length - 1, type }: State): string {
  // The first tab is the home page, which has an empty address.
  if (type === 'tab') return index > 0 ? tabAddress(routes[index]?.name) : '';
  for (const { name, params = {}, state } of routes.slice(0, index + 1).reverse()) {
    // The pages inside the route `SIDE_DOOR` have no entry in `addresses`, but the route itself has one.
    const isOpen = state && name !== routeNames.SIDE_DOOR;
    const address = isOpen ? pageAddress(state) : addresses[name]?.(params);
    if (address) return address;
  }
  return '';
}

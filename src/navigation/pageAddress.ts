import type { NavigationState, PartialState } from '@react-navigation/native';
import { store } from '#/store';
import type { SideDoorLink } from '#/store/records';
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

/** Who has yet to say that they are watching wants to go on from there. */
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
 * What a browser shows of where the viewer is, and opens again after a reload. Parameters stay out of it, as some hold
 * tokens: pages that can't do without them, and those of an account, have the address of the page below.
 */
export function pageAddress({ routes, index = routes.length - 1, type }: State): string {
  // The first tab is home.
  if (type === 'tab') return index > 0 ? tabAddress(routes[index]?.name) : '';
  for (const { name, params = {}, state } of routes.slice(0, index + 1).reverse()) {
    // The pages behind a side door have no other address than the door's.
    const isOpen = state && name !== routeNames.SIDE_DOOR;
    const address = isOpen ? pageAddress(state) : addresses[name]?.(params);
    if (address) return address;
  }
  return '';
}

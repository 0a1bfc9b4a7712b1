import type { NavigationState, PartialState } from '@react-navigation/native';
import type { SideDoorLink } from '#/store/records';
import { playerRoute, titleOfPlayer } from './openPlayer';
import type { PlayerParams } from './params';
import { routeNames } from './routes';
import { sideDoorAddress } from './sideDoors';

type State = NavigationState | PartialState<NavigationState>;

function titleAddress({ contentType, contentId }: { contentType?: string; contentId?: string }) {
  if (!contentType || !contentId) return '';
  return `details/${encodeURIComponent(contentType)}/title/${encodeURIComponent(contentId)}`;
}

const addresses: Record<string, (params: object) => string> = {
  [routeNames.DETAILS_PAGE]: titleAddress,
  [routeNames.LIVE_DETAILS]: titleAddress,
  [playerRoute]: (params) => titleAddress(titleOfPlayer(params as PlayerParams)),
  // Whichever page was reached through it.
  [routeNames.SIDE_DOOR]: (params) => sideDoorAddress(params as SideDoorLink),
};

/**
 * What a browser shows of where the viewer is, and opens again after a reload. Parameters stay out of it, as some hold
 * tokens: pages that can't do without them, and those of an account, have the address of the page below.
 */
export function pageAddress({ routes, index = routes.length - 1, type }: State): string {
  // The first tab is home.
  if (type === 'tab')
    return index > 0 ? `tab/${encodeURIComponent(routes[index]?.name ?? '')}` : '';
  for (const { name, params = {}, state } of routes.slice(0, index + 1).reverse()) {
    const address = addresses[name]?.(params) ?? (state ? pageAddress(state) : '');
    if (address) return address;
  }
  return '';
}

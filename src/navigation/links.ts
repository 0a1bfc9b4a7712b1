import platformFlags from '#/platform/flags';
import type { DeepLinkParams } from '#/store/records';
import { routeNames } from './routes';
import { readSideDoor } from './sideDoors';

const LINKED_TYPES = ['series', 'movies', 'trailer', 'channel'];

/** As it was before it became part of an address. */
function decoded(segment = '') {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

/**
 * What a link asks for: a title (`.../details/<type>/<its name, for people>/<id>`), a tab (`/tab/<id>`), the pairing
 * of a television (`/webTvPairing?code=...`), one of the `sideDoors`, or nothing that the app knows.
 */
export function readLink(url: string): DeepLinkParams | null {
  if (url.includes('/webTvPairing')) {
    // The page asks about a complete code before it signs that television in. Any other would be typed over, unasked.
    const code = /[?&]code=(\w{6})(?:[&#]|$)/.exec(url)?.[1];
    // It is for the phone that signs the television in.
    return code && !platformFlags.isTV ? { code } : null;
  }
  const path = url.replace(/\/?([?#].*)?$/, '');
  const tab = /\/tab\/([^/]+)$/.exec(path)?.[1];
  if (tab) return { tab: decoded(tab) };
  if (!path.includes('/details')) return readSideDoor(path);
  const segments = path.split('/');
  const contentId = decoded(segments.at(-1));
  const contentType = segments.at(-3) ?? '';
  // Dots alone would change the path of the services' addresses.
  const isId = /[^.]/.test(contentId);
  return isId && LINKED_TYPES.includes(contentType) ? { contentId, contentType } : null;
}

/** The page that a link leads to. */
export function linkedPage(link: DeepLinkParams) {
  if ('code' in link) return { name: routeNames.PAIR_WITH_TV, params: link };
  if ('tab' in link) return { name: routeNames.HOME_SCREEN, params: { screen: link.tab } };
  if ('door' in link) return { name: routeNames.SIDE_DOOR, params: link };
  const isChannel = link.contentType === 'channel';
  return { name: isChannel ? routeNames.LIVE_DETAILS : routeNames.DETAILS_PAGE, params: link };
}

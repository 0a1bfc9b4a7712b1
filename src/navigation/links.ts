import platformFlags from '#/platform/flags';
import type { DeepLinkParams } from '#/store/types';
import { routeNames } from './routes';
import { readSideDoor } from './sideDoors';

const LINKED_TYPES = ['series', 'movies', 'trailer', 'channel'];

function decoded(segment = '') {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

/**
 * Recognises links to films, series, channels and tabs, to the pairing of a television, and to the pages in
 * `sideDoors`. Returns null for other links.
 */
export function readLink(url: string): DeepLinkParams | null {
  if (url.includes('/webTvPairing')) {
    // Links with only a part of the code are ignored: the pairing page warns that the television may be a stranger's,
    // but only if the code is complete.
    const code = /[?&]code=(\w{6})(?:[&#]|$)/.exec(url)?.[1];
    // Televisions can't sign another television in.
    return code && !platformFlags.isTV ? { code } : null;
  }
  const path = url.replace(/\/?([?#].*)?$/, '');
  const tab = /\/tab\/([^/]+)$/.exec(path)?.[1];
  if (tab) return { tab: decoded(tab) };
  if (!path.includes('/details')) return readSideDoor(path);
  const segments = path.split('/');
  const contentId = decoded(segments.at(-1));
  const contentType = segments.at(-3) ?? '';
  // The id becomes part of request paths, where "." and ".." would lead to another endpoint.
  const isId = /[^.]/.test(contentId);
  return isId && LINKED_TYPES.includes(contentType) ? { contentId, contentType } : null;
}

export function linkedPage(link: DeepLinkParams) {
  if ('code' in link) return { name: routeNames.PAIR_WITH_TV, params: link };
  if ('tab' in link) return { name: routeNames.HOME_SCREEN, params: { screen: link.tab } };
  if ('door' in link) return { name: routeNames.SIDE_DOOR, params: link };
  const isChannel = link.contentType === 'channel';
  return { name: isChannel ? routeNames.LIVE_DETAILS : routeNames.DETAILS_PAGE, params: link };
}

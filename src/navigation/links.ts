import { store } from '#/store';
import { setDeepLinkParams } from '#/store/miscellaneous';
import type { DeepLinkParams } from '#/store/records';
import { selectIsSignedIn } from '#/store/selectors';
import {
  getMainStackRouteWithState,
  openAboveHome,
  openPage,
  ResetStack,
  resetTo,
} from './navigationRef';
import { routeNames } from './routes';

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
 * What a link asks for: a title (`.../details/<type>/<its name, for people>/<id>`), the pairing of
 * a television (`/webTvPairing?code=...`), or nothing that the app knows.
 */
export function readLink(url: string): DeepLinkParams | null {
  if (url.includes('/webTvPairing')) {
    const code = /[?&]code=([^&]+)/.exec(url)?.[1];
    return code ? { code } : null;
  }
  const [path = ''] = url.split('?');
  if (!path.includes('/details')) return null;
  const segments = path.split('/');
  const contentId = decoded(segments.at(-1));
  const contentType = segments.at(-3) ?? '';
  return contentId && LINKED_TYPES.includes(contentType) ? { contentId, contentType } : null;
}

/** Opens a title or channel above the home page. */
export function openLinkedTitle(title: { contentId: string; contentType: string }) {
  const isChannel = title.contentType === 'channel';
  openAboveHome(isChannel ? routeNames.LIVE_DETAILS : routeNames.DETAILS_PAGE, title);
}

/** A signed-in viewer chooses a profile first; `followPendingDeepLink` then goes on. */
export function followLink(link: DeepLinkParams) {
  if (selectIsSignedIn(store.getState())) {
    store.dispatch(setDeepLinkParams(link));
    ResetStack(routeNames.MYPROFILES);
  } else if ('contentId' in link) {
    openLinkedTitle(link);
  } else {
    resetTo([
      getMainStackRouteWithState(routeNames.HOME_SCREEN, undefined, {
        name: routeNames.SIGN_IN_COMPONENT,
        params: { ...link, fromScreen: 'Deep Link' },
      }),
    ]);
  }
}

/** Goes on once a profile is chosen: to the link that was opened before, else home. */
export function followPendingDeepLink() {
  const link = store.getState().miscellaneous.deepLinkParams;
  store.dispatch(setDeepLinkParams(null));
  if (!link) ResetStack(routeNames.HOME_SCREEN);
  else if ('contentId' in link) openLinkedTitle(link);
  else openPage(routeNames.PAIR_WITH_TV, link);
}

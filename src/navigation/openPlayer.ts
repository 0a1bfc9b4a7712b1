import { V3_CONTENT_TYPE } from '#/constants/content';
import platformFlags from '#/platform/flags';
import { preloadVideoPlayer } from '#/platform/video/preload';
import { store } from '#/store';
import { setSafeToFetchCWHistory } from '#/store/miscellaneous';
import type { Access } from '#/utils/access';
import { openPage } from './navigationRef';
import type { FullScreenPlayerParams } from './params';
import { routeNames } from './routes';

export const playerRoute = platformFlags.isIOS
  ? routeNames.IOS_FULLSCREEN_NEW_PLAYER
  : routeNames.FULLSCREEN_NEW_PLAYER;

/** Why the player closed before an episode: the viewer needs a better pack, or has to buy the season. */
export interface PlayerResult {
  access: Access;
  seasonId?: string;
}

/** What the page of a title shows that a player was opened for: episodes belong to their series. */
export const titleOfPlayer = ({ contentId, contentType, place }: FullScreenPlayerParams) =>
  place
    ? {
        contentId: place.series.contentId,
        contentType: V3_CONTENT_TYPE.SERIES,
        seasonId: place.seasonId,
      }
    : { contentId, contentType };

let playerResult: PlayerResult | undefined;

/** For the player. */
export function leavePlayerResult(result?: PlayerResult) {
  playerResult = result;
}

/** For the page that opened the player, once it is shown again. It gets a result once. */
export function takePlayerResult() {
  const result = playerResult;
  playerResult = undefined;
  return result;
}

let fetchPlayer: () => Promise<unknown> = async () => {};

/** For the stack that has the player's page: how its code is fetched. */
export function providePlayer(fetch: typeof fetchPlayer) {
  fetchPlayer = fetch;
}

/** For pages with a play button: fetches the player while the viewer still reads. */
export function preloadPlayer() {
  Promise.all([fetchPlayer(), import('#/utils/cipher')]).catch(() => {});
  preloadVideoPlayer();
}

/** Plays a film, an episode or a trailer on the whole screen. */
export function openPlayer(params: FullScreenPlayerParams) {
  playerResult = undefined;
  preloadPlayer();
  openPage(playerRoute, params);
  // Pages wait for the next report of where the viewer is.
  store.dispatch(setSafeToFetchCWHistory(false));
}

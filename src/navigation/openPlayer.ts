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

/**
 * Why the player closed instead of playing the next episode: the viewer needs a better pack, or has to buy the
 * season.
 */
export interface PlayerResult {
  access: Access;
  seasonId?: string;
}

/**
 * Returns the parameters with which the page of a title shows what is playing. For an episode that is the page of its
 * series.
 */
export const titleOfPlayer = ({
  contentId,
  contentType,
  episodeContext,
}: FullScreenPlayerParams) =>
  episodeContext
    ? {
        contentId: episodeContext.series.contentId,
        contentType: V3_CONTENT_TYPE.SERIES,
        seasonId: episodeContext.seasonId,
      }
    : { contentId, contentType };

let playerResult: PlayerResult | undefined;

/** Called by the player when it closes. */
export function leavePlayerResult(result?: PlayerResult) {
  playerResult = result;
}

/** Called by the page that opened the player, when the player has closed. Returns each result only once. */
export function takePlayerResult() {
  const result = playerResult;
  playerResult = undefined;
  return result;
}

let fetchPlayer: () => Promise<unknown> = async () => {};

/**
 * Called by the navigator that has the player's page. This file can't import the player itself, which belongs to a
 * layer above.
 */
export function providePlayer(fetch: typeof fetchPlayer) {
  fetchPlayer = fetch;
}

/** Loads the code of the player in advance. Pages with a play button call it when they open. */
export function preloadPlayer() {
  Promise.all([fetchPlayer(), import('#/utils/cipher')]).catch(() => {});
  preloadVideoPlayer();
}

/** Plays a film, an episode or a trailer on the whole screen. */
export function openPlayer(params: FullScreenPlayerParams) {
  playerResult = undefined;
  preloadPlayer();
  openPage(playerRoute, params);
  // Pages must not request the watch history until the player has reported its last position.
  store.dispatch(setSafeToFetchCWHistory(false));
}

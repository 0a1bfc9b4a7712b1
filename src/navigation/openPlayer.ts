import { V3_CONTENT_TYPE } from '#/constants/content';
import platformFlags from '#/platform/flags';
import { preloadVideoPlayer } from '#/platform/video/preload';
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
  episodeId?: string;
}

/** Returns the parameters for the details page of the film that is playing, or of the episode's series. */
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

/** The player calls this when it closes. The page that opened the player then calls `takePlayerResult`. */
export function leavePlayerResult(result?: PlayerResult) {
  playerResult = result;
}

export function takePlayerResult() {
  const result = playerResult;
  playerResult = undefined;
  return result;
}

let fetchPlayer: () => Promise<unknown> = async () => {};

/**
 * Called by the navigators, which can import the player. This file can't, because `src/navigation` is a lower layer.
 */
export function providePlayer(fetch: typeof fetchPlayer) {
  fetchPlayer = fetch;
}

/**
 * Pages with a play button call this when they open, so that the player's code has loaded when the viewer presses
 * play.
 */
export function preloadPlayer() {
  Promise.all([fetchPlayer(), import('#/utils/cipher')]).catch(() => {});
  preloadVideoPlayer();
}

export function openPlayer(params: FullScreenPlayerParams) {
  playerResult = undefined;
  preloadPlayer();
  openPage(playerRoute, params);
}

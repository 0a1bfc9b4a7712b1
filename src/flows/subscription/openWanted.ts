import { V3_CONTENT_TYPE } from '#/constants/content';
import { linkedPage } from '#/navigation/links';
import { openAboveHome, ResetStack } from '#/navigation/navigationRef';
import { openPlayer } from '#/navigation/openPlayer';
import type { SoldTitle } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';

/** Ends a purchase with what the viewer came for: a film plays, anything else opens; "back" leads home. */
export function openWanted(title?: SoldTitle) {
  if (!title) {
    ResetStack(routeNames.HOME_SCREEN);
    return;
  }
  const { name, params } = linkedPage(title);
  openAboveHome(name, params);
  // The title's own page opens a moment later, and lies below the player.
  if (title.contentType === V3_CONTENT_TYPE.MOVIE) setTimeout(() => openPlayer(title));
}

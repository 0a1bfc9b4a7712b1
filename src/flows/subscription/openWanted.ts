import { V3_CONTENT_TYPE } from '#/constants/content';
import { linkedPage } from '#/navigation/links';
import { openAboveHome, ResetStack } from '#/navigation/navigationRef';
import { openPlayer } from '#/navigation/openPlayer';
import type { SoldTitle } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';

/** Ends a purchase with what the viewer came for: a film plays, anything else opens; "back" leads home. */
export function openWanted(title?: SoldTitle) {
  if (!title) {
    // Packs are offered at the profile picker, too.
    const isChosen = !!selectCurrentProfile(store.getState())?.profileId;
    ResetStack(isChosen ? routeNames.HOME_SCREEN : routeNames.MYPROFILES);
    return;
  }
  const { name, params } = linkedPage(title);
  openAboveHome(name, params);
  // The title's own page opens a moment later, and lies below the player.
  if (title.contentType === V3_CONTENT_TYPE.MOVIE) setTimeout(() => openPlayer(title));
}

import { linkedPage } from '#/navigation/links';
import { openAboveHome, ResetStack } from '#/navigation/navigationRef';
import type { WantedTitle } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';

/** Ends a purchase with what the viewer came for: it plays above its page and the home page. */
export function openWanted(title?: WantedTitle) {
  if (!title) {
    // Packs are offered at the profile picker, too.
    const isChosen = !!selectCurrentProfile(store.getState())?.profileId;
    ResetStack(isChosen ? routeNames.HOME_SCREEN : routeNames.MYPROFILES);
    return;
  }
  const { name } = linkedPage(title);
  openAboveHome(name, { ...title, plays: true });
}

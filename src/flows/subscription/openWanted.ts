import { linkedPage } from '#/navigation/links';
import { openAboveHome, ResetStack } from '#/navigation/navigationRef';
import type { WantedTitle } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';

/**
 * Plays the title that the viewer wanted before a purchase. "Back" then leads to the title's page and the home page.
 */
export function openWanted(title?: WantedTitle) {
  if (!title) {
    // Packs are also offered before the viewer has chosen a profile.
    const isChosen = !!selectCurrentProfile(store.getState())?.profileId;
    ResetStack(isChosen ? routeNames.HOME_SCREEN : routeNames.MYPROFILES);
    return;
  }
  const { name } = linkedPage(title);
  openAboveHome(name, { ...title, plays: true });
}

import { linkedPage } from '#/navigation/links';
import { openAboveHome, ResetStack } from '#/navigation/navigationRef';
import type { WantedTitle } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';

/**
 * Plays the film or series that the viewer wanted to watch before they had to pay. "Back" leads to its page, and from
 * there to the home page.
 */
export function openWanted(title?: WantedTitle) {
  if (!title) {
    // Packs are also offered before the viewer has chosen a profile. In that case, the profile picker opens next.
    const isChosen = !!selectCurrentProfile(store.getState())?.profileId;
    ResetStack(isChosen ? routeNames.HOME_SCREEN : routeNames.MYPROFILES);
    return;
  }
  const { name } = linkedPage(title);
  openAboveHome(name, { ...title, plays: true });
}

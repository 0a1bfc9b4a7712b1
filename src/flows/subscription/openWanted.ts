import { V3_CONTENT_TYPE } from '#/constants/content';
import { linkedPage } from '#/navigation/links';
import { openAboveHome, ResetStack } from '#/navigation/navigationRef';
import type { WantedTitle } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
import { stationPlace } from '../stationPlace';

/**
 * Plays what the viewer had chosen before they had to pay. "Back" leads to the page of the film, series or channel, and
 * from there to the home page.
 */
export function openWanted(title?: WantedTitle) {
  if (!title) {
    // Packs are also offered before the viewer has chosen a profile. In that case, the profile picker opens next.
    const isChosen = !!selectCurrentProfile(store.getState())?.profileId;
    ResetStack(isChosen ? routeNames.HOME_SCREEN : routeNames.MYPROFILES);
    return;
  }
  if (title.contentType === V3_CONTENT_TYPE.RADIO) {
    ResetStack(routeNames.HOME_SCREEN, stationPlace(title.contentId));
    return;
  }
  const { name } = linkedPage(title);
  openAboveHome(name, { ...title, plays: true });
}

import { V3_CONTENT_TYPE } from '#/constants/content';
import { linkedPage } from '#/navigation/links';
import { navigationRef, openAboveHome, ResetStack } from '#/navigation/navigationRef';
import type { WantedTitle } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { fetchWatchHistory, isWatched, knownHistory } from '#/services/watching/positions';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
import { within } from '#/utils/timing';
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
  const { contentId, contentType, episode } = title;
  const { name } = linkedPage(title);
  openAboveHome(name, {
    contentId,
    contentType,
    episodeId: episode?.contentId,
    seasonId: episode?.seasonId,
    seasonNumber: episode?.seasonNumber,
    episodeNumber: episode?.episodeNumber,
    plays: true,
  });
}

const TIMEOUT = 8000;

/**
 * Plays what another device has paid for in the meantime. If the viewer has watched the chosen episode there, the series
 * resumes instead: beginning that episode again would lose the viewer's place on all devices.
 */
export async function watchPaidElsewhere(title?: WantedTitle) {
  if (!title?.episode) return openWanted(title);
  const { contentId, episode } = title;
  const currentPage = () => navigationRef.getCurrentRoute()?.key;
  const page = currentPage();
  const arrival = fetchWatchHistory({ contentId, isSeries: true });
  const history =
    (await within(TIMEOUT, arrival).catch(() => undefined)) ?? knownHistory(contentId);
  const isSeen = history.some(
    (entry) => entry.contentEditorial?.id === episode.contentId && isWatched(entry),
  );
  if (currentPage() === page) openWanted(isSeen ? { ...title, episode: undefined } : title);
}

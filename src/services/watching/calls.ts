import { CONTENT_TYPES_V3 } from '#/constants/content';
import { deviceInfo } from '#/platform/deviceInfo';
import platformFlags from '#/platform/flags';
import { store } from '#/store';
import { selectCurrentProfile, selectSubscriber } from '#/store/selectors';
import { apiConstants } from '../endpoints';
import { envConfig } from '../environment';
import { isAnswered, isFinalRefusal } from '../failures';
import { type SavedTracks, toWatchHistoryEntry } from '../readers/history';
import { itemPage, toRailItems } from '../readers/railItem';
import { list } from '../readers/reading';
import type { EpisodeNumbers } from '../readers/title';
import {
  accepted,
  deleteRequestAuthenticated,
  getRequestAuthenticated,
  postRequestAuthenticated,
} from '../requests';

/*
 * Requests for the watch history. Code outside this folder uses `positions.ts`, which also knows the positions that the
 * service hasn't received yet.
 */

const contentType = CONTENT_TYPES_V3.VOD;

export interface WatchPosition extends SavedTracks {
  contentId: string;
  /** Seconds. 0 removes the film or episode from the history. */
  watchDuration: number;
  contentDuration?: number;
  /** Only for an episode. Used on this device, not sent to the service. */
  episode?: EpisodeNumbers & {
    seriesId: string;
    /** With a `watchDuration` of 0: removes all episodes of the series from the history. */
    endsSeries?: boolean;
  };
  /**
   * At the service, the viewer may be further on in this episode: the player started without the watch history, or the
   * episode is the next one and hasn't begun to play. Used on this device, not sent to the service.
   */
  isGuess?: boolean;
}

const toEntries = list(toWatchHistoryEntry);

interface Histories {
  contentHistories?: unknown;
  historyCount?: number | string;
  seeAll?: boolean;
}

const getHistories = (path: string, params: object) =>
  accepted(getRequestAuthenticated<Histories | undefined>(path, { params }));

/** Fetches a page of the films and series that the viewer has begun and not finished. */
export async function fetchBegun(page: { offset: number; limit: number }) {
  const params = { ...page, region: envConfig.region };
  const answer = await getHistories(apiConstants.GET_CONTINUE_WATCHING_RAIL, params);
  // Phones get `historyCount` and `seeAll` within `data`, televisions get `count` and `seeAllFlag` next to it.
  const { data, count, seeAllFlag } = answer as typeof answer & { seeAllFlag?: boolean };
  const { contentHistories, historyCount = count, seeAll } = data ?? {};
  return {
    history: toEntries(contentHistories) ?? [],
    page: itemPage(toRailItems(contentHistories), historyCount, seeAll, seeAllFlag),
  };
}

export interface WatchedTitle {
  contentId: string;
  isSeries?: boolean;
  /** Only for an episode. */
  seriesId?: string;
}

/**
 * Whether the viewer may have begun this film, series or episode. The list of begun titles only names the newest episode
 * of a series, so all others of that series count as begun, too.
 */
async function isBegun({ contentId, seriesId }: WatchedTitle) {
  const { items, total } = (await fetchBegun({ offset: 0, limit: 100 })).page;
  const isListed = items.some(
    ({ id, episodeId }) => [id, episodeId].includes(contentId) || id === seriesId,
  );
  return isListed || total > items.length;
}

/** Returns one entry for a film or an episode, and one for each watched episode of a series. */
export async function fetchHistory(title: WatchedTitle) {
  const { contentId, isSeries } = title;
  // Televisions ask for the episodes of a series as they do for a film.
  const call =
    isSeries && !platformFlags.isTV
      ? getHistories(apiConstants.GET_RECENTLY_WATCHED_CONTENT(contentId), {
          contentType,
          region: envConfig.region,
        })
      : getHistories(apiConstants.GET_WATCH_HISTORY_BY_CONTENT_ID, { contentId, contentType });
  try {
    const entries = toEntries((await call).data?.contentHistories) ?? [];
    return isSeries ? entries : entries.map((entry) => ({ ...entry, contentId }));
  } catch (failure) {
    // The service may refuse the request if the viewer hasn't begun the film or series. It may even do so with a status
    // that otherwise means an outage, so the list of begun titles has to confirm it.
    if (isFinalRefusal(failure) || (isAnswered(failure) && !(await isBegun(title)))) return [];
    throw failure;
  }
}

export async function sendPosition({ episode: _, isGuess: __, ...position }: WatchPosition) {
  const state = store.getState();
  const record = {
    ...position,
    // The service for televisions expects the seconds in this field.
    secondsOfContentWatched: position.watchDuration,
    contentType,
    subscriberId: selectSubscriber(state)?.customerId,
  };
  // The profile is read before `await`, because the viewer may switch to another one in the meantime.
  const headers = { profileId: selectCurrentProfile(state)?.profileId };
  const deviceId = await deviceInfo.getDeviceId();
  await accepted(
    postRequestAuthenticated(
      apiConstants.UPDATE_CONTINUE_WATCHING_DATA,
      { ...record, deviceId },
      // Lets the request finish if the browser's page is closing.
      { headers, keepalive: true },
    ),
  );
}

export const removePosition = (contentId: string) =>
  accepted(
    deleteRequestAuthenticated(
      apiConstants.REMOVE_CONTINUE_WATCHING,
      { contentId, contentType, deviceId: 0 },
      { keepalive: true },
    ),
  );

import { CONTENT_TYPES_V3 } from '#/constants/content';
import { deviceInfo } from '#/platform/deviceInfo';
import { store } from '#/store';
import { selectCurrentProfile, selectSubscriber } from '#/store/selectors';
import { apiConstants } from '../endpoints';
import { envConfig } from '../environment';
import { isRefusal } from '../failures';
import { type SavedTracks, toWatchHistoryEntry } from '../records/history';
import { itemPage, toRailItems } from '../records/railItem';
import { list } from '../records/reading';
import type { EpisodeNumbers } from '../records/title';
import {
  accepted,
  deleteRequestAuthenticated,
  getRequestAuthenticated,
  postRequestAuthenticated,
} from '../requests';

/* Calls of the watch history. Only `positions.ts` uses them: it knows what the service hasn't got yet. */

const contentType = CONTENT_TYPES_V3.VOD;

/** How far a viewer got in a film or an episode. */
export interface WatchPosition extends SavedTracks {
  contentId: string;
  /** Seconds. 0 removes the title from the history: it was watched to its end, or starts over. */
  watchDuration: number;
  contentDuration?: number;
  /** Of an episode: shown on the page of its series while the service doesn't answer. */
  episode?: EpisodeNumbers & { seriesId: string };
}

const toEntries = list(toWatchHistoryEntry);

interface Histories {
  contentHistories?: unknown;
  historyCount?: number | string;
  seeAll?: boolean;
}

const getHistories = (path: string, params: object) =>
  accepted(getRequestAuthenticated<Histories | undefined>(path, { params }));

/** What the viewer has begun and not finished, page by page. */
export async function fetchBegun(page: { offset: number; limit: number }) {
  const params = { ...page, region: envConfig.region };
  const answer = await getHistories(apiConstants.GET_CONTINUE_WATCHING_RAIL, params);
  // Televisions find the last two beside the data.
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
}

/** The place in a film or an episode, or those in the episodes of a series. */
export async function fetchHistory({ contentId, isSeries }: WatchedTitle) {
  const call = isSeries
    ? getHistories(apiConstants.GET_RECENTLY_WATCHED_CONTENT(contentId), {
        contentType,
        region: envConfig.region,
      })
    : getHistories(apiConstants.GET_WATCH_HISTORY_BY_CONTENT_ID, { contentId, contentType });
  try {
    const entries = toEntries((await call).data?.contentHistories) ?? [];
    return isSeries ? entries : entries.map((entry) => ({ ...entry, contentId }));
  } catch (failure) {
    // A title that the viewer hasn't begun may be refused.
    if (isRefusal(failure)) return [];
    throw failure;
  }
}

export async function sendPosition({ episode: _, ...position }: WatchPosition) {
  const state = store.getState();
  const record = {
    ...position,
    // Televisions call it so.
    secondsOfContentWatched: position.watchDuration,
    contentType,
    subscriberId: selectSubscriber(state)?.customerId,
  };
  // Another profile may be chosen while the device's id is read.
  const headers = { profileId: selectCurrentProfile(state)?.profileId };
  const deviceId = await deviceInfo.getDeviceId();
  await accepted(
    postRequestAuthenticated(
      apiConstants.UPDATE_CONTINUE_WATCHING_DATA,
      { ...record, deviceId },
      // The browser's page may be closing.
      { headers, keepalive: true },
    ),
  );
}

/** Takes a film or an episode off the history. */
export const removePosition = (contentId: string) =>
  accepted(
    deleteRequestAuthenticated(
      apiConstants.REMOVE_CONTINUE_WATCHING,
      { contentId, contentType, deviceId: 0 },
      { keepalive: true },
    ),
  );

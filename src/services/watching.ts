import { store } from '#/store';
import { setContinueWatchingData, updateContinueWatching } from '#/store/auth';
import { updateCwBackPress } from '#/store/miscellaneous';
import type { ContinueWatchingEntry, ContinueWatchingProgress } from '#/store/records';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import type { ItemPage } from './pages';
import {
  accepted,
  deleteRequestAuthenticated,
  getRequestAuthenticated,
  postRequestAuthenticated,
} from './requests';

/** What the viewer has begun and not finished. */
export async function fetchContinueWatchingRailData({
  offset = 0,
  limit = 10,
} = {}): Promise<ItemPage<ContinueWatchingEntry>> {
  const { data } = await accepted(
    getRequestAuthenticated<{
      contentHistories?: ContinueWatchingEntry[];
      historyCount?: number | string;
      seeAll?: boolean;
    }>(apiConstants.GET_CONTINUE_WATCHING_RAIL, {
      params: { limit, offset, region: envConfig.region },
    }),
  );
  const items = data?.contentHistories ?? [];
  const earlier = offset > 0 ? store.getState().auth.continueWatchingData : [];
  store.dispatch(setContinueWatchingData([...earlier, ...items]));
  return { items, total: Number(data?.historyCount) || 0, seeAllFlag: !!data?.seeAll };
}

/** Forgets where the viewer left a title. */
export const removeContentFromContinueWatching = (title: { contentId: string }) =>
  accepted(deleteRequestAuthenticated(apiConstants.REMOVE_CONTINUE_WATCHING, title));

/** Where the viewer left a title, and how they watched it. */
export interface WatchHistoryEntry extends ContinueWatchingEntry {
  /** A height, or "auto". */
  savedVideoQuality?: string | number;
  savedSubtitleLanguage?: string;
  savedAudioLanguage?: string;
}

/** The entry to go on with. */
export const primaryEntry = (history: WatchHistoryEntry[]) =>
  history.find(({ primary }) => primary);

async function fetchHistory(path: string, params: object) {
  const { data } = await accepted(
    getRequestAuthenticated<{ contentHistories?: WatchHistoryEntry[] }>(path, { params }),
  );
  return data?.contentHistories ?? [];
}

/** The resume points of a title. It plays from the start when they can't be had: never rejects. */
export const getContinueWatchByContentId = (params: { contentId: string; contentType: string }) =>
  fetchHistory(apiConstants.GET_WATCH_HISTORY_BY_CONTENT_ID, params).catch(() => []);

/** The episodes of a series that the viewer has watched; the last one is `primary`. */
export const getContentRecentWatchHistory = ({
  contentId,
  contentType = 'VOD',
}: {
  contentId: string;
  contentType?: string;
}) =>
  fetchHistory(apiConstants.GET_RECENTLY_WATCHED_CONTENT(contentId), {
    contentType,
    region: envConfig.region,
  });

export interface ContinueWatchingUpdate extends ContinueWatchingProgress {
  deviceId: string | number;
  contentType: string;
  subscriberId?: string;
  savedVideoQuality?: string | number;
  savedSubtitleLanguage?: string;
  savedAudioLanguage?: string;
}

/**
 * Keeps a position. Never rejects: the next report makes up for a lost one. `backPressed` tells the
 * pages below the player that they can ask for the history again.
 */
export async function updateContinueWatchingData(
  record: ContinueWatchingUpdate,
  backPressed = false,
) {
  try {
    const { status } = await postRequestAuthenticated(apiConstants.UPDATE_CONTINUE_WATCHING_DATA, {
      ...record,
    });
    if (backPressed) store.dispatch(updateCwBackPress(true));
    if (status === true) store.dispatch(updateContinueWatching(record));
  } catch {
    // The next report makes up for it.
  }
}

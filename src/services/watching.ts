import { onConnectionBack } from '#/platform/network';
import { store } from '#/store';
import { setContinueWatchingData, updateContinueWatching } from '#/store/auth';
import { setSafeToFetchCWHistory } from '#/store/miscellaneous';
import type { ContinueWatchingEntry } from '#/store/records';
import { within } from '#/utils/timing';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import { type ApiEnvelope, isRefusal } from './failures';
import {
  type ContinueWatchingUpdate,
  dropSent,
  entryOf,
  forgetPlace,
  keepUnsent,
  rememberPlace,
  type UnsentPlace,
  unsentPlaces,
  type WatchHistoryEntry,
} from './places';
import { itemPage, toRailItems } from './records/railItem';
import {
  accepted,
  deleteRequestAuthenticated,
  getRequestAuthenticated,
  postRequestAuthenticated,
} from './requests';

/** What the viewer has begun and not finished. */
export async function fetchContinueWatchingRailData({ offset = 0, limit = 10 } = {}) {
  await sendUnsentPlaces();
  const answer: ApiEnvelope<{
    contentHistories?: ContinueWatchingEntry[];
    historyCount?: unknown;
    seeAll?: unknown;
  } | null> & { seeAllFlag?: unknown } = await accepted(
    getRequestAuthenticated(apiConstants.GET_CONTINUE_WATCHING_RAIL, {
      params: { limit, offset, region: envConfig.region },
    }),
  );
  const { contentHistories = [], historyCount = answer.count, seeAll } = answer.data ?? {};
  const earlier = offset > 0 ? store.getState().auth.continueWatchingData : [];
  store.dispatch(setContinueWatchingData([...earlier, ...contentHistories]));
  return itemPage(toRailItems(contentHistories), historyCount, seeAll, answer.seeAllFlag);
}

/** Forgets where the viewer left a title. */
export async function removeContentFromContinueWatching(title: { contentId: string }) {
  await accepted(deleteRequestAuthenticated(apiConstants.REMOVE_CONTINUE_WATCHING, title));
  forgetPlace(title.contentId);
}

export type { ContinueWatchingUpdate, WatchHistoryEntry };

/** The entry to go on with. */
export const primaryEntry = (history: WatchHistoryEntry[]) =>
  history.find(({ primary }) => primary);

async function fetchHistory(path: string, params: object) {
  const { data } = await accepted(
    getRequestAuthenticated<{ contentHistories?: WatchHistoryEntry[] }>(path, { params }),
  );
  const history = data?.contentHistories ?? [];
  history.forEach(rememberPlace);
  return history;
}

interface HistoryRequest {
  contentId: string;
  contentType?: string;
}

const fetchPlace = ({ contentId, contentType = 'VOD' }: HistoryRequest) =>
  fetchHistory(apiConstants.GET_WATCH_HISTORY_BY_CONTENT_ID, { contentId, contentType });

/** The resume points of a title. Nothing watched is an empty list; a rejection says that nobody knows. */
export async function getContinueWatchByContentId(title: HistoryRequest) {
  await sendUnsentPlaces();
  const newest = unsentPlaces().find(
    ({ record, isUnsure }) => record.contentId === title.contentId && !isUnsure,
  );
  return newest ? [{ ...entryOf(newest.record), isGuess: true }] : fetchPlace(title);
}

/** The episodes of a series that the viewer has watched; the last one is `primary`. */
export async function getContentRecentWatchHistory({
  contentId,
  contentType = 'VOD',
}: HistoryRequest) {
  await sendUnsentPlaces();
  return fetchHistory(apiConstants.GET_RECENTLY_WATCHED_CONTENT(contentId), {
    contentType,
    region: envConfig.region,
  });
}

/** Whether the viewer is further on already, by what another device has told. */
async function isOutdated({ record, former, isLate }: UnsentPlace) {
  const history = await fetchPlace(record);
  // Seen to the end there, or taken off the list.
  if (history.length === 0) return !!isLate && !!former;
  const there = primaryEntry(history)?.contentEditorial?.watchDuration ?? 0;
  return there !== former && there > (record.watchDuration ?? 0);
}

/** Resolves with false when the service has a better place. */
async function deliver(place: UnsentPlace) {
  const { record, isUnsure, isLate } = place;
  if ((isUnsure || isLate) && (await isOutdated(place))) return false;
  await accepted(
    // It may be the last that a page does.
    postRequestAuthenticated(
      apiConstants.UPDATE_CONTINUE_WATCHING_DATA,
      { ...record },
      { keepalive: true },
    ),
  );
  rememberPlace(entryOf(record));
  store.dispatch(updateContinueWatching(record));
  return true;
}

/** Under way, by title. */
const sending = new Map<string, Promise<boolean>>();

function send(place: UnsentPlace, after?: Promise<unknown>) {
  const { contentId } = place.record;
  const call = (after ? after.then(() => deliver(place)) : deliver(place))
    .then(
      (isKept) => {
        dropSent(place);
        return isKept;
      },
      (failure) => {
        // Asked again, the service would say the same.
        if (isRefusal(failure)) dropSent(place);
        return false;
      },
    )
    .finally(() => {
      if (sending.get(contentId) === call) sending.delete(contentId);
    });
  sending.set(contentId, call);
  return call;
}

/** Milliseconds that unsent places may hold up a request for the history. */
const TIMEOUT = 2000;

/** Sends the queue of unsent positions first, so that the next answer is up to date. Never rejects. */
async function sendUnsentPlaces() {
  const calls = unsentPlaces().map(
    (place) => sending.get(place.record.contentId) ?? send({ ...place, isLate: true }),
  );
  const areKept = await within(TIMEOUT, Promise.all(calls));
  return !!areKept?.includes(true);
}

let stopWaiting: (() => void) | undefined;

function sendWhenConnected() {
  stopWaiting ??= onConnectionBack(async () => {
    stopWaiting?.();
    stopWaiting = undefined;
    if (await sendUnsentPlaces()) tellHistoryIsUpToDate();
  });
}

/** Tells the pages below the player that they can ask for the history again. */
export const tellHistoryIsUpToDate = () => store.dispatch(setSafeToFetchCWHistory(true));

export interface UpdateOptions extends Omit<UnsentPlace, 'record'> {
  /** Tells the pages below the player afterwards. */
  isLeaving?: boolean;
  /** Arrives first: the title whose place comes last is the one to go on with. */
  after?: Promise<unknown>;
}

/** Keeps a position, on the device until the service has it. Resolves with whether it does; never rejects. */
export async function updateContinueWatchingData(
  record: ContinueWatchingUpdate,
  { isLeaving = false, after, ...doubts }: UpdateOptions = {},
) {
  const place = { record, ...doubts };
  keepUnsent(place);
  const isKept = await send(place, after);
  if (!isKept) sendWhenConnected();
  if (isLeaving) tellHistoryIsUpToDate();
  return isKept;
}

import { store } from '#/store';
import { setContinueWatchingData } from '#/store/auth';
import { setSafeToFetchCWHistory } from '#/store/miscellaneous';
import { within } from '#/utils/timing';
import type { RailItem } from '../records/railItem';
import {
  fetchBegun,
  fetchHistory,
  removePosition,
  type WatchedTitle,
  type WatchPosition,
} from './calls';
import { deliver, sendUnsent, setCertain } from './delivery';
import {
  cachedHistory,
  cacheHistory,
  currentOwner,
  lastWatchedIn,
  primaryEntry,
  withPosition,
} from './histories';
import { findUnsentTitle, keepUnsentTitle, titleIdOf, unsentTitlesOf } from './unsent';

export { primaryEntry };

/*
 * Keeps the positions of viewers in films and episodes. A running player's position is sent to the service at once and
 * stays in a queue on the device until the service has confirmed it. Positions that are left in the queue when the
 * player closes are sent later, but only if the viewer hasn't watched the same film or series on another device since.
 */

/** Milliseconds after which a page or player no longer waits for queued positions to be sent, or for the history. */
const TIMEOUT = 2000;

/**
 * Counts the players that have started. While a player runs, the cache has to keep the position at which the player has
 * resumed: `delivery.ts` compares it with the one at the service to notice another device. So a history that arrives
 * after a player has started is not cached.
 */
let startedPlayers = 0;

export const unsentPositions = () =>
  unsentTitlesOf(currentOwner()).flatMap(({ positions }) => positions);

/**
 * The cached history, updated with the positions that the service hasn't confirmed. Used while the service doesn't
 * respond.
 */
export const knownHistory = (titleId: string) =>
  unsentPositions()
    .filter((position) => [position.contentId, titleIdOf(position)].includes(titleId))
    .reduce(withPosition, cachedHistory(currentOwner(), titleId));

/**
 * Fetches the viewer's position in a film or an episode, or in each episode of a series. Rejects when the service
 * doesn't answer; callers can then use `knownHistory`.
 */
export async function fetchWatchHistory(title: WatchedTitle) {
  const owner = currentOwner();
  const playersBefore = startedPlayers;
  await within(TIMEOUT, sendUnsent());
  const history = await fetchHistory(title);
  if (playersBefore !== startedPlayers || owner !== currentOwner()) return history;
  for (const entry of history) {
    // In the history of a series, the episodes may lack their seconds. Such an entry must not replace a cached one.
    if (entry.contentId && entry.contentEditorial?.watchDuration !== undefined) {
      cacheHistory(owner, entry.contentId, [{ ...entry, primary: true }]);
    }
  }
  cacheHistory(owner, title.contentId, history);
  return knownHistory(title.contentId);
}

/** Returns the entry at which a starting player resumes, or the cached one if the service doesn't respond in time. */
export async function findPosition(contentId: string) {
  setCertain(contentId, false);
  const history = await within(TIMEOUT, fetchWatchHistory({ contentId })).catch(() => undefined);
  if (history) setCertain(contentId, true);
  startedPlayers += 1;
  return primaryEntry(history ?? knownHistory(contentId));
}

/**
 * Call this when a player resumes after a pause. The viewer may have used another device in the meantime, so the
 * position at the service is fetched before the next one is sent.
 */
export const viewerWasAway = (contentId: string) => setCertain(contentId, false);

/** Returns the newest entry that the service had for a film or a series before the viewer resumed it on this device. */
function lastKnown(owner: string, titleId: string) {
  const last = lastWatchedIn(cachedHistory(owner, titleId));
  // In the history of a series, the episodes may lack their seconds. The history of the episode itself contains them,
  // and was fetched when the player started.
  return (last && lastWatchedIn(cachedHistory(owner, last.contentId))) ?? last;
}

/** Sends a position to the service. It stays in the queue until the service has confirmed it. */
export function keepPosition(position: WatchPosition) {
  const owner = currentOwner();
  const titleId = titleIdOf(position);
  const { expected, positions } = findUnsentTitle(owner, titleId) ?? {
    expected: [lastKnown(owner, titleId)],
    positions: [],
  };
  const others = positions.filter(({ contentId }) => contentId !== position.contentId);
  keepUnsentTitle({ owner, titleId, expected, positions: [...others, position] });
  deliver(owner, position);
}

/**
 * Call this when a player has closed. Rails with the watch history are fetched again after its last position was sent.
 */
export async function playerLeft() {
  await sendUnsent();
  store.dispatch(setSafeToFetchCWHistory(true));
}

export async function fetchContinueWatchingRailData({ offset = 0, limit = 10 } = {}) {
  await within(TIMEOUT, sendUnsent());
  const { history, page } = await fetchBegun({ offset, limit });
  const earlier = offset > 0 ? store.getState().auth.continueWatchingData : [];
  store.dispatch(setContinueWatchingData([...earlier, ...history]));
  return page;
}

/** Removes a film, or all episodes of a series, from the watch history. */
export async function removeContentFromContinueWatching({ id, episodeId }: RailItem) {
  const owner = currentOwner();
  const begun = episodeId ? await fetchHistory({ contentId: id, isSeries: true }) : [];
  const ids = [...new Set([episodeId ?? id, ...begun.map(({ contentId = '' }) => contentId)])];
  await Promise.all(ids.map(removePosition));
  keepUnsentTitle({ owner, titleId: id, expected: [], positions: [] });
  for (const contentId of [id, ...ids]) cacheHistory(owner, contentId, []);
}

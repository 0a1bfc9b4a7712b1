import { store } from '#/store';
import { setContinueWatchingData } from '#/store/auth';
import { within } from '#/utils/timing';
import type { WatchHistoryEntry } from '../readers/history';
import type { RailItem } from '../readers/railItem';
import {
  fetchBegun,
  fetchHistory,
  removePosition,
  type WatchedTitle,
  type WatchPosition,
} from './calls';
import { deliver, removeSeries, sendUnsent } from './delivery';
import {
  cachedHistory,
  cacheHistory,
  currentOwner,
  isWatched,
  lastEntry,
  lastWatchedIn,
  primaryEntry,
  withPosition,
} from './histories';
import { findUnsentTitle, keepUnsentTitle, titleIdOf, unsentTitlesOf } from './unsent';

export { isWatched, lastEntry, primaryEntry, sendUnsent };

/*
 * The viewer's positions in films and episodes. Each position stays in a queue on the device until the service has
 * confirmed it, even if the app is closed in the meantime.
 */

/** Milliseconds after which pages and players stop waiting for the service. */
const TIMEOUT = 2000;
/** Players wait longer for the position in a title that the viewer has begun, because it would start from the beginning. */
const TIMEOUT_IF_BEGUN = 8000;

let startedPlayers = 0;

export const unsentPositions = () =>
  unsentTitlesOf(currentOwner()).flatMap(({ positions }) => positions);

const withUnsent = (titleId: string, history: WatchHistoryEntry[]) =>
  unsentPositions()
    .filter((position) => [position.contentId, titleIdOf(position)].includes(titleId))
    .reduce(withPosition, history);

/**
 * The cached history, updated with the positions that the service hasn't confirmed. Used while the service doesn't
 * respond.
 */
export const knownHistory = (titleId: string) =>
  withUnsent(titleId, cachedHistory(currentOwner(), titleId));

/**
 * Fetches the viewer's position in a film or an episode, or in each episode of a series. Rejects when the service
 * doesn't answer; callers can then use `knownHistory`.
 */
export async function fetchWatchHistory(title: WatchedTitle) {
  const owner = currentOwner();
  const playersBefore = startedPlayers;
  await within(TIMEOUT, sendUnsent());
  const history = await fetchHistory(title);
  if (owner !== currentOwner()) return history;
  // If a player has started in the meantime, the cache must keep the position at which the player resumed. Otherwise
  // `delivery.ts` wouldn't notice that the viewer has used another device since.
  if (playersBefore === startedPlayers) {
    for (const entry of history) {
      // The history of a series may lack the `watchDuration` of an episode. The cached one is kept then.
      if (entry.contentId && entry.contentEditorial?.watchDuration !== undefined) {
        cacheHistory(owner, entry.contentId, [{ ...entry, primary: true }]);
      }
    }
    cacheHistory(owner, title.contentId, history);
  }
  return withUnsent(title.contentId, history);
}

/**
 * Returns the entry at which a starting player resumes. `isGuess`: the service hasn't responded in time, so the entry
 * comes from the cache.
 */
export async function findPosition(title: WatchedTitle) {
  const { contentId, seriesId = contentId } = title;
  const isBegun = [
    ...[contentId, seriesId].flatMap(knownHistory),
    // Banners on the home page open the player without the details page, so the film's own history is unknown.
    ...store.getState().auth.continueWatchingData,
  ].some((entry) => entry.contentId === contentId);
  const timeout = isBegun ? TIMEOUT_IF_BEGUN : TIMEOUT;
  const history = await within(timeout, fetchWatchHistory(title)).catch(() => undefined);
  startedPlayers += 1;
  return { entry: primaryEntry(history ?? knownHistory(contentId)), isGuess: !history };
}

/**
 * Sends a position to the service. It stays in the queue until the service has confirmed it.
 *
 * If the player stood still for a while, `hasPlayedLast` is false: the position is then dropped if the viewer has played
 * the film or series on another device in the meantime.
 */
export function keepPosition(position: WatchPosition, hasPlayedLast = true) {
  const owner = currentOwner();
  const titleId = titleIdOf(position);
  const { expected, positions } = findUnsentTitle(owner, titleId) ?? {
    expected: [lastWatchedIn(cachedHistory(owner, titleId))],
    positions: [],
  };
  const others = positions.filter(({ contentId }) => contentId !== position.contentId);
  keepUnsentTitle({ owner, titleId, expected, positions: [...others, position] });
  deliver(owner, position, hasPlayedLast);
}

let lastSending = Promise.resolve();

/** Sends the last position of a closed player. */
export function playerLeft() {
  lastSending = sendUnsent();
  return lastSending;
}

/** Resolves when closed players have sent their last position. Until then, the service's watch history is outdated. */
export const lastPositionSent = () => lastSending;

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
  await (episodeId ? removeSeries(owner, id, episodeId) : removePosition(id));
  keepUnsentTitle({ owner, titleId: id, expected: [], positions: [] });
  cacheHistory(owner, id, []);
}

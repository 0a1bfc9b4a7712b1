import { store } from '#/store';
import { setContinueWatchingData, updateContinueWatching } from '#/store/auth';
import { setSafeToFetchCWHistory } from '#/store/miscellaneous';
import { selectCurrentProfile, selectSubscriber } from '#/store/selectors';
import { within } from '#/utils/timing';
import { isRefusal, ServiceFailure } from '../failures';
import type { WatchHistoryEntry } from '../records/history';
import type { RailItem } from '../records/railItem';
import {
  fetchBegun,
  fetchHistory,
  removePosition,
  sendPosition,
  type WatchedTitle,
  type WatchPosition,
} from './calls';
import { isExpected, isOvertaken } from './rules';
import {
  findUnsentTitle,
  keepUnsentTitle,
  type LastWatched,
  type UnsentTitle,
  unsentTitlesOf,
} from './unsent';

/*
 * Keeps how far viewers got in films and episodes. A running player's position goes to the service at once, and stays
 * on the device until the service has confirmed it. What is left over from an earlier player is sent only if nobody has
 * gone on with the film or series on another device meanwhile; otherwise it is forgotten.
 */

/** Pages and players don't wait longer for the history. In milliseconds. */
const TIMEOUT = 2000;

const currentOwner = () => {
  const state = store.getState();
  return `${selectSubscriber(state)?.customerId} ${selectCurrentProfile(state)?.profileId}`;
};

/** The key of a film, an episode or a series in the caches below. */
const keyOf = (contentId: string, owner = currentOwner()) => `${owner} ${contentId}`;

/** A cache of what the service had when its viewer went on here, and of what it has confirmed since. */
const histories = new Map<string, WatchHistoryEntry[]>();

/** Films and episodes whose position at the service can't have been changed by another device. */
const certain = new Set<string>();

/** Counts the players that have started. A history that arrives after a start isn't what that player went on from. */
let players = 0;

/** The entry to go on with: of a series, the episode watched last. */
export const primaryEntry = (history: WatchHistoryEntry[]) =>
  history.find(({ primary }) => primary);

const secondsIn = (history: WatchHistoryEntry[]) =>
  primaryEntry(history)?.contentEditorial?.watchDuration ?? 0;

/** The history as the service has it after the position has arrived there. */
function withPosition(history: WatchHistoryEntry[], position: WatchPosition): WatchHistoryEntry[] {
  const { contentId, watchDuration, contentDuration, episode, ...tracks } = position;
  const known = history.find((entry) => entry.contentId === contentId);
  const others = history.filter((entry) => entry !== known);
  if (watchDuration === 0) return others;
  const entry = {
    ...tracks,
    contentId,
    primary: true,
    progress: contentDuration ? (watchDuration / contentDuration) * 100 : known?.progress,
    contentEditorial: { ...known?.contentEditorial, ...episode, id: contentId, watchDuration },
  };
  return [...others.map((other) => ({ ...other, primary: false })), entry];
}

const lastWatchedIn = (history: WatchHistoryEntry[]): LastWatched | null => {
  const { contentId, contentEditorial } = primaryEntry(history) ?? history.at(-1) ?? {};
  return contentId ? { contentId, watchDuration: contentEditorial?.watchDuration } : null;
};

/** A series is one title: its viewers go on with it, not with each of its episodes. */
const titleIdOf = ({ contentId, episode }: WatchPosition) => episode?.seriesId ?? contentId;

const isSame = (one: WatchPosition, other: WatchPosition) =>
  JSON.stringify(one) === JSON.stringify(other);

/** Requests carry the current profile's id: after a change of profile a position would reach the wrong history. */
function checkOwner(owner: string) {
  if (owner !== currentOwner()) throw new Error('Another profile is watching now');
}

/** Takes positions off the queue. A newer one of the same film or episode stays. */
function dropUnsent(owner: string, titleId: string, done: WatchPosition[]) {
  const title = findUnsentTitle(owner, titleId);
  if (!title) return;
  const positions = title.positions.filter((one) => !done.some((other) => isSame(one, other)));
  keepUnsentTitle({ ...title, positions });
}

const isAnswered = (failure: unknown) => failure instanceof ServiceFailure && !failure.noAnswer;

/** Brings one position to the service. Rejects, and leaves it in the queue, when the service doesn't answer. */
async function send(owner: string, position: WatchPosition) {
  checkOwner(owner);
  const titleId = titleIdOf(position);
  const isBegun = position.watchDuration > 0;
  const historyAfter = (id: string) =>
    withPosition(histories.get(keyOf(id, owner)) ?? [], position);
  const last = lastWatchedIn(historyAfter(titleId));
  const expect = (expected: UnsentTitle['expected']) => {
    const title = findUnsentTitle(owner, titleId);
    if (title) keepUnsentTitle({ ...title, expected });
  };
  const before = findUnsentTitle(owner, titleId)?.expected ?? [];
  // Kept before the request leaves: its answer may get lost, or the browser's page close before it comes. An unwatched
  // title then isn't expected any more: it may have been watched to its end on another device.
  expect([...before.filter((one) => one !== null), last]);
  try {
    await (isBegun ? sendPosition(position) : removePosition(position.contentId));
  } catch (failure) {
    if (!isAnswered(failure)) throw failure;
    expect(before);
    if (!isRefusal(failure)) throw failure;
    // The service would refuse it again.
    return dropUnsent(owner, titleId, [position]);
  }
  expect([last]);
  dropUnsent(owner, titleId, [position]);
  for (const id of new Set([position.contentId, titleId])) {
    histories.set(keyOf(id, owner), historyAfter(id));
  }
  if (isBegun && owner === currentOwner()) store.dispatch(updateContinueWatching(position));
}

function fetchHistoryOf(owner: string, title: WatchedTitle) {
  checkOwner(owner);
  return fetchHistory(title);
}

async function fetchLastWatched(owner: string, title: WatchedTitle) {
  const last = lastWatchedIn(await fetchHistoryOf(owner, title));
  if (!last || last.watchDuration !== undefined) return last;
  return lastWatchedIn(await fetchHistoryOf(owner, { contentId: last.contentId }));
}

/** Sends what earlier players left of a title, or forgets it if another device has gone on with the title. */
async function sendLeftOver(owner: string, { titleId, expected, positions }: UnsentTitle) {
  const isSeries = positions.some(({ contentId }) => contentId !== titleId);
  const last = await fetchLastWatched(owner, { contentId: titleId, isSeries });
  if (!isExpected(expected, last)) return dropUnsent(owner, titleId, positions);
  for (const position of positions) await send(owner, position);
}

/** Sends the position of a running player, unless its viewer got further on another device. */
async function report(owner: string, position: WatchPosition) {
  const { contentId, watchDuration } = position;
  const title = findUnsentTitle(owner, titleIdOf(position));
  const index = title?.positions.findIndex((one) => isSame(one, position)) ?? -1;
  // Without it a newer position has taken its place in the queue.
  if (!title || index < 0) return;
  const key = keyOf(contentId, owner);
  try {
    if (index > 0)
      await sendLeftOver(owner, { ...title, positions: title.positions.slice(0, index) });
    if (!certain.has(key)) {
      const found = secondsIn(await fetchHistoryOf(owner, { contentId }));
      const sent = title.expected.filter((last) => last?.contentId === contentId);
      const expected = [
        secondsIn(histories.get(key) ?? []),
        ...sent.map((last) => last?.watchDuration ?? 0),
      ];
      if (isOvertaken(watchDuration, { expected, found })) {
        // Watched to its end on another device: from the next report on, the viewer watches it again.
        if (found === 0) histories.delete(key);
        return dropUnsent(owner, title.titleId, [position]);
      }
    }
    await send(owner, position);
    certain.add(key);
  } catch {
    certain.delete(key);
  }
}

let lastTask: Promise<void> = Promise.resolve();

/** Runs tasks one after the other: the title that is sent last is the one that its viewer goes on with. */
function inTurn(task: () => Promise<void>) {
  lastTask = lastTask.then(task);
  return lastTask;
}

let waitingFlush: Promise<void> | undefined;

/** Resolves when everything that can be sent has been sent. Never rejects: what fails waits for the next call. */
function sendUnsent() {
  waitingFlush ??= inTurn(async () => {
    waitingFlush = undefined;
    const owner = currentOwner();
    for (const title of unsentTitlesOf(owner)) await sendLeftOver(owner, title).catch(() => {});
  });
  return waitingFlush;
}

/** The positions of the current viewer that the service hasn't confirmed yet. */
export const unsentPositions = () =>
  unsentTitlesOf(currentOwner()).flatMap(({ positions }) => positions);

/** The history of a title as far as this device knows it, for the time when the service doesn't answer. */
export const knownHistory = (titleId: string) =>
  unsentPositions()
    .filter((position) => [position.contentId, titleIdOf(position)].includes(titleId))
    .reduce(withPosition, histories.get(keyOf(titleId)) ?? []);

/**
 * Fetches how far the viewer got in a film or an episode, or in the episodes of a series. Rejects when the service
 * doesn't answer: callers can then use `knownHistory`.
 */
export async function fetchWatchHistory(title: WatchedTitle) {
  const playersBefore = players;
  const owner = currentOwner();
  await within(TIMEOUT, sendUnsent());
  const history = await fetchHistory(title);
  if (playersBefore !== players || owner !== currentOwner()) return history;
  for (const entry of history) {
    // Lists of episodes may leave the seconds out.
    if (entry.contentId && entry.contentEditorial?.watchDuration !== undefined) {
      histories.set(keyOf(entry.contentId), [{ ...entry, primary: true }]);
    }
  }
  histories.set(keyOf(title.contentId), history);
  return knownHistory(title.contentId);
}

/** For a player that starts: the entry that its viewer goes on from, if the service names it in time. */
export async function findPosition(contentId: string) {
  const key = keyOf(contentId);
  viewerWasAway(contentId);
  const history = await within(TIMEOUT, fetchWatchHistory({ contentId })).catch(() => undefined);
  if (history) certain.add(key);
  players += 1;
  return primaryEntry(history ?? knownHistory(contentId));
}

/** For a player that goes on after a pause: its viewer may have watched the title on another device meanwhile. */
export function viewerWasAway(contentId: string) {
  const key = keyOf(contentId);
  // In turn, because a report from before the pause may still be waiting for its answer.
  inTurn(async () => {
    certain.delete(key);
  });
}

/** What the service had as last watched of a film or a series when the viewer went on with it here. */
function lastKnown(titleId: string) {
  const last = lastWatchedIn(histories.get(keyOf(titleId)) ?? []);
  // The list of a series' episodes may lack the seconds, which the player has asked for since.
  return (last && lastWatchedIn(histories.get(keyOf(last.contentId)) ?? [])) ?? last;
}

/** Sends how far the viewer got. It stays on the device until the service has confirmed it. */
export function keepPosition(position: WatchPosition) {
  const owner = currentOwner();
  const titleId = titleIdOf(position);
  const { expected, positions } = findUnsentTitle(owner, titleId) ?? {
    expected: [lastKnown(titleId)],
    positions: [],
  };
  const others = positions.filter(({ contentId }) => contentId !== position.contentId);
  keepUnsentTitle({ owner, titleId, expected, positions: [...others, position] });
  inTurn(() => report(owner, position));
}

/** A player has closed. Once its last position has arrived, the pages below it fetch the history again. */
export async function playerLeft() {
  await sendUnsent();
  store.dispatch(setSafeToFetchCWHistory(true));
}

/** Fetches what the viewer has begun and not finished. */
export async function fetchContinueWatchingRailData({ offset = 0, limit = 10 } = {}) {
  await within(TIMEOUT, sendUnsent());
  const { history, page } = await fetchBegun({ offset, limit });
  const earlier = offset > 0 ? store.getState().auth.continueWatchingData : [];
  store.dispatch(setContinueWatchingData([...earlier, ...history]));
  return page;
}

/** Removes a film, or all episodes of a series, from what the viewer has begun. */
export async function removeContentFromContinueWatching({ id, episodeId }: RailItem) {
  const owner = currentOwner();
  const begun = episodeId ? await fetchHistory({ contentId: id, isSeries: true }) : [];
  const ids = [...new Set([episodeId ?? id, ...begun.map(({ contentId = '' }) => contentId)])];
  await Promise.all(ids.map(removePosition));
  keepUnsentTitle({ owner, titleId: id, expected: [], positions: [] });
  for (const contentId of [id, ...ids]) histories.delete(keyOf(contentId, owner));
}

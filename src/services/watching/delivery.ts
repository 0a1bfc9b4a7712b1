import { store } from '#/store';
import { updateContinueWatching } from '#/store/auth';
import { fetchEpisodeData } from '../content';
import { isAnswered, isFinalRefusal } from '../failures';
import {
  fetchHistory,
  removePosition,
  sendPosition,
  type WatchedTitle,
  type WatchPosition,
} from './calls';
import {
  cachedHistory,
  cacheHistory,
  currentOwner,
  lastEntry,
  lastWatchedIn,
  secondsIn,
  withPosition,
} from './histories';
import {
  dropSent,
  dropUnsent,
  findUnsentTitle,
  isExpected,
  isSamePosition,
  keepUnsentTitle,
  titleIdOf,
  type UnsentTitle,
  unsentTitlesOf,
} from './unsent';

/* Sends the positions that `unsent.ts` stores, unless the viewer has played the title on another device since. */

/**
 * Requests contain the current profile's id, so after a change of profile a position would end up in the wrong history.
 */
function checkOwner(owner: string) {
  if (owner !== currentOwner()) throw new Error('Another profile is watching now');
}

function fetchHistoryOf(owner: string, title: WatchedTitle) {
  checkOwner(owner);
  return fetchHistory(title);
}

/**
 * Removes all episodes of a series from the history. If the service lists none, removes `episodeId` and those that this
 * device knows: the service may have refused the list by mistake.
 */
export async function removeSeries(owner: string, seriesId: string, episodeId: string) {
  const remove = async (contentId = '') => {
    checkOwner(owner);
    await removePosition(contentId);
    cacheHistory(owner, contentId, []);
  };
  const listed = await fetchHistoryOf(owner, { contentId: seriesId, isSeries: true });
  const history = listed.length > 0 ? listed : cachedHistory(owner, seriesId);
  const newest = lastEntry(listed)?.contentId ?? episodeId;
  const others = history.filter(({ contentId }) => contentId !== newest);
  await Promise.all(others.map(({ contentId }) => remove(contentId)));
  // Removed last: if a request fails, the newest entry is still the expected one, so that the rest is removed later.
  await remove(newest);
  cacheHistory(owner, seriesId, []);
}

/**
 * A new episode may have been published since the last one began to play. The series then stays in the history, and
 * goes on with the new episode.
 */
async function checkEnd(position: WatchPosition): Promise<WatchPosition> {
  const { contentId, contentDuration = 0, episode } = position;
  if (!episode?.endsSeries) return position;
  const next = await fetchEpisodeData({ contentId, state: 'NEXT' }).catch((failure) => {
    if (!isAnswered(failure)) throw failure;
  });
  return next
    ? { ...position, watchDuration: contentDuration, episode: { ...episode, endsSeries: false } }
    : position;
}

/** Whether a position that is only a guess would overwrite one that this device doesn't know. */
async function isUnknownHere(owner: string, position: WatchPosition) {
  if (!position.isGuess || !position.episode) return false;
  const { contentId, episode } = position;
  const { seriesId } = episode;
  const watchDuration = secondsIn(await fetchHistoryOf(owner, { contentId, seriesId }));
  if (watchDuration === secondsIn(cachedHistory(owner, contentId))) return false;
  const { expected = [] } = findUnsentTitle(owner, seriesId) ?? {};
  return !isExpected(expected, { contentId, watchDuration });
}

async function send(owner: string, unsent: WatchPosition) {
  if (await isUnknownHere(owner, unsent)) return dropUnsent(owner, titleIdOf(unsent), [unsent]);
  const position = await checkEnd(unsent);
  // Only now, because the viewer may have switched to another profile during these requests.
  checkOwner(owner);
  const titleId = titleIdOf(position);
  const isBegun = position.watchDuration > 0;
  const historyAfter = (id: string) => withPosition(cachedHistory(owner, id), position);
  const last = lastWatchedIn(historyAfter(titleId));
  const storeExpected = (expected: UnsentTitle['expected']) => {
    const title = findUnsentTitle(owner, titleId);
    if (title) keepUnsentTitle({ ...title, expected });
  };
  const before = findUnsentTitle(owner, titleId)?.expected ?? [];
  // Stored before the request is sent, because the browser's page may close before the response arrives. From the first
  // report on, `null` (no entry) is no longer expected: it means that the viewer has finished watching on another device.
  // Only if earlier reports got no response, it stays expected, because this one may get lost, too.
  storeExpected(before.some((one) => one !== null) ? [...before, last] : [last]);
  try {
    if (isBegun) await sendPosition(position);
    else if (position.episode?.endsSeries) await removeSeries(owner, titleId, position.contentId);
    else await removePosition(position.contentId);
  } catch (failure) {
    // Without a response, it is unknown whether the service has saved `last`, so the old entries stay expected, too.
    storeExpected(isAnswered(failure) ? before : [...before, last]);
    if (!isFinalRefusal(failure)) throw failure;
    // Dropped, because a retry would be refused again.
    return dropUnsent(owner, titleId, [unsent]);
  }
  storeExpected([last]);
  dropSent(owner, titleId, unsent);
  for (const id of new Set([position.contentId, titleId])) {
    cacheHistory(owner, id, historyAfter(id));
  }
  if (isBegun && owner === currentOwner()) store.dispatch(updateContinueWatching(position));
}

/** Whether the newest entry of the film or series is still the one that this device knows. */
async function isLastWatchedHere(owner: string, { titleId, expected, positions }: UnsentTitle) {
  const isSeries = positions.some(({ contentId }) => contentId !== titleId);
  const last = lastWatchedIn(await fetchHistoryOf(owner, { contentId: titleId, isSeries }));
  if (!last || last.watchDuration !== undefined) return isExpected(expected, last);
  const own = await fetchHistoryOf(owner, { contentId: last.contentId, seriesId: titleId });
  return isExpected(expected, { ...last, watchDuration: secondsIn(own) });
}

/** Sends positions, or drops them if the viewer has used another device since. */
async function sendIfLast(owner: string, title: UnsentTitle) {
  const { titleId, positions } = title;
  if (!(await isLastWatchedHere(owner, title))) return dropUnsent(owner, titleId, positions);
  for (const position of positions) {
    await send(owner, position).catch((failure) => {
      // After an error response, the next episode's position may still be accepted.
      if (!isAnswered(failure)) throw failure;
    });
  }
}

async function sendCurrent(owner: string, position: WatchPosition, hasPlayedLast: boolean) {
  const title = findUnsentTitle(owner, titleIdOf(position));
  const index = title?.positions.findIndex((one) => isSamePosition(one, position)) ?? -1;
  // A newer position has replaced this one in the queue.
  if (!title || index < 0) return;
  const waiting = title.positions.slice(0, hasPlayedLast ? index : index + 1);
  if (waiting.length > 0) await sendIfLast(owner, { ...title, positions: waiting });
  if (hasPlayedLast) await send(owner, position);
}

let lastTask: Promise<void> = Promise.resolve();

/** Runs tasks one after the other, because the service treats the position that arrives last as the newest one. */
function inTurn(task: () => Promise<void>) {
  lastTask = lastTask.then(task, task);
  return lastTask;
}

/** Sends the position of an open player. `hasPlayedLast`: no other device can have played the title since. */
export const deliver = (owner: string, position: WatchPosition, hasPlayedLast: boolean) =>
  inTurn(() => sendCurrent(owner, position, hasPlayedLast).catch(() => {}));

let waitingFlush: Promise<void> | undefined;

/**
 * Sends the queued positions of the current profile. Never rejects: a position that can't be sent stays in the queue.
 */
export function sendUnsent() {
  waitingFlush ??= inTurn(async () => {
    waitingFlush = undefined;
    const owner = currentOwner();
    for (const title of unsentTitlesOf(owner)) await sendIfLast(owner, title).catch(() => {});
  });
  return waitingFlush;
}

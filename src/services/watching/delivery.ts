import { store } from '#/store';
import { updateContinueWatching } from '#/store/auth';
import { isAnswered, isRefusal } from '../failures';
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
  keyOf,
  lastEntry,
  lastWatchedIn,
  secondsIn,
  withPosition,
} from './histories';
import { isExpected, isOvertaken } from './rules';
import {
  dropSent,
  dropUnsent,
  findUnsentTitle,
  isSamePosition,
  keepUnsentTitle,
  titleIdOf,
  type UnsentTitle,
  unsentTitlesOf,
} from './unsent';

/* Sends the positions that `unsent.ts` stores, unless the viewer got further on another device. */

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

/** Removes all episodes of a series from the history, also `episodeId` if the service doesn't list any. */
export async function removeSeries(owner: string, seriesId: string, episodeId: string) {
  const remove = async (contentId = '') => {
    checkOwner(owner);
    await removePosition(contentId);
    cacheHistory(owner, contentId, []);
  };
  const history = await fetchHistoryOf(owner, { contentId: seriesId, isSeries: true });
  const newest = lastEntry(history)?.contentId ?? episodeId;
  const others = history.filter(({ contentId }) => contentId !== newest);
  await Promise.all(others.map(({ contentId }) => remove(contentId)));
  // Removed last: if a request fails, the newest entry is still the expected one, so that the rest is removed later.
  await remove(newest);
  cacheHistory(owner, seriesId, []);
}

async function send(owner: string, position: WatchPosition) {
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
  // Stored before the request is sent, because the browser's page may close before the response arrives.
  storeExpected([
    // `null` (no entry) is left out: if the service has no entry after this request, the viewer has finished watching
    // on another device.
    ...before.filter((one) => one !== null),
    last,
  ]);
  try {
    if (isBegun) await sendPosition(position);
    else if (position.episode?.endsSeries) await removeSeries(owner, titleId, position.contentId);
    else await removePosition(position.contentId);
  } catch (failure) {
    // Without a response, it is unknown whether the service has saved `last`, so the old entries stay expected, too.
    storeExpected(isAnswered(failure) ? before : [...before, last]);
    if (!isRefusal(failure)) throw failure;
    // Dropped, because a retry would be refused again.
    return dropUnsent(owner, titleId, [position]);
  }
  storeExpected([last]);
  dropSent(owner, titleId, position);
  for (const id of new Set([position.contentId, titleId])) {
    cacheHistory(owner, id, historyAfter(id));
  }
  if (isBegun && owner === currentOwner()) store.dispatch(updateContinueWatching(position));
}

async function fetchLastWatched(owner: string, title: WatchedTitle) {
  const last = lastWatchedIn(await fetchHistoryOf(owner, title));
  if (!last || last.watchDuration !== undefined) return last;
  return lastWatchedIn(await fetchHistoryOf(owner, { contentId: last.contentId }));
}

/** Sends queued positions, or drops them if the viewer has used another device since. */
async function sendLeftOver(owner: string, { titleId, expected, positions }: UnsentTitle) {
  const isSeries = positions.some(({ contentId }) => contentId !== titleId);
  const last = await fetchLastWatched(owner, { contentId: titleId, isSeries });
  if (!isExpected(expected, last)) return dropUnsent(owner, titleId, positions);
  for (const position of positions) {
    await send(owner, position).catch((failure) => {
      // After an error response, the next episode's position may still be accepted.
      if (!isAnswered(failure)) throw failure;
    });
  }
}

/** Films and episodes that no other device can have continued, so that `isFurtherElsewhere` needn't ask the service. */
const knownAtService = new Set<string>();

async function isFurtherElsewhere(
  owner: string,
  { contentId, watchDuration }: WatchPosition,
  title: UnsentTitle,
) {
  if (knownAtService.has(keyOf(owner, contentId))) return false;
  const found = secondsIn(await fetchHistoryOf(owner, { contentId }));
  const sent = title.expected.filter((last) => last?.contentId === contentId);
  const expected = [
    secondsIn(cachedHistory(owner, contentId)),
    ...sent.map((last) => last?.watchDuration ?? 0),
  ];
  const isFurther = isOvertaken(watchDuration, { expected, found });
  // The viewer has finished the film or episode on another device. If they keep watching here nevertheless, the emptied
  // cache lets `deliver` send their next position.
  if (isFurther && found === 0) cacheHistory(owner, contentId, []);
  return isFurther;
}

async function sendCurrent(owner: string, position: WatchPosition) {
  const title = findUnsentTitle(owner, titleIdOf(position));
  const index = title?.positions.findIndex((one) => isSamePosition(one, position)) ?? -1;
  // A newer position has replaced this one in the queue.
  if (!title || index < 0) return;
  const key = keyOf(owner, position.contentId);
  try {
    const earlier = title.positions.slice(0, index);
    if (earlier.length > 0) await sendLeftOver(owner, { ...title, positions: earlier });
    if (await isFurtherElsewhere(owner, position, title)) {
      return dropUnsent(owner, title.titleId, [position]);
    }
    await send(owner, position);
    knownAtService.add(key);
  } catch {
    knownAtService.delete(key);
  }
}

let lastTask: Promise<void> = Promise.resolve();

/** Runs tasks one after the other, because the service treats the position that arrives last as the newest one. */
function inTurn(task: () => Promise<void>) {
  lastTask = lastTask.then(task);
  return lastTask;
}

/** Sends the position of a running player, unless the viewer got further on another device. */
export const deliver = (owner: string, position: WatchPosition) =>
  inTurn(() => sendCurrent(owner, position));

/**
 * Call this when a player is used again after a pause, so that it doesn't overwrite a later position from another
 * device.
 */
export const forgetKnownAtService = () => inTurn(async () => knownAtService.clear());

export const setKnownAtService = (contentId: string, isKnown: boolean) => {
  const key = keyOf(currentOwner(), contentId);
  // Queued, because an earlier `deliver` may still be pending, and would change `knownAtService` afterwards.
  return inTurn(async () => {
    if (isKnown) knownAtService.add(key);
    else knownAtService.delete(key);
  });
};

let waitingFlush: Promise<void> | undefined;

/**
 * Sends the queued positions of the current profile. Never rejects: a position that can't be sent stays in the queue.
 */
export function sendUnsent() {
  waitingFlush ??= inTurn(async () => {
    waitingFlush = undefined;
    const owner = currentOwner();
    for (const title of unsentTitlesOf(owner)) await sendLeftOver(owner, title).catch(() => {});
  });
  return waitingFlush;
}

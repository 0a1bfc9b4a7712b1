import { store } from '#/store';
import { updateContinueWatching } from '#/store/auth';
import { isRefusal, ServiceFailure } from '../failures';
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
  lastWatchedIn,
  secondsIn,
  withPosition,
} from './histories';
import { isExpected, isOvertaken } from './rules';
import {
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

const isAnswered = (failure: unknown) => failure instanceof ServiceFailure && !failure.noAnswer;

/** The position stays in the queue if a retry may succeed. */
async function send(owner: string, position: WatchPosition) {
  checkOwner(owner);
  const titleId = titleIdOf(position);
  const isBegun = position.watchDuration > 0;
  const historyAfter = (id: string) => withPosition(cachedHistory(owner, id), position);
  const last = lastWatchedIn(historyAfter(titleId));
  const expect = (expected: UnsentTitle['expected']) => {
    const title = findUnsentTitle(owner, titleId);
    if (title) keepUnsentTitle({ ...title, expected });
  };
  const before = findUnsentTitle(owner, titleId)?.expected ?? [];
  // If the page closes now, the request still arrives, but its response doesn't. At the next start the service should
  // have `last`. If it has no entry (null), the viewer has finished the film or series on another device.
  expect([...before.filter((one) => one !== null), last]);
  try {
    await (isBegun ? sendPosition(position) : removePosition(position.contentId));
  } catch (failure) {
    // Without a response, the newest entry at the service may be the old one or the new one, so both are expected.
    expect(isAnswered(failure) ? before : [...before, last]);
    if (!isRefusal(failure)) throw failure;
    // Dropped, because a retry would be refused again.
    return dropUnsent(owner, titleId, [position]);
  }
  expect([last]);
  dropUnsent(owner, titleId, [position]);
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
  for (const position of positions) await send(owner, position);
}

/** Keys of films and episodes whose next position is sent without fetching the position at the service first. */
const checked = new Set<string>();

async function isFurtherElsewhere(
  owner: string,
  { contentId, watchDuration }: WatchPosition,
  title: UnsentTitle,
) {
  if (checked.has(keyOf(owner, contentId))) return false;
  const found = secondsIn(await fetchHistoryOf(owner, { contentId }));
  const sent = title.expected.filter((last) => last?.contentId === contentId);
  const expected = [
    secondsIn(cachedHistory(owner, contentId)),
    ...sent.map((last) => last?.watchDuration ?? 0),
  ];
  const isFurther = isOvertaken(watchDuration, { expected, found });
  // The film or episode was finished on another device, so this position is dropped. If the viewer keeps watching here,
  // the empty cache makes `isOvertaken` accept the next one.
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
    checked.add(key);
  } catch {
    checked.delete(key);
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
 * Pass false if the viewer may have used another device: the position at the service is then fetched before the next
 * one is sent.
 */
export const setChecked = (contentId: string, isChecked: boolean) => {
  const key = keyOf(currentOwner(), contentId);
  // Queued, because an earlier `deliver` may still be pending, and would change `checked` afterwards.
  return inTurn(async () => {
    if (isChecked) checked.add(key);
    else checked.delete(key);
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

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

/* Sends the queue of `unsent.ts` to the service. */

/** Requests carry the current profile's id. After a change of profile, a position would reach the wrong history. */
function checkOwner(owner: string) {
  if (owner !== currentOwner()) throw new Error('Another profile is watching now');
}

function fetchHistoryOf(owner: string, title: WatchedTitle) {
  checkOwner(owner);
  return fetchHistory(title);
}

const isAnswered = (failure: unknown) => failure instanceof ServiceFailure && !failure.noAnswer;

/** Sends one position. It is removed from the queue unless the service doesn't answer or is out of order. */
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
  // Stored before the request, because its answer may get lost, or the browser's page may close before it arrives. If
  // the service then has no entry for the title, it was probably watched to its end on another device.
  expect([...before.filter((one) => one !== null), last]);
  try {
    await (isBegun ? sendPosition(position) : removePosition(position.contentId));
  } catch (failure) {
    if (!isAnswered(failure)) throw failure;
    expect(before);
    if (!isRefusal(failure)) throw failure;
    // A retry would be refused again.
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

/** Sends the positions that earlier players left in the queue, or drops them if another device was used since. */
async function sendLeftOver(owner: string, { titleId, expected, positions }: UnsentTitle) {
  const isSeries = positions.some(({ contentId }) => contentId !== titleId);
  const last = await fetchLastWatched(owner, { contentId: titleId, isSeries });
  if (!isExpected(expected, last)) return dropUnsent(owner, titleId, positions);
  for (const position of positions) await send(owner, position);
}

/** Films and episodes that no other device can have played since the player here started. */
const certain = new Set<string>();

/** Whether another device has got further in the film or the episode that is playing here. */
async function isFurtherElsewhere(
  owner: string,
  { contentId, watchDuration }: WatchPosition,
  title: UnsentTitle,
) {
  if (certain.has(keyOf(owner, contentId))) return false;
  const found = secondsIn(await fetchHistoryOf(owner, { contentId }));
  const sent = title.expected.filter((last) => last?.contentId === contentId);
  const expected = [
    secondsIn(cachedHistory(owner, contentId)),
    ...sent.map((last) => last?.watchDuration ?? 0),
  ];
  const isFurther = isOvertaken(watchDuration, { expected, found });
  // It was watched to its end on the other device. If this player goes on, the viewer is watching it again, so the next
  // position counts.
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
    certain.add(key);
  } catch {
    certain.delete(key);
  }
}

let lastTask: Promise<void> = Promise.resolve();

/** Runs tasks one after the other, because the service resumes the title whose position arrives last. */
function inTurn(task: () => Promise<void>) {
  lastTask = lastTask.then(task);
  return lastTask;
}

/** Sends the position of a running player, unless the viewer got further on another device. */
export const deliver = (owner: string, position: WatchPosition) =>
  inTurn(() => sendCurrent(owner, position));

/**
 * Sets whether another device can have played a film or an episode since its position was fetched. If it can, the
 * position is fetched again before the next one is sent.
 */
export const setCertain = (contentId: string, isCertain: boolean) => {
  const key = keyOf(currentOwner(), contentId);
  // In turn, because a request from before may still be waiting for its answer.
  return inTurn(async () => {
    if (isCertain) certain.add(key);
    else certain.delete(key);
  });
};

let waitingFlush: Promise<void> | undefined;

/** Sends the current viewer's queue. Never rejects: a position that can't be sent stays in the queue. */
export function sendUnsent() {
  waitingFlush ??= inTurn(async () => {
    waitingFlush = undefined;
    const owner = currentOwner();
    for (const title of unsentTitlesOf(owner)) await sendLeftOver(owner, title).catch(() => {});
  });
  return waitingFlush;
}

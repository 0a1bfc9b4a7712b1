import { AsyncStorageKey } from '#/constants/storageKeys';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import { setContinueWatchingData } from '#/store/auth';
import { setSafeToFetchCWHistory } from '#/store/miscellaneous';
import { selectCurrentProfile, selectSubscriber } from '#/store/selectors';
import { within } from '#/utils/timing';
import { isRefusal } from './failures';
import type { WatchHistoryEntry } from './records/history';
import type { RailItem } from './records/railItem';
import {
  fetchBegun,
  fetchHistory,
  type Place,
  removePlace,
  sendPlace,
  type WatchedTitle,
} from './watching';

/*
 * Where viewers leave their titles. The service keeps the places for all devices, and its word counts. What it hasn't
 * got yet waits here, and is sent unless the viewer has gone on elsewhere meanwhile. While the service doesn't answer,
 * players and pages go by what is known here.
 */

/** Nobody waits longer for the history. In milliseconds. */
const TIMEOUT = 2000;

interface UnsentPlace {
  place: Place;
  /** Seconds that the service had before. When it has others, the viewer went on elsewhere. */
  former: number;
}

/** With account and profile: nobody else's history gets a place. */
function keyOf(titleId: string) {
  const state = store.getState();
  const { profileId } = selectCurrentProfile(state) ?? {};
  return `${selectSubscriber(state)?.customerId} ${profileId} ${titleId}`;
}

/** What the service has told or taken last, by title. */
const histories = new Map<string, WatchHistoryEntry[]>();

/** Titles that the viewer can't have gone on with elsewhere since. */
const certain = new Set<string>();

/** Counts the players that have begun. What is answered only then isn't the place that their viewers go on from. */
let players = 0;

/** The entry to go on with. */
export const primaryEntry = (history: WatchHistoryEntry[]) =>
  history.find(({ primary }) => primary);

const secondsIn = (history: WatchHistoryEntry[]) =>
  primaryEntry(history)?.contentEditorial?.watchDuration ?? 0;

/** A history once the viewer has gone on to a place. */
function withPlace(history: WatchHistoryEntry[], place: Place): WatchHistoryEntry[] {
  const { contentId, watchDuration, contentDuration, episode, ...tracks } = place;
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

type Queue = Record<string, UnsentPlace>;

/** An offline queue, which survives a restart: one place for each title, in the order of watching. */
const readQueue = () => LocalStorageService.getItem<Queue>(AsyncStorageKey.PLACE_QUEUE) ?? {};

const writeQueue = (queue: Queue) =>
  LocalStorageService.setItem(
    AsyncStorageKey.PLACE_QUEUE,
    Object.keys(queue).length > 0 ? queue : undefined,
  );

/** The current viewer's part of it. */
export const unsentPlaces = () =>
  Object.entries(readQueue()).filter(([key, { place }]) => key === keyOf(place.contentId));

/** Brings a place to the service, unless that has a better one. Resolves with the seconds that it has then. */
async function deliver(key: string, { place, former }: UnsentPlace) {
  const { contentId, watchDuration } = place;
  if (!certain.has(key)) {
    const there = secondsIn(await fetchHistory({ contentId }));
    // Seen to its end elsewhere. What is watched from now on counts again.
    if (there === 0 && former > 0) return 0;
    // Further on elsewhere, and so it stays until the viewer gets there here, too.
    if (there !== former && there > watchDuration) return former;
  }
  await (watchDuration > 0 ? sendPlace(place) : removePlace(contentId));
  certain.add(key);
  return watchDuration;
}

/** Takes a place off the queue, unless a newer one of the same title has come meanwhile. */
function settle(key: string, { place }: UnsentPlace, watchDuration: number) {
  const queue = readQueue();
  const kept = queue[key];
  if (JSON.stringify(kept?.place) === JSON.stringify(place)) delete queue[key];
  else if (kept) kept.former = watchDuration;
  writeQueue(queue);
  // Somebody else may be watching by now.
  if (key !== keyOf(place.contentId)) return;
  for (const titleId of new Set([place.contentId, place.episode?.seriesId ?? place.contentId])) {
    const history = histories.get(keyOf(titleId)) ?? [];
    histories.set(keyOf(titleId), withPlace(history, { ...place, watchDuration }));
  }
}

let sending: Promise<void> | undefined;

/** One after the other: the title whose place comes last is the one to go on with. */
async function sendQueue() {
  const failed = new Set<string>();
  const findNext = () => unsentPlaces().find(([key]) => !failed.has(key));
  for (let next = findNext(); next; next = findNext()) {
    const [key, unsent] = next;
    try {
      settle(key, unsent, await deliver(key, unsent));
    } catch (failure) {
      certain.delete(key);
      // Asked again, the service would say the same.
      if (isRefusal(failure)) settle(key, unsent, unsent.former);
      else failed.add(key);
    }
  }
  sending = undefined;
}

/** Never rejects: what fails waits for the next call. */
async function sendUnsentPlaces() {
  if (!sending && unsentPlaces().length > 0) sending = sendQueue();
  await sending;
}

/** What the device knows of a title's places: those that the service had, and where the viewer went on since. */
export const knownHistory = (titleId: string) =>
  unsentPlaces()
    .map(([, { place }]) => place)
    .filter(({ contentId, episode }) => [contentId, episode?.seriesId].includes(titleId))
    .reduce(withPlace, histories.get(keyOf(titleId)) ?? []);

/**
 * Where the viewer left a film or an episode, or the episodes of a series. Rejects when the service doesn't answer:
 * then there is what `knownHistory` has.
 */
export async function fetchWatchHistory(title: WatchedTitle) {
  const begun = players;
  await within(TIMEOUT, sendUnsentPlaces());
  const history = await fetchHistory(title);
  if (begun !== players) return history;
  for (const entry of history) {
    histories.set(keyOf(entry.contentId ?? ''), [{ ...entry, primary: true }]);
  }
  histories.set(keyOf(title.contentId), history);
  return knownHistory(title.contentId);
}

/** For a player that begins: where its viewer goes on, as well as that can be told by now. */
export async function findPlace(contentId: string) {
  certain.delete(keyOf(contentId));
  const history = await within(TIMEOUT, fetchWatchHistory({ contentId })).catch(() => undefined);
  if (history) certain.add(keyOf(contentId));
  players += 1;
  return primaryEntry(history ?? knownHistory(contentId));
}

/** For a player that goes on after a while: its viewer may have watched elsewhere. */
export const viewerWasAway = (contentId: string) => certain.delete(keyOf(contentId));

/** Keeps where the viewer is, on the device until the service has it. */
export function keepPlace(place: Place) {
  const key = keyOf(place.contentId);
  const { [key]: earlier, ...queue } = readQueue();
  const history = histories.get(key);
  const former = history ? secondsIn(history) : (earlier?.former ?? 0);
  writeQueue({ ...queue, [key]: { place, former } });
  sendUnsentPlaces();
}

/** A player has closed. Once its last place has arrived, the pages below it ask for the history again. */
export async function playerLeft() {
  await sendUnsentPlaces();
  store.dispatch(setSafeToFetchCWHistory(true));
}

/** What the viewer has begun and not finished. */
export async function fetchContinueWatchingRailData({ offset = 0, limit = 10 } = {}) {
  await within(TIMEOUT, sendUnsentPlaces());
  const { history, page } = await fetchBegun({ offset, limit });
  const earlier = offset > 0 ? store.getState().auth.continueWatchingData : [];
  store.dispatch(setContinueWatchingData([...earlier, ...history]));
  return page;
}

/** Takes a title off what the viewer has begun, a series with all its episodes. */
export async function removeContentFromContinueWatching({ id, episodeId }: RailItem) {
  const begun = episodeId ? await fetchHistory({ contentId: id, isSeries: true }) : [];
  const ids = [...new Set([episodeId ?? id, ...begun.map(({ contentId = '' }) => contentId)])];
  await Promise.all(ids.map(removePlace));
  const queue = readQueue();
  for (const key of [id, ...ids].map(keyOf)) {
    delete queue[key];
    histories.delete(key);
  }
  writeQueue(queue);
}

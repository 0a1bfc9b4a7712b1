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
  viewer: string;
  /** Seconds that the service had before. When it has others, the viewer went on elsewhere. */
  former: number;
}

/** Account and profile: nobody else's history gets a place. */
function currentViewer() {
  const state = store.getState();
  return `${selectSubscriber(state)?.customerId} ${selectCurrentProfile(state)?.profileId}`;
}

const keyOf = (titleId: string, viewer = currentViewer()) => `${viewer} ${titleId}`;

/** What the service has told or taken last, by title. */
const histories = new Map<string, WatchHistoryEntry[]>();

/** Titles that the viewer can't have gone on with elsewhere since. */
const certain = new Set<string>();

/** How many players have begun. What is answered after that isn't what their viewers go on from. */
let players = 0;

/** The entry to go on with. */
export const primaryEntry = (history: WatchHistoryEntry[]) =>
  history.find(({ primary }) => primary);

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

const secondsIn = (history: WatchHistoryEntry[], id: string) =>
  history.find(({ contentId }) => contentId === id)?.contentEditorial?.watchDuration ?? 0;

/* The queue of places that the service hasn't got yet survives a restart. */

function readQueue() {
  const kept = LocalStorageService.getItem<UnsentPlace[]>(AsyncStorageKey.UNSENT_PLACES);
  return Array.isArray(kept) ? kept : [];
}

const writeQueue = (queue: UnsentPlace[]) =>
  LocalStorageService.setItem(AsyncStorageKey.UNSENT_PLACES, queue.length ? queue : undefined);

const isOwn = ({ viewer }: UnsentPlace) => viewer === currentViewer();

/** The current viewer's, in the order in which they were watched. */
export const unsentPlaces = () => readQueue().filter(isOwn);

const isSamePlace = (one: Place, other: Place) => JSON.stringify(one) === JSON.stringify(other);

const isSameTitle = (one: UnsentPlace, other: UnsentPlace) =>
  one.viewer === other.viewer && one.place.contentId === other.place.contentId;

/** The service has this place now. */
function confirm(unsent: UnsentPlace, place = unsent.place) {
  for (const titleId of [place.contentId, place.episode?.seriesId ?? place.contentId]) {
    const key = keyOf(titleId, unsent.viewer);
    histories.set(key, withPlace(histories.get(key) ?? [], place));
  }
  // A newer place may have come meanwhile.
  const former = place.watchDuration;
  writeQueue(readQueue().map((kept) => (isSameTitle(kept, unsent) ? { ...kept, former } : kept)));
}

/** Whether the viewer is further on elsewhere, or has seen it to its end there. */
const isOvertaken = ({ place, former }: UnsentPlace, there: number) =>
  there !== former && (there === 0 || there > place.watchDuration);

/** Resolves once the service has the place, or a better one. */
async function deliver(unsent: UnsentPlace) {
  const { place, viewer } = unsent;
  const { contentId, watchDuration } = place;
  const key = keyOf(contentId, viewer);
  if (!certain.has(key)) {
    const there = secondsIn(await fetchHistory({ contentId }), contentId);
    if (isOvertaken(unsent, there)) {
      // What is watched after the end was seen elsewhere counts again.
      if (there === 0) confirm(unsent, { ...place, watchDuration: 0 });
      return;
    }
  }
  await (watchDuration > 0 ? sendPlace(place) : removePlace(contentId));
  certain.add(key);
  confirm(unsent);
}

let sending: Promise<void> | undefined;

/** One after the other: the title whose place comes last is the one to go on with. */
async function sendQueue() {
  const tried: Place[] = [];
  const findNext = () =>
    unsentPlaces().find(({ place }) => !tried.some((one) => isSamePlace(one, place)));
  for (let unsent = findNext(); unsent; unsent = findNext()) {
    const { place, viewer } = unsent;
    tried.push(place);
    // Asked again after a refusal, the service would say the same.
    const isSettled = await deliver(unsent).then(() => true, isRefusal);
    if (isSettled) writeQueue(readQueue().filter((kept) => !isSamePlace(kept.place, place)));
    else certain.delete(keyOf(place.contentId, viewer));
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
    .filter(({ place }) => [place.contentId, place.episode?.seriesId].includes(titleId))
    .reduce((history, { place }) => withPlace(history, place), histories.get(keyOf(titleId)) ?? []);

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
  const unsent = { place, viewer: currentViewer(), former: 0 };
  const queue = readQueue();
  const earlier = queue.find((kept) => isSameTitle(kept, unsent));
  const history = histories.get(keyOf(place.contentId));
  unsent.former = history ? secondsIn(history, place.contentId) : (earlier?.former ?? 0);
  writeQueue([...queue.filter((kept) => kept !== earlier), unsent]);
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
  writeQueue(readQueue().filter((kept) => !(isOwn(kept) && ids.includes(kept.place.contentId))));
  for (const titleId of [id, ...ids]) histories.delete(keyOf(titleId));
}

import { store } from '#/store';
import { selectCurrentProfile, selectSubscriber } from '#/store/selectors';
import type { WatchHistoryEntry } from '../readers/history';
import type { WatchPosition } from './calls';
import type { LastWatched } from './unsent';

/* A cache of the watch histories that the service has sent, updated with the positions that it has accepted since. */

/** Identifies the account and the profile, because each profile has its own watch history. */
export function currentOwner() {
  const state = store.getState();
  return `${selectSubscriber(state)?.customerId} ${selectCurrentProfile(state)?.profileId}`;
}

const histories = new Map<string, WatchHistoryEntry[]>();

/** `contentId` is the id of a film, an episode or a series. */
const keyOf = (owner: string, contentId: string) => `${owner} ${contentId}`;

export const cachedHistory = (owner: string, contentId: string) =>
  histories.get(keyOf(owner, contentId)) ?? [];

export const cacheHistory = (owner: string, contentId: string, history: WatchHistoryEntry[]) =>
  histories.set(keyOf(owner, contentId), history);

/** Returns the entry at which the viewer resumes: for a series, that of the last watched episode. */
export const primaryEntry = (history: WatchHistoryEntry[]) =>
  history.find(({ primary }) => primary);

export const secondsIn = (history: WatchHistoryEntry[]) =>
  primaryEntry(history)?.contentEditorial?.watchDuration ?? 0;

/** Returns the entry of the episode at which the viewer resumes a series. */
export const lastEntry = (history: WatchHistoryEntry[]) => primaryEntry(history) ?? history.at(-1);

/** Percentage after which an episode counts as watched to the end. */
const WATCHED = 97;

export const isWatched = ({ progress = 0 }: Pick<WatchHistoryEntry, 'progress'>) =>
  progress >= WATCHED;

export function lastWatchedIn(history: WatchHistoryEntry[]): LastWatched | null {
  const { contentId, contentEditorial, progress } = lastEntry(history) ?? {};
  return contentId ? { contentId, watchDuration: contentEditorial?.watchDuration, progress } : null;
}

/** Returns the history that the service will have once it has accepted the position. */
export function withPosition(
  history: WatchHistoryEntry[],
  position: WatchPosition,
): WatchHistoryEntry[] {
  const { contentId, watchDuration, contentDuration, episode, ...tracks } = position;
  if (episode?.endsSeries) return [];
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

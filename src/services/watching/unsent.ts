import { AsyncStorageKey } from '#/constants/storageKeys';
import { LocalStorageService } from '#/platform/storage';
import type { WatchPosition } from './calls';

/** The film, or the episode of a series, that the service has as watched last. */
export interface LastWatched {
  contentId: string;
  /** Seconds. The service leaves them out in the list of a series' episodes. */
  watchDuration?: number;
}

/** Positions in a film or a series that the service hasn't confirmed yet. They survive a restart of the app. */
export interface UnsentTitle {
  /** See `currentOwner`. */
  owner: string;
  /** Id of the film or the series. */
  titleId: string;
  /**
   * What the service can have as watched last unless the viewer has used another device: the entry from before, and
   * all positions that were sent without getting an answer. null means that it has no entry for the title.
   */
  expected: (LastWatched | null)[];
  /** In the order of watching, at most one for each film or episode. */
  positions: WatchPosition[];
}

/** A series counts as one title, because its viewers resume the series and not each of its episodes. */
export const titleIdOf = ({ contentId, episode }: WatchPosition) => episode?.seriesId ?? contentId;

const readAll = () =>
  LocalStorageService.getItem<UnsentTitle[]>(AsyncStorageKey.UNSENT_POSITIONS) ?? [];

export const unsentTitlesOf = (owner: string) => readAll().filter((title) => title.owner === owner);

export const findUnsentTitle = (owner: string, titleId: string) =>
  unsentTitlesOf(owner).find((title) => title.titleId === titleId);

/** Replaces the stored entry of a title, or removes it if no positions are left. */
export function keepUnsentTitle(title: UnsentTitle) {
  const others = readAll().filter(
    ({ owner, titleId }) => owner !== title.owner || titleId !== title.titleId,
  );
  const all = title.positions.length > 0 ? [...others, title] : others;
  LocalStorageService.setItem(AsyncStorageKey.UNSENT_POSITIONS, all.length > 0 ? all : undefined);
}

export const isSamePosition = (one: WatchPosition, other: WatchPosition) =>
  JSON.stringify(one) === JSON.stringify(other);

/** Removes positions from the queue. If the viewer has watched on since, the newer position stays. */
export function dropUnsent(owner: string, titleId: string, done: WatchPosition[]) {
  const title = findUnsentTitle(owner, titleId);
  if (!title) return;
  const positions = title.positions.filter(
    (one) => !done.some((other) => isSamePosition(one, other)),
  );
  keepUnsentTitle({ ...title, positions });
}

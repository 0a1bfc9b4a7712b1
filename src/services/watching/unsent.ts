import { AsyncStorageKey } from '#/constants/storageKeys';
import { LocalStorageService } from '#/platform/storage';
import type { WatchPosition } from './calls';

/** The film, or the episode of a series, that the service counts as watched last. */
export interface LastWatched {
  contentId: string;
  /** Seconds. Lists of episodes may leave them out. */
  watchDuration?: number;
}

/** What was watched of a film or a series on this device and hasn't been confirmed by the service yet. */
export interface UnsentTitle {
  /** The account and the profile that watched it. */
  owner: string;
  titleId: string;
  /**
   * What the service can have as last watched while nobody goes on with the title on another device: what it had
   * before, and every position that was sent to it without an answer. null stands for an unwatched title.
   */
  expected: (LastWatched | null)[];
  /** The newest position of each film or episode, in the order of watching. */
  positions: WatchPosition[];
}

const readAll = () =>
  LocalStorageService.getItem<UnsentTitle[]>(AsyncStorageKey.UNSENT_POSITIONS) ?? [];

export const unsentTitlesOf = (owner: string) => readAll().filter((title) => title.owner === owner);

export const findUnsentTitle = (owner: string, titleId: string) =>
  unsentTitlesOf(owner).find((title) => title.titleId === titleId);

/** Replaces what is kept of a title. Without positions nothing is kept. */
export function keepUnsentTitle(title: UnsentTitle) {
  const others = readAll().filter(
    ({ owner, titleId }) => owner !== title.owner || titleId !== title.titleId,
  );
  const all = title.positions.length > 0 ? [...others, title] : others;
  LocalStorageService.setItem(AsyncStorageKey.UNSENT_POSITIONS, all.length > 0 ? all : undefined);
}

import { AsyncStorageKey } from '#/constants/storageKeys';
import { LocalStorageService } from '#/platform/storage';
import type { WatchPosition } from './calls';

/** The newest entry that the service has for a film or a series. `contentId` is the id of the film or the episode. */
export interface LastWatched {
  contentId: string;
  /** Seconds. May be missing in the history of a series. */
  watchDuration?: number;
  /** Percentage watched. */
  progress?: number;
}

/** False if the newest entry at the service, `last`, comes from another device. */
export const isExpected = (expected: (LastWatched | null)[], last: LastWatched | null) =>
  expected.some((one) => {
    if (!one || !last) return one === last;
    const [compared, other] =
      one.watchDuration === undefined
        ? [one.progress, last.progress]
        : [one.watchDuration, last.watchDuration];
    return one.contentId === last.contentId && compared !== undefined && compared === other;
  });

/** Positions in a film or a series that the service hasn't confirmed yet. They survive a restart of the app. */
export interface UnsentTitle {
  /** The account and the profile: see `currentOwner`. */
  owner: string;
  /** Id of the film or the series. */
  titleId: string;
  /** The newest entry at the service is one of these (`null`: no entry), unless the viewer has used another device. */
  expected: (LastWatched | null)[];
  /** In the order of watching, at most one for each film or episode. */
  positions: WatchPosition[];
}

/** For an episode, this is the id of its series, because viewers resume the series and not each of its episodes. */
export const titleIdOf = ({ contentId, episode }: WatchPosition) => episode?.seriesId ?? contentId;

/** False for what another version of the app has stored in another form. */
const isReadable = (title: Partial<UnsentTitle> | null) =>
  Array.isArray(title?.expected) &&
  Array.isArray(title.positions) &&
  title.positions.every((position) => typeof position?.contentId === 'string');

/** Leaves out unreadable entries. One of them would keep all other positions from being sent. */
function readAll() {
  const stored = LocalStorageService.getItem<UnsentTitle[]>(AsyncStorageKey.UNSENT_POSITIONS);
  return Array.isArray(stored) ? stored.filter(isReadable) : [];
}

export const unsentTitlesOf = (owner: string) => readAll().filter((title) => title.owner === owner);

export const findUnsentTitle = (owner: string, titleId: string) =>
  unsentTitlesOf(owner).find((title) => title.titleId === titleId);

export function keepUnsentTitle(title: UnsentTitle) {
  const others = readAll().filter(
    ({ owner, titleId }) => owner !== title.owner || titleId !== title.titleId,
  );
  const all = title.positions.length > 0 ? [...others, title] : others;
  LocalStorageService.setItem(AsyncStorageKey.UNSENT_POSITIONS, all.length > 0 ? all : undefined);
}

export const isSamePosition = (one: WatchPosition, other: WatchPosition) =>
  JSON.stringify(one) === JSON.stringify(other);

/** Removes positions that need not be sent. A newer position in the same film or episode stays in the queue. */
export function dropUnsent(owner: string, titleId: string, done: WatchPosition[]) {
  const title = findUnsentTitle(owner, titleId);
  if (!title) return;
  const positions = title.positions.filter(
    (one) => !done.some((other) => isSamePosition(one, other)),
  );
  keepUnsentTitle({ ...title, positions });
}

/**
 * Removes a position that the service has accepted, and earlier ones that it couldn't save: sent again later, these
 * would become the newest.
 */
export function dropSent(owner: string, titleId: string, sent: WatchPosition) {
  const { positions = [] } = findUnsentTitle(owner, titleId) ?? {};
  const index = positions.findIndex(({ contentId }) => contentId === sent.contentId);
  dropUnsent(owner, titleId, [...positions.slice(0, Math.max(0, index)), sent]);
}

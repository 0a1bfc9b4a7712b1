import { AsyncStorageKey } from '#/constants/storageKeys';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import type { ContinueWatchingEntry, ContinueWatchingProgress } from '#/store/records';
import { selectCurrentProfile, selectSubscriber } from '#/store/selectors';

/** How a viewer watched a title last time. */
interface SavedTracks {
  /** A height, or "auto". */
  savedVideoQuality?: string | number;
  savedSubtitleLanguage?: string;
  savedAudioLanguage?: string;
}

/** Where the viewer left a title. */
export interface WatchHistoryEntry extends ContinueWatchingEntry, SavedTracks {
  /** As this device knows it. The viewer may have gone on elsewhere. */
  isGuess?: boolean;
}

/** The same as players report it. */
export interface ContinueWatchingUpdate extends ContinueWatchingProgress, SavedTracks {
  deviceId: string | number;
  contentType: string;
  subscriberId?: string;
}

export interface UnsentPlace {
  record: ContinueWatchingUpdate;
  /** Seconds that the service had before. When it has others, the viewer went on elsewhere. */
  former?: number;
  /** The viewer may have gone on elsewhere: then whichever lies further on counts. */
  isUnsure?: boolean;
  /** It has waited for the connection, and nobody watches any more. */
  isLate?: boolean;
}

/** Account and profile: nobody else's history gets a place. */
function currentViewer() {
  const state = store.getState();
  return `${selectSubscriber(state)?.customerId} ${selectCurrentProfile(state)?.profileId}`;
}

type KeptPlace = UnsentPlace & { viewer: string };

function readAll() {
  const kept = LocalStorageService.getItem<KeptPlace[]>(AsyncStorageKey.UNSENT_PLACES);
  return Array.isArray(kept) ? kept : [];
}

/** The current viewer's positions that the service doesn't have yet: an offline queue, which survives a restart. */
export const unsentPlaces = (): UnsentPlace[] => {
  const own = currentViewer();
  return readAll().filter(({ viewer }) => viewer === own);
};

function replace(contentId: string, place?: UnsentPlace) {
  const viewer = currentViewer();
  const others = readAll().filter(
    (kept) => kept.viewer !== viewer || kept.record.contentId !== contentId,
  );
  const kept = place ? [...others, { ...place, viewer }] : others;
  LocalStorageService.setItem(AsyncStorageKey.UNSENT_PLACES, kept.length ? kept : undefined);
}

export const entryOf = (record: ContinueWatchingUpdate): WatchHistoryEntry => ({
  ...record,
  primary: true,
  contentEditorial: { watchDuration: record.watchDuration ?? 0 },
});

/** A cache of each title's last known position, for when the service doesn't answer. */
const known = new Map<string, WatchHistoryEntry>();
const keyOf = (contentId?: string) => `${currentViewer()} ${contentId}`;

export function knownPlace(contentId: string): WatchHistoryEntry | undefined {
  const entry = known.get(keyOf(contentId));
  return entry && { ...entry, isGuess: true };
}

export function rememberPlace(entry: WatchHistoryEntry) {
  known.set(keyOf(entry.contentEditorial?.contentId ?? entry.contentId), {
    ...entry,
    primary: true,
  });
}

/** Keeps the newest place of a title until `dropSent` is told that the service has it. */
export function keepUnsent(place: UnsentPlace) {
  const { record } = place;
  replace(record.contentId, place);
  if (!place.isUnsure) rememberPlace(entryOf(record));
}

/** The viewer has taken the title off what they have begun. */
export function forgetPlace(contentId: string) {
  replace(contentId);
  known.delete(keyOf(contentId));
}

/** A newer one may have come meanwhile. */
export function dropSent({ record }: UnsentPlace) {
  const kept = unsentPlaces().find((place) => place.record.contentId === record.contentId);
  if (JSON.stringify(kept?.record) === JSON.stringify(record)) replace(record.contentId);
}

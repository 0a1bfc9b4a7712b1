import { AsyncStorageKey } from '#/constants/storageKeys';
import platformFlags from '#/platform/flags';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import type { QualityEntry } from './entries';

/** The best quality for guests on televisions. `bitrate` is for devices that can't limit the height. */
const GUEST_LIMIT = { height: 480, bitrate: 1_500_000 };

export const qualityLimit = () =>
  platformFlags.isTV && !selectIsSignedIn(store.getState()) ? GUEST_LIMIT : undefined;

export const isWithinLimit = (height?: QualityEntry['height']) =>
  Number(height ?? 0) <= (qualityLimit()?.height ?? Number.POSITIVE_INFINITY);

/** Televisions store the quality that was chosen last and use it for every film, episode and channel. */
export function keepQuality(entry: QualityEntry) {
  if (!platformFlags.isTV) return;
  LocalStorageService.setItem(AsyncStorageKey.LAST_SELECTED_VIDEO_QUALITY, entry);
}

/** Earlier releases stored the height as `value`. */
type KeptQuality = Partial<QualityEntry> & { value?: number };

/** Returns undefined if playback should start in automatic quality. */
export function heightToBeginWith(wanted?: number) {
  const kept = platformFlags.isTV
    ? LocalStorageService.getItem<KeptQuality>(AsyncStorageKey.LAST_SELECTED_VIDEO_QUALITY)
    : null;
  const height = kept ? Number(kept.height ?? kept.value) : wanted;
  return height && isWithinLimit(height) ? height : undefined;
}

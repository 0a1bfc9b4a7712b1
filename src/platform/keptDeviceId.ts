import { AsyncStorageKey } from '#/constants/storageKeys';
import { generateRandomValue } from '#/utils/random';
import { LocalStorageService } from './storage';

/** A random id for a device that has none of its own. */
export function keptDeviceId(): string {
  const kept = LocalStorageService.getItem<string>(AsyncStorageKey.DEVICE_ID);
  if (kept) return kept;
  const id = generateRandomValue(32);
  LocalStorageService.setItem(AsyncStorageKey.DEVICE_ID, id);
  return id;
}

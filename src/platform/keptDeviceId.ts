import { AsyncStorageKey } from '#/constants/storageKeys';
import { generateRandomValue } from '#/utils/random';
import { LocalStorageService } from './storage';

/** Creates a random id once and stores it, for browsers, televisions and devices whose system reports no id. */
export function keptDeviceId(): string {
  const kept = LocalStorageService.getItem<string>(AsyncStorageKey.DEVICE_ID);
  if (kept) return kept;
  const id = generateRandomValue(32);
  LocalStorageService.setItem(AsyncStorageKey.DEVICE_ID, id);
  return id;
}

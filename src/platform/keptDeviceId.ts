import { AsyncStorageKey } from '#/constants/storageKeys';
import { generateRandomValue } from '#/utils/random';
import { LocalStorageService } from './storage';

/** For devices on which the system's own id is missing or can't be used. */
export function keptDeviceId(): string {
  const kept = LocalStorageService.getItem<string>(AsyncStorageKey.DEVICE_ID);
  if (kept) return kept;
  const id = generateRandomValue(32);
  LocalStorageService.setItem(AsyncStorageKey.DEVICE_ID, id);
  return id;
}

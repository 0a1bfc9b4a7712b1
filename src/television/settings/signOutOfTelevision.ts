import { failureToast } from '#/components';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { signOut } from '#/flows/signOut';
import { LocalStorageService } from '#/platform/storage';
import { reloadConfiguration } from '#/services/configuration';

const choices = [
  AsyncStorageKey.SELECTED_LANGUAGE,
  AsyncStorageKey.SELECTED_SUBTITLE_LANGUAGE,
  AsyncStorageKey.SELECTED_VIDEO_QUALITY,
  AsyncStorageKey.LAST_SELECTED_VIDEO_QUALITY,
];

/** A television is left to others: what the viewer chose for it goes with them, the language too. */
export async function signOutOfTelevision() {
  choices.forEach(LocalStorageService.removeItem);
  await signOut(failureToast);
  reloadConfiguration().catch(() => {});
}

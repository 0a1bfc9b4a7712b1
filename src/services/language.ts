import { LANGUAGE_CODE } from '#/constants/languages';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { changeLanguage } from '#/localisation';
import platformFlags from '#/platform/flags';
import { LocalStorageService } from '#/platform/storage';
import { reloadConfiguration } from './configuration';
import { envConfig } from './environment';

/** Televisions begin in English, and offer the others on their first page. */
const firstLanguage = platformFlags.isTV ? LANGUAGE_CODE.en : envConfig.firstLanguage;

/** The code of the language that the viewer chose for the app, or else is met with. */
export function appLanguage() {
  const kept = LocalStorageService.getItem<unknown>(AsyncStorageKey.SELECTED_LANGUAGE);
  return typeof kept === 'string' ? kept : firstLanguage;
}

/** Shows the app in another language. When its texts don't come, everything stays as it was. */
export async function switchLanguage(code: string) {
  const former = appLanguage();
  changeLanguage(code);
  try {
    await reloadConfiguration({ needsTexts: true });
  } catch (failure) {
    changeLanguage(former);
    // The menu may have come already.
    reloadConfiguration().catch(() => {});
    throw failure;
  }
}

import { LANGUAGE_CODE } from '#/constants/languages';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { changeLanguage } from '#/localisation';
import platformFlags from '#/platform/flags';
import { LocalStorageService } from '#/platform/storage';
import { reloadConfiguration } from './configuration';
import { envConfig } from './environment';

/** Televisions start in English. Their first page offers the other languages. */
const firstLanguage = platformFlags.isTV ? LANGUAGE_CODE.en : envConfig.firstLanguage;

export function appLanguage() {
  const kept = LocalStorageService.getItem<unknown>(AsyncStorageKey.SELECTED_LANGUAGE);
  return typeof kept === 'string' ? kept : firstLanguage;
}

/** If the texts can't be fetched, the app returns to the former language, and the call rejects. */
export async function switchLanguage(code: string) {
  const former = appLanguage();
  changeLanguage(code);
  try {
    await reloadConfiguration({ needsTexts: true });
  } catch (failure) {
    changeLanguage(former);
    // The menu may already be in the new language, so it is fetched again in the former one.
    reloadConfiguration().catch(() => {});
    throw failure;
  }
}

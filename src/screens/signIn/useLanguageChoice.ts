import { useEffect, useState } from 'react';
import { LANGUAGE_CODE } from '#/constants/languages';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { changeLanguage } from '#/localisation';
import { LocalStorageService } from '#/platform/storage';
import { getLanguageList, reloadConfiguration } from '#/services/configuration';
import { useLatest } from '#/services/latest';
import { store, useAppSelector } from '#/store';
import { toggleAppLoader } from '#/store/miscellaneous';

/** What most viewers of the service speak. */
const firstLanguage = 'swa';

/** The language of the app, which guests choose here. Who has never chosen one is given one. */
export function useLanguageChoice() {
  const latest = useLatest();
  const languages = useAppSelector((state) => state.auth.languagesList);
  const [current, setCurrent] = useState<string>(LANGUAGE_CODE.en);

  const choose = async (code: string) => {
    if (code === current) return;
    setCurrent(code);
    changeLanguage(code);
    try {
      await reloadConfiguration();
    } catch {
      store.dispatch(toggleAppLoader(false));
    }
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page opens
  useEffect(() => {
    latest(getLanguageList()).then(
      (list) => {
        const kept = LocalStorageService.getItem<string>(AsyncStorageKey.SELECTED_LANGUAGE);
        if (!kept) choose(firstLanguage);
        else if (list.some(({ languageCode }) => languageCode === kept)) setCurrent(kept);
      },
      () => {
        // Without the list there is nothing to choose from.
      },
    );
  }, []);

  return { languages, current, choose };
}

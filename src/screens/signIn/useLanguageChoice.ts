import { useEffect, useState } from 'react';
import { LANGUAGE_CODE } from '#/constants/languages';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { LocalStorageService } from '#/platform/storage';
import { getLanguageList } from '#/services/configuration';
import { appLanguage, switchLanguage } from '#/services/language';
import { useLatest } from '#/services/latest';
import { useAppSelector } from '#/store';

/** What most viewers of the service speak. */
const firstLanguage = 'swa';

/** The language of the app, which guests choose here. Who has never chosen one is given one. */
export function useLanguageChoice() {
  const latest = useLatest();
  const languages = useAppSelector((state) => state.auth.languagesList);
  const [chosen, setChosen] = useState(appLanguage);
  const isOffered = languages.some(({ languageCode }) => languageCode === chosen);

  const choose = async (code: string) => {
    if (code === appLanguage()) return;
    setChosen(code);
    await switchLanguage(code).catch(() => setChosen(appLanguage()));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page opens
  useEffect(() => {
    latest(getLanguageList()).then(
      () => {
        const kept = LocalStorageService.getItem(AsyncStorageKey.SELECTED_LANGUAGE);
        if (!kept) choose(firstLanguage);
      },
      () => {
        // Without the list there is nothing to choose from.
      },
    );
  }, []);

  return { languages, current: isOffered ? chosen : LANGUAGE_CODE.en, choose };
}

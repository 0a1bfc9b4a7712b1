import { getLanguageList } from '#/services/configuration';
import { useFetched } from '#/services/fetching/fetched';
import { appLanguage, switchLanguage } from '#/services/language';
import { isSameLanguage } from '#/utils/languages';
import { useSingleChoice } from './useSingleChoice';

/** The languages in which the app can be shown. */
export function useAppLanguages(onSwitched = () => {}) {
  const { answer, hasFailed, reload } = useFetched(getLanguageList);
  const { ticked, choose } = useSingleChoice(appLanguage());

  const languages = answer?.map(({ languageCode, languageName, webAppLanguageName }) => ({
    code: languageCode,
    name: webAppLanguageName,
    /** The language's name in the current language, unless it is the same as `name`. */
    otherName: languageName === webAppLanguageName ? undefined : languageName,
    isTicked: isSameLanguage(languageCode, ticked),
    onPress: () => choose(languageCode, () => switchLanguage(languageCode).then(onSwitched)),
  }));
  return { languages, hasFailed, reload };
}

/*
 * Builds the rows for choosing the app's language from a fetched list. Pressing a row ticks it at
 * once, while the switch itself waits its turn in the queue of `useSingleChoice`. Until the list
 * arrives, `languages` is undefined.
 */
import { getLanguageList } from '#/services/configuration';
import { useFetched } from '#/services/fetching/fetched';
import { appLanguage, switchLanguage } from '#/services/language';
import { isSameLanguage } from '#/utils/languages';
import { useSingleChoice } from './useSingleChoice';

export function useAppLanguages(onSwitched = () => {}) {
  const { answer, hasFailed, reload } = useFetched(getLanguageList);
  const { ticked, choose } = useSingleChoice(appLanguage());

  const languages = answer?.map(({ languageCode, languageName, webAppLanguageName }) => ({
    code: languageCode,
    name: webAppLanguageName,
    /** For example "Swahili" if `name` is "Kiswahili". Missing if both are the same. */
    otherName: languageName === webAppLanguageName ? undefined : languageName,
    isTicked: isSameLanguage(languageCode, ticked),
    // `onSwitched` runs only after a successful switch. If it throws, the choice counts as failed
    // too.
    onPress: () => choose(languageCode, () => switchLanguage(languageCode).then(onSwitched)),
  }));
  return { languages, hasFailed, reload };
}

import { View } from 'react-native';
import { Loader, LoadFailure } from '#/components';
import { useSingleChoice } from '#/flows/settings/useSingleChoice';
import { useText } from '#/localisation';
import { getLanguageList } from '#/services/configuration';
import { useFetched } from '#/services/fetched';
import { appLanguage, switchLanguage } from '#/services/language';
import { isSameLanguage } from '#/utils/languages';
import { Line } from './Line';
import { AccountPane } from './Pane';

function Languages() {
  const { answer: languages, hasFailed, reload } = useFetched(getLanguageList);
  const { ticked, choose } = useSingleChoice(appLanguage());
  if (hasFailed) return <LoadFailure onRetry={reload} />;
  if (!languages) return <Loader overlay={false} />;
  return (
    <View role="radiogroup">
      {languages.map(({ languageCode, webAppLanguageName, languageName }) => {
        const isTicked = isSameLanguage(languageCode, ticked);
        return (
          <Line
            key={languageCode}
            role="radio"
            aria-checked={isTicked}
            icon={isTicked ? 'Check' : undefined}
            title={webAppLanguageName ?? languageName ?? languageCode}
            onPress={() => choose(languageCode, () => switchLanguage(languageCode))}
          />
        );
      })}
    </View>
  );
}

/** The language of the app, which changes with a press. */
export function LanguagePane() {
  const text = useText();
  return (
    <AccountPane title={text('language_settings')}>
      <Languages />
    </AccountPane>
  );
}

/*
 * Offers the languages of the app as a group of radio lines. `useAppLanguages` supplies the list,
 * the tick and the press handler of each language, so nothing is stored here.
 */
import { View } from 'react-native';
import { Loader, LoadFailure } from '#/components';
import { useAppLanguages } from '#/flows/settings/useAppLanguages';
import { useText } from '#/localisation';
import { Line } from './Line';
import { Pane } from './Pane';

function Languages() {
  const { languages, hasFailed, reload } = useAppLanguages();
  // Comes before the check for missing languages, because a failed load that left no list would
  // otherwise show the loader instead of the retry.
  if (hasFailed) return <LoadFailure onRetry={reload} />;
  if (!languages) return <Loader overlay={false} />;
  return (
    <View role="radiogroup">
      {languages.map(({ code, name, isTicked, onPress }) => (
        <Line
          key={code}
          role="radio"
          aria-checked={isTicked}
          icon={isTicked ? 'Check' : undefined}
          title={name}
          onPress={onPress}
        />
      ))}
    </View>
  );
}

/** The language of the app, which changes with a press. */
export function LanguagePane() {
  const text = useText();
  return (
    <Pane title={text('language_settings')}>
      <Languages />
    </Pane>
  );
}

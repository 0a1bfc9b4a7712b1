import { useState } from 'react';
import { failureToast, Loader, LoadFailure } from '#/components';
import { useText } from '#/localisation';
import { getLanguageList } from '#/services/configuration';
import { useFetched } from '#/services/fetched';
import { appLanguage, switchLanguage } from '#/services/language';
import { usePageCall } from '#/services/oneCall';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { isSameLanguage } from '#/utils/languages';
import { useSteps } from '../steps';
import { FormPage } from './FormPage';
import { TvButton } from './kit';

function Languages() {
  const { navigate } = useSteps();
  const { answer: languages, hasFailed, reload } = useFetched(getLanguageList);
  const { run, isBusy } = usePageCall();
  const [chosen, setChosen] = useState(appLanguage);

  const choose = async (code: string) => {
    setChosen(code);
    try {
      await run(() => switchLanguage(code));
      navigate('GettingStarted');
    } catch (failure) {
      setChosen(appLanguage());
      failureToast(failure);
    }
  };

  if (hasFailed) return <LoadFailure onRetry={reload} />;
  if (!languages) return <Loader overlay={false} />;
  return languages.map(({ languageCode, languageName = '', webAppLanguageName = languageName }) => {
    const isChosen = isSameLanguage(languageCode, chosen);
    return (
      <TvButton
        key={languageCode}
        role="radio"
        aria-checked={isChosen}
        selected={isChosen}
        preferredFocus={isChosen}
        loading={isChosen && isBusy}
        buttonText={webAppLanguageName}
        onPress={() => choose(languageCode)}
      />
    );
  });
}

/** Asks for the app's language, before the slides. */
export function LanguageScreen() {
  const text = useText();
  const { navigate } = useSteps();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  return (
    <FormPage
      title={text('language_settings')}
      note={isSignedIn ? undefined : text('login_to_unlock')}
    >
      {isSignedIn ? (
        <Languages />
      ) : (
        <TvButton buttonText={text('sign_in')} onPress={() => navigate('Login')} />
      )}
    </FormPage>
  );
}

/*
 * Lists the app languages as radio buttons and leads on to the introduction. The title stays in
 * place while the list loads or fails.
 */
import { Loader, LoadFailure } from '#/components';
import { useAppLanguages } from '#/flows/settings/useAppLanguages';
import { useText } from '#/localisation';
import { useSteps } from '../steps';
import { FormPage } from './FormPage';
import { TvRadio } from './kit';

function Languages() {
  const { navigate, isFocused } = useSteps();
  // Moves on only if this page still has the focus.
  const { languages, hasFailed, reload } = useAppLanguages(() => {
    if (isFocused()) navigate('GettingStarted');
  });
  // Checked before the missing list, which would otherwise show the loader and no way to retry.
  if (hasFailed) return <LoadFailure onRetry={reload} />;
  if (!languages) return <Loader overlay={false} />;
  return languages.map(({ code, isTicked, ...language }) => (
    <TvRadio key={code} {...language} isTicked={isTicked} preferredFocus={isTicked} />
  ));
}

export function LanguageScreen() {
  const text = useText();
  return (
    <FormPage title={text('language_settings')}>
      <Languages />
    </FormPage>
  );
}

/*
 * Offers the languages of the app as radio lines in a focus group that begins at the ticked one.
 * The list, the ticks and the press handlers come from `useAppLanguages`.
 */
import { Loader, LoadFailure } from '#/components';
import { useAppLanguages } from '#/flows/settings/useAppLanguages';
import { useText } from '#/localisation';
import { FocusGroup } from '#/platform/focus/remote';
import { Line } from './Line';
import { Pane } from './Pane';

/**
 * The group and its lines must both build their ids here, or `begin` would point at no line. For
 * the code "sw" the id is "language-sw".
 */
const focusIdOf = (code = '') => `language-${code}`;

function Languages() {
  const { languages, hasFailed, reload } = useAppLanguages();
  if (hasFailed) return <LoadFailure onRetry={reload} />;
  if (!languages) return <Loader overlay={false} />;
  // May be undefined if no language is ticked, which `focusIdOf` accepts. In the titles below,
  // "Swahili" and "Kiswahili" become "Swahili - Kiswahili", and a missing `otherName` leaves no
  // dash.
  const ticked = languages.find(({ isTicked }) => isTicked);
  return (
    <FocusGroup role="radiogroup" begin={focusIdOf(ticked?.code)}>
      {languages.map(({ code, name, otherName, isTicked, onPress }) => (
        <Line
          key={code}
          focusId={focusIdOf(code)}
          role="radio"
          aria-checked={isTicked}
          icon={isTicked ? 'Check' : undefined}
          title={[name, otherName].filter(Boolean).join(' - ')}
          onPress={onPress}
        />
      ))}
    </FocusGroup>
  );
}

export function PreferredLanguage() {
  const text = useText();
  return (
    <Pane title={text('language_settings')}>
      <Languages />
    </Pane>
  );
}

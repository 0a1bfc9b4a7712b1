/*
 * Asks the user what to do after a failure. `kind` selects the texts and decides which buttons
 * there are: going back is always offered, while trying again and reporting depend on the failure.
 * The state of a retry is read from `control$`, so the button shows it for as long as that field
 * is set.
 */
import { TvButton } from '#/components/television';
import { useText } from '#/localisation';
import type { FailurePrompt } from '#/player/constants';
import { failureTexts } from '#/player/controls/prompts/failureTexts';
import { usePlayer } from '#/player/PlayerContext';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { useField } from '#/utils/observableRecord';
import { Question } from './Question';

export function ErrorModal({ kind }: { kind: FailurePrompt }) {
  const text = useText();
  const { control$, errorCode, tryAgain, openPanel, onBackPress } = usePlayer();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const isRetrying = useField(control$, 'isRetrying');
  const { title, subTitle } = failureTexts[kind];
  // Falsy for other kinds and when there is no code. The filter below then drops it, so that the
  // message doesn't end with an empty line.
  const code = kind === 'PLAYBACK_ERROR' && errorCode && `${text('error_code')} ${errorCode}`;
  return (
    <Question title={text(title)} message={[text(subTitle), code].filter(Boolean).join('\n')}>
      {kind !== 'CONCURRENCY' && (
        <TvButton buttonText={text('retry')} loading={isRetrying} onPress={tryAgain} />
      )}
      {kind === 'PLAYBACK_ERROR' && isSignedIn && (
        <TvButton buttonText={text('report_issue')} onPress={() => openPanel('TROUBLESHOOT')} />
      )}
      <TvButton buttonText={text('back')} onPress={onBackPress} />
    </Question>
  );
}

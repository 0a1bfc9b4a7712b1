/*
 * Asks an idle viewer whether to go on, and shows the time left in the message. When the countdown
 * runs out, it does the same as the Back button, so no answer means leaving through `onBackPress`,
 * while "continue" only closes the panel.
 */
import { useCountdown } from '#/components';
import { TvButton } from '#/components/television';
import { useText } from '#/localisation';
import { useIdleQuestion } from '#/player/controls/prompts/useIdleQuestion';
import { usePlayer } from '#/player/PlayerContext';
import { secondsToTimeString } from '#/utils/duration';
import { Question } from './Question';

export function InactivePlaybackPrompt() {
  const text = useText();
  const { closePanel, onBackPress } = usePlayer();
  const { question, wait } = useIdleQuestion();
  const { left } = useCountdown(wait, onBackPress);
  return (
    <Question
      title={question}
      message={text('auto_close_after', { time: secondsToTimeString(left) })}
    >
      <TvButton buttonText={text('continue_watching')} onPress={closePanel} />
      <TvButton buttonText={text('back')} onPress={onBackPress} />
    </Question>
  );
}

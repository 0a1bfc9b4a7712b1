import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import { selectInactivePlayback } from '#/store/selectors';
import { usePlayer } from '../../PlayerContext';

/** Seconds, where the platform names none. */
const USUAL_WAIT = 120;

/** What a player asks that nobody touches, and for how many seconds it waits for an answer. */
export function useIdleQuestion() {
  const text = useText();
  const { metaData } = usePlayer();
  return {
    question: text('are_you_still_watching', { title: metaData.title ?? '' }),
    wait: useAppSelector(selectInactivePlayback)?.PopUp_threshold || USUAL_WAIT,
  };
}

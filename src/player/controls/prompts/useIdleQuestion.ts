import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import { selectInactivePlayback } from '#/store/selectors';
import { usePlayer } from '../../PlayerContext';

/** Seconds. Used if the platform's configuration has no value. */
const USUAL_WAIT = 120;

/** Returns the question for a viewer who has not used the player for long, and the seconds that they have to answer. */
export function useIdleQuestion() {
  const text = useText();
  const { metaData } = usePlayer();
  return {
    question: text('are_you_still_watching', { title: metaData.title ?? '' }),
    wait: useAppSelector(selectInactivePlayback)?.PopUp_threshold || USUAL_WAIT,
  };
}

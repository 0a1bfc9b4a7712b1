import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import { selectInactivePlayback } from '#/store/selectors';
import { usePlayer } from '../../PlayerContext';

/** Seconds. Used if the backend's configuration has no value. */
const USUAL_WAIT = 120;

/** `wait` is the number of seconds after which the player closes if the viewer doesn't answer. */
export function useIdleQuestion() {
  const text = useText();
  const { metaData } = usePlayer();
  return {
    question: text('are_you_still_watching', { title: metaData.title ?? '' }),
    wait: useAppSelector(selectInactivePlayback)?.PopUp_threshold || USUAL_WAIT,
  };
}

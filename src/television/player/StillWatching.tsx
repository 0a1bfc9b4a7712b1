/*
 * Asks the viewer to confirm that somebody is there, with a countdown below the question. The end
 * of the countdown and the back button both lead to `onBackPress`, while the other button just
 * closes the panel.
 */
import { StyleSheet } from 'react-native';
import { useCountdown } from '#/components';
import { TvButton, TvDialog } from '#/components/television';
import { useText } from '#/localisation';
import { usePlayer } from '#/player/PlayerContext';
import { useAppSelector } from '#/store';
import { selectInactivePlayback } from '#/store/selectors';
import { secondsToTimeString } from '#/utils/duration';
import { PanelFrame } from './PanelFrame';

/** Seconds, where the platform names none. */
const USUAL_WAIT = 120;

/** Asks whether somebody still watches. Without an answer the player closes. */
export function StillWatching() {
  const text = useText();
  const { metaData, closePanel, onBackPress } = usePlayer();
  // `||` rather than `??`, so that a threshold of 0 gives 120 too, and not a question without time
  // for an answer.
  const wait = useAppSelector(selectInactivePlayback)?.PopUp_threshold || USUAL_WAIT;
  const { left } = useCountdown(wait, onBackPress);
  return (
    <PanelFrame style={StyleSheet.absoluteFill}>
      <TvDialog
        title={`${text('are_you_still_watching').trim()} ${metaData.title ?? ''}?`}
        message={`${text('auto_close_after')} ${secondsToTimeString(left)}`}
      >
        <TvButton buttonText={text('continue_watching')} onPress={closePanel} />
        <TvButton buttonText={text('back')} onPress={onBackPress} />
      </TvDialog>
    </PanelFrame>
  );
}

/*
 * Shows one button that flips `isPaused` in `control$`, by a press or with the space bar or K.
 * Icon and label name what a press will do, so they show play during a pause.
 */
import { StyleSheet } from 'react-native';
import { gaEvents } from '#/analytics';
import { Button, Icon } from '#/components';
import { useText } from '#/localisation';
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';
import { scaled } from '../scaled';
import { logPlayerEvent } from './logPlayerEvent';
import { useControlKey } from './useControlKey';

export function PlayPauseButton() {
  const text = useText();
  const player = usePlayer();
  const isPaused = useField(player.control$, 'isPaused');

  const toggle = () => {
    player.control$.toggle('isPaused');
    // `isPaused` is still the value of the last render, from before the toggle. A press during a
    // pause is therefore logged as `play`.
    logPlayerEvent(player, gaEvents.PLAYER_PLAY_ACTION, { action: isPaused ? 'play' : 'pause' });
  };
  useControlKey([' ', 'k'], toggle);

  return (
    <Button aria-label={text(isPaused ? 'play' : 'pause')} onPress={toggle} style={styles.button}>
      <Icon name={isPaused ? 'Play' : 'Pause'} filled size={scaled(40)} />
    </Button>
  );
}

const styles = StyleSheet.create({
  button: {
    width: scaled(72),
    height: scaled(72),
    alignItems: 'center',
    justifyContent: 'center',
  },
});

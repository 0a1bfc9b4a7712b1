/*
 * Puts the seek bar above a row of controls and adds the buttons for a restart and the next
 * episode to that row, as far as the player's feature flags allow them.
 */
import { useText } from '#/localisation';
import { usePlaybackPosition } from '#/player/controls/usePlaybackPosition';
import { usePlayer } from '#/player/PlayerContext';
import { ControlButton } from './ControlButton';
import { ControlRow } from './ControlRow';
import { SeekBar, type SeekBarProps } from './SeekBar';

export function BottomSection(seekBar: SeekBarProps) {
  const text = useText();
  const player = usePlayer();
  const { metaData, playerFeatureConfig: features } = player;
  usePlaybackPosition();

  // The next episode also needs `isLastEpisode` to be exactly `false`, so an unknown value gives
  // no button.
  return (
    <>
      <SeekBar {...seekBar} />
      <ControlRow>
        {features.playFromBeginning && (
          <ControlButton
            label={text('from_beginning')}
            icon="Restart"
            onPress={player.onRestartButtonPress}
          />
        )}
        {features.nextEpisodeEnabled && metaData.isLastEpisode === false && (
          <ControlButton
            label={text('next_episode')}
            icon="NextEpisode"
            onPress={player.playNextEpisode}
          />
        )}
      </ControlRow>
    </>
  );
}

/*
 * Puts the seek bar, with the props it is given, above the row of controls and keeps
 * `usePlaybackPosition` running while they are mounted.
 */
import { useText } from '#/localisation';
import { usePlaybackPosition } from '#/player/controls/usePlaybackPosition';
import { usePlayer } from '#/player/PlayerContext';
import { ControlButton } from './ControlButton';
import { ControlRow } from './ControlRow';
import { SeekBar, type SeekBarProps } from './SeekBar';

export function OnDemandControls(seekBar: SeekBarProps) {
  const text = useText();
  const player = usePlayer();
  const { metaData, playerFeatureConfig: features } = player;
  // Called for what the hook does while mounted; no result is used here.
  usePlaybackPosition();

  // The handler is optional, so the seek comes first and doesn't depend on it.
  const restart = () => {
    player.seekTo(0);
    player.onRestartButtonPress?.();
  };
  return (
    <>
      <SeekBar {...seekBar} />
      <ControlRow>
        {features.playFromBeginning && (
          <ControlButton label={text('from_beginning')} icon="Restart" onPress={restart} />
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

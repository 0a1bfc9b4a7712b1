/*
 * Lays out the buttons for a playing video as one focus group with two sides. Play state and
 * quality are read from the player's `control$`, so the icon, the label and the quality badge
 * follow changes made elsewhere. The buttons on the right set nothing themselves: each opens a
 * panel, whose name also gives the button its `focusId`.
 */
import { StyleSheet, View } from 'react-native';
import { type IconName, normalize, normalizeHeight } from '#/components';
import { useText } from '#/localisation';
import { FocusGroup } from '#/platform/focus/remote';
import type { PlayerModalType } from '#/player/constants';
import { qualityTitle } from '#/player/controls/qualityTitle';
import { usePlayer } from '#/player/PlayerContext';
import { useField } from '#/utils/observableRecord';
import { ControlButton } from './ControlButton';
import { openerOf, PLAY } from './focusIds';

/**
 * `label` is a key for `text`, not the text itself. `icon` and `badge` are both optional: the
 * quality button has a badge in place of an icon.
 */
type OpenerProps = { panel: PlayerModalType; label: string; icon?: IconName; badge?: string };

function Opener({ panel, label, ...face }: OpenerProps) {
  const text = useText();
  const { openPanel } = usePlayer();
  return (
    <ControlButton
      {...face}
      focusId={openerOf(panel)}
      label={text(label)}
      onPress={() => openPanel(panel)}
    />
  );
}

/** What can be done with a title while it plays: what moves it on the left, what can be set on the right. */
export function ControlRow() {
  const text = useText();
  const player = usePlayer();
  const { control$, metaData, playerFeatureConfig: features } = player;
  const isPaused = useField(control$, 'isPaused');
  const quality = useField(control$, 'selectedVideoTrack');

  // Seeks before it calls the handler, which a player may leave out, so the jump to 0 doesn't
  // depend on it.
  const restart = () => {
    player.seekTo(0);
    player.onRestartButtonPress?.();
  };
  // The focus begins at Play, the one button that no feature flag can remove. The next episode
  // needs `isLastEpisode` to be exactly `false`, so an unknown value shows no button.
  return (
    <FocusGroup remember begin={PLAY} style={styles.row}>
      <View style={styles.group}>
        <ControlButton
          focusId={PLAY}
          label={text(isPaused ? 'play' : 'pause')}
          icon={isPaused ? 'Play' : 'Pause'}
          isFilled
          onPress={() => control$.toggle('isPaused')}
        />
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
      </View>
      <View style={styles.group}>
        {features.playbackRateEnabled && (
          <Opener panel="PLAYBACK_SPEED" label="playBackSpeed" icon="Speed" />
        )}
        {features.qualityEnabled && (
          <Opener panel="VIDEO_TRACK" label="videoTrack" badge={qualityTitle(quality)} />
        )}
        {features.multiAudioAndSubtitleEnabled && (
          <Opener panel="AUDIO_AND_TEXT_TRACK" label="audio_and_subtitles" icon="Subtitles" />
        )}
      </View>
    </FocusGroup>
  );
}

const styles = StyleSheet.create({
  // The button with the focus has its name below.
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingBottom: normalizeHeight(40),
  },
  group: { flexDirection: 'row', gap: normalize(28) },
});

import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, type IconName, normalize } from '#/components';
import type { PlayerModalType } from '#/player/constants';
import { useField, useFieldChange } from '#/utils/observableRecord';
import { useOffersNextEpisode } from './NextEpisodeCard';
import { useParts, usePlayer } from './parts';

function CenterSection() {
  const { BrightnessSlider, JumpButton, PlayPauseButton, useOtherScreen, VolumeSlider } =
    useParts();
  const { control$ } = usePlayer();
  // In the classic player, a jump back or forward ends a pause. `jumpSeconds` becomes 0 when the player has jumped.
  useFieldChange(control$, 'jumpSeconds', (seconds) => {
    if (!seconds) control$.set('isPaused', false);
  });
  const { left, right } = useSafeAreaInsets();
  // Brightness and volume of this device have no effect on the screen to which the video is cast.
  const hasLevels = !useOtherScreen();
  return (
    <View style={[styles.centre, { marginLeft: left, marginRight: right }]}>
      <View style={styles.side}>
        {hasLevels ? <BrightnessSlider ignoresTaps /> : <View />}
        <JumpButton side="backward" />
      </View>
      <PlayPauseButton />
      <View style={styles.side}>
        <JumpButton side="forward" />
        {hasLevels ? <VolumeSlider ignoresTaps /> : <View />}
      </View>
    </View>
  );
}

function Opener({ panel, label, icon }: { panel: PlayerModalType; label: string; icon: IconName }) {
  const { Option } = useParts();
  const { openPanel } = usePlayer();
  return <Option label={label} icon={<Icon name={icon} />} onPress={() => openPanel(panel)} />;
}

function BottomSection() {
  const { Option, SeekBar, usePlaybackPosition } = useParts();
  const { control$, onRestartButtonPress, playNextEpisode } = usePlayer();
  // The row has room for one more button: "Next episode" while it is offered, otherwise "From beginning".
  const offersNextEpisode = useOffersNextEpisode();
  const hasSubtitles = useField(control$, 'textTracks').length > 1;
  usePlaybackPosition();

  return (
    <View style={styles.bottom}>
      <SeekBar />
      <View style={styles.options}>
        {offersNextEpisode ? (
          <Option
            label="next_episode"
            icon={<Icon name="NextEpisode" />}
            onPress={() => playNextEpisode?.()}
          />
        ) : (
          <Option
            label="from_beginning"
            icon={<Icon name="Restart" />}
            onPress={() => onRestartButtonPress?.()}
          />
        )}
        <Opener panel="PLAYBACK_SPEED" label="playBackSpeed" icon="Speed" />
        <Opener panel="AUDIO_TRACK" label="audio" icon="Language" />
        <Opener panel="VIDEO_TRACK" label="videoTrack" icon="Settings" />
        {hasSubtitles && <Opener panel="TEXT_TRACK" label="subtitle" icon="Subtitles" />}
        <Opener panel="TROUBLESHOOT" label="report" icon="Alert" />
      </View>
    </View>
  );
}

export function OverlayControls() {
  const { Casting, PlayerOverlay, TopSection } = useParts();
  return (
    <PlayerOverlay>
      <TopSection>
        <Casting customStyle={styles.cast} />
      </TopSection>
      <CenterSection />
      <BottomSection />
    </PlayerOverlay>
  );
}

const styles = StyleSheet.create({
  cast: { marginRight: 0 },
  centre: {
    // Fills the screen behind the other sections, so that the brightness and volume sliders are as long as possible.
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: normalize(10),
  },
  side: {
    width: '30%',
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  bottom: { paddingHorizontal: normalize(20), paddingBottom: normalize(8) },
  options: { flexDirection: 'row', justifyContent: 'space-evenly' },
});

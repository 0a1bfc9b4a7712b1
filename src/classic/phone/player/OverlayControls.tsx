import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, type IconName, normalize } from '#/components';
import type { PlayerModalType } from '#/player/constants';
import { useField, useFieldChange } from '#/utils/observableRecord';
import { useIsLeadingOn } from './NextEpisodeCard';
import { useParts, usePlayer } from './parts';

function CenterSection() {
  const { BrightnessSlider, JumpButton, PlayPauseButton, useOtherScreen, VolumeSlider } =
    useParts();
  const { control$ } = usePlayer();
  // A jump leaves the title playing.
  useFieldChange(control$, 'jumpSeconds', (seconds) => {
    if (!seconds) control$.set('isPaused', false);
  });
  const { left, right } = useSafeAreaInsets();
  // Another screen has levels of its own.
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
  // There is no room for both.
  const isLeadingOn = useIsLeadingOn();
  const hasSubtitles = useField(control$, 'textTracks').length > 1;
  usePlaybackPosition();

  return (
    <View style={styles.bottom}>
      <SeekBar />
      <View style={styles.options}>
        {isLeadingOn ? (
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

/** The earlier player's controls: everything that can be set has a button of its own. */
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
    // The other sections lie on it, so that the levels are as long as they can be.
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

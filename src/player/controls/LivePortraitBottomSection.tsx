import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/components';
import { useText } from '#/localisation';
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';
import { ICON, scaled } from '../scaled';
import { LiveProgress } from './LiveProgress';
import { useControlKey } from './useControlKey';
import { programmeSeconds } from './useLiveProgress';

/** Shown while a live channel plays within its page, not in full screen. */
export function LivePortraitBottomSection() {
  const text = useText();
  const { control$, currentPlayingEPGData, playerFeatureConfig: features } = usePlayer();
  const isMuted = useField(control$, 'muted');
  // `LiveProgress` is hidden at the live edge, where it would only repeat the progress bar on the page below.
  const isBehind = !useField(control$, 'isPlayingAtLiveEdge');
  const toggle = () => control$.toggle('muted');
  useControlKey(['m'], toggle);
  return (
    <View>
      {features.audioEnableDisable && (
        <IconButton
          size={ICON}
          icon={isMuted ? 'VolumeOff' : 'Volume'}
          label={text(isMuted ? 'unmute' : 'mute')}
          onPress={toggle}
          style={styles.mute}
        />
      )}
      {isBehind && programmeSeconds(currentPlayingEPGData) > 0 && <LiveProgress />}
    </View>
  );
}

const styles = StyleSheet.create({
  mute: { alignSelf: 'flex-end', marginRight: scaled(10), marginBottom: 0 },
});

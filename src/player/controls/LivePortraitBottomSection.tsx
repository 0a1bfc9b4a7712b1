import { StyleSheet, View } from 'react-native';
import { IconButton, normalize } from '#/components';
import { useText } from '#/localisation';
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';
import { LiveProgress } from './LiveProgress';
import { useControlKey } from './useControlKey';
import { programmeSeconds } from './useLiveProgress';

/** The lower edge of a live channel that plays above its page. */
export function LivePortraitBottomSection() {
  const text = useText();
  const { control$, currentPlayingEPGData, playerFeatureConfig: features } = usePlayer();
  const isMuted = useField(control$, 'muted');
  const toggle = () => control$.toggle('muted');
  useControlKey(['m'], toggle);
  return (
    <View>
      {features.audioEnableDisable && (
        <IconButton
          icon={isMuted ? 'VolumeOff' : 'Volume'}
          label={text(isMuted ? 'unmute' : 'mute')}
          onPress={toggle}
          style={styles.mute}
        />
      )}
      {programmeSeconds(currentPlayingEPGData) > 0 && <LiveProgress />}
    </View>
  );
}

const styles = StyleSheet.create({
  mute: { alignSelf: 'flex-end', marginRight: normalize(10), marginBottom: 0 },
});

/*
 * Chooses the lower controls by the type of video. Each section also runs the hook that keeps its
 * progress up to date.
 */
import { StyleSheet, View } from 'react-native';
import { usePlayer } from '../PlayerContext';
import { scaled } from '../scaled';
import { LiveBar } from './LiveBar';
import { LivePortraitBottomSection } from './LivePortraitBottomSection';
import { OptionButtons } from './OptionButtons';
import { SeekBar } from './SeekBar';
import { useLiveProgress } from './useLiveProgress';
import { usePlaybackPosition } from './usePlaybackPosition';

/**
 * The hook runs even if the seek bar is disabled, so the position doesn't depend on that feature.
 */
function OnDemandSection() {
  const { playerFeatureConfig: features } = usePlayer();
  usePlaybackPosition();
  return (
    <View style={styles.band}>
      {features.seekBarEnabled && <SeekBar />}
      <OptionButtons />
    </View>
  );
}

function LiveSection() {
  const { isLiveInPortrait } = usePlayer();
  // Called before the branch, so that portrait and landscape both get it.
  useLiveProgress();
  if (isLiveInPortrait) return <LivePortraitBottomSection />;
  return (
    <View style={styles.band}>
      <LiveBar />
      <OptionButtons />
    </View>
  );
}

/**
 * Two components, because each calls different hooks; changing the type mounts the other one.
 */
export function BottomSection() {
  return usePlayer().videoType === 'live' ? <LiveSection /> : <OnDemandSection />;
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: scaled(20), paddingBottom: scaled(8) },
});

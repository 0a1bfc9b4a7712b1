/*
 * Fills its parent with one row: brightness at the left, jump and play buttons in the middle,
 * volume at the right. The feature flags decide what is rendered at all, and `skipInfoMode` in
 * `control$` decides what of it is visible. Hidden controls stay mounted at zero opacity, so they
 * keep their state and the others keep their places.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { outOfReach } from '#/platform/outOfReach';
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';
import { scaled } from '../scaled';
import { BrightnessSlider } from './BrightnessSlider';
import { JumpButton } from './JumpButton';
import { PlayPauseButton } from './PlayPauseButton';
import { VolumeSlider } from './VolumeSlider';

/** Brightness, jump, play and volume controls. Hides those that the skip buttons of `SkipInfoOverlay` would cover. */
export function MiddleSection() {
  const { control$, playerFeatureConfig: features } = usePlayer();
  const { left, right } = useSafeAreaInsets();
  const skipMode = useField(control$, 'skipInfoMode');
  const hasLevels = features.brightnessVolumeSliderEnabled;
  // Every mode but `NONE` hides both sliders. `CREDIT` hides the middle too, so in that mode the
  // whole row is invisible.
  const isSkippable = skipMode !== 'NONE';
  const isInCredits = skipMode === 'CREDIT';
  // Shared by both side boxes. These are rendered with their fixed width even without sliders,
  // which keeps the middle group centred between them.
  const level = { ...outOfReach(isSkippable), style: [styles.level, isSkippable && styles.away] };
  return (
    <View style={[styles.band, { paddingLeft: left, paddingRight: right }]}>
      <View {...level}>{hasLevels && <BrightnessSlider />}</View>
      <View {...outOfReach(isInCredits)} style={[styles.middle, isInCredits && styles.away]}>
        {features.forwardRewindEnabled && <JumpButton side="backward" />}
        <PlayPauseButton />
        {features.forwardRewindEnabled && <JumpButton side="forward" />}
      </View>
      <View {...level}>{hasLevels && <VolumeSlider />}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  level: {
    width: scaled(64),
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  middle: { flexDirection: 'row', alignItems: 'center', gap: scaled(20) },
  away: { opacity: 0, pointerEvents: 'none' },
});

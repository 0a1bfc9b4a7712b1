import { StyleSheet, View } from 'react-native';
import { COLORS, colors } from '#/components';
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';
import { scaled } from '../scaled';

/** A bar that is full at the live edge and gets shorter with every second of a pause. */
export function LiveProgress() {
  const progress = useField(usePlayer().control$, 'currentLiveProgress');
  return (
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${progress}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: scaled(4), backgroundColor: COLORS.COLOR_FFFFFF4D },
  fill: { height: '100%', backgroundColor: colors.accent },
});

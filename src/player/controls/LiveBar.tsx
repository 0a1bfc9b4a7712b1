/*
 * Places a tag beside the progress of the programme. It only reads state: `LiveSection` runs
 * `useLiveProgress` next to it, so the bar relies on being rendered there or beside another caller
 * of that hook.
 */
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, colors, typography } from '#/components';
import { useText } from '#/localisation';
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';
import { playerTextSizes, scaled } from '../scaled';
import { LiveProgress } from './LiveProgress';

/** Live channels have this bar instead of a seek bar, because viewers can't seek in them. */
export function LiveBar() {
  const text = useText();
  // Away from the live edge the tag keeps its word and loses only the `dangerGround` colour, so
  // the row doesn't change its width.
  const isLive = useField(usePlayer().control$, 'isPlayingAtLiveEdge');
  return (
    <View style={styles.row}>
      <View style={[styles.tag, isLive && styles.liveTag]}>
        <View style={styles.dot} />
        <Text style={styles.text}>{text('live').toUpperCase()}</Text>
      </View>
      <View style={styles.bar}>
        <LiveProgress />
      </View>
    </View>
  );
}

/**
 * The bar takes whatever width the tag leaves, which differs with the length of the translated
 * word.
 */
const styles = StyleSheet.create({
  row: { height: scaled(44), flexDirection: 'row', alignItems: 'center', gap: scaled(12) },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaled(5),
    paddingHorizontal: scaled(7),
    paddingVertical: scaled(3),
    borderRadius: scaled(4),
    backgroundColor: COLORS.COLOR_FFFFFF80,
  },
  liveTag: { backgroundColor: colors.dangerGround },
  dot: {
    width: scaled(6),
    height: scaled(6),
    borderRadius: scaled(3),
    backgroundColor: colors.light,
  },
  text: {
    ...typography.strong,
    fontSize: playerTextSizes.tiny,
  },
  bar: { flex: 1 },
});

/*
 * Shows how far a live broadcast has got, with a badge that is coloured while playback is at the
 * live edge. The bar and the times measure different things: the bar is the position within the
 * time shift window, while the times are the elapsed and total length of the programme. Without
 * programme data the times are left out and the bar and badge remain.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, colors, normalize, normalizeHeight } from '#/components';
import { useText } from '#/localisation';
import { Track } from '#/player/controls/Track';
import { usePlayerEvent } from '#/player/events';
import { usePlayer } from '#/player/PlayerContext';
import { formatTimeSecondsToHMS_V2 } from '#/utils/duration';
import { BarText } from './BarText';
import { TIME_SHIFT_WINDOW } from './useTimeShift';

/** How much of the programme has been on, which doesn't grow during a pause. */
function Elapsed({ start, secondsBehind }: { start: number; secondsBehind: number }) {
  const { playerEvents } = usePlayer();
  // A programme that began 600 seconds ago, watched 60 seconds behind, gives 540. In a pause both
  // numbers grow together, so the result stands still. It stays at 0 if playback is still before
  // the start.
  const secondsNow = () => Math.max(0, Math.floor((Date.now() - start) / 1000) - secondsBehind);
  // Calculated once for the first render. After that a new `start` or `secondsBehind` reaches the
  // text only with a progress event.
  const [seconds, setSeconds] = useState(secondsNow);
  usePlayerEvent(playerEvents, 'onProgress', () => setSeconds(secondsNow()));
  return <BarText>{formatTimeSecondsToHMS_V2(seconds)}</BarText>;
}

export function LiveBar({ secondsBehind }: { secondsBehind: number }) {
  const text = useText();
  const { currentPlayingEPGData } = usePlayer();
  // Without a programme both are 0, so `end > start` fails and neither time is drawn.
  const { eventStartUtc: start = 0, eventEndUtc: end = 0 } = currentPlayingEPGData ?? {};
  const isLive = secondsBehind === 0;
  // At 45 seconds behind this is 1 - 45 / 180 = 0.75. Live gives 1, the full window gives 0.
  const share = 1 - secondsBehind / TIME_SHIFT_WINDOW;
  return (
    <View style={styles.row}>
      {end > start && <Elapsed start={start} secondsBehind={secondsBehind} />}
      <View style={styles.bar}>
        <Track share={share} thickness={normalize(8)} hasThumb />
      </View>
      {end > start && <BarText>{formatTimeSecondsToHMS_V2((end - start) / 1000)}</BarText>}
      <View style={[styles.badge, isLive && styles.liveBadge]}>
        <View style={styles.dot} />
        <BarText>{text('live_cap')}</BarText>
      </View>
    </View>
  );
}

const DOT = normalize(12);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(28) },
  bar: { flex: 1, height: normalizeHeight(60), justifyContent: 'center' },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(10),
    paddingHorizontal: normalize(16),
    paddingVertical: normalize(4),
    borderRadius: normalize(8),
    backgroundColor: COLORS.COLOR_FFFFFF80,
  },
  liveBadge: { backgroundColor: colors.dangerGround },
  dot: { width: DOT, height: DOT, borderRadius: DOT, backgroundColor: colors.light },
});

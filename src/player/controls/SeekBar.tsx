/*
 * Shows the position, a slider and the duration in one row. Dragging moves only the slider, and
 * the player seeks once, when the finger is lifted. Steps from keys or screen readers go through
 * `jump` instead. The overlay timer is stopped when a touch begins, so each way to end the touch
 * has to start it again.
 */
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS } from '#/components';
import { useText } from '#/localisation';
import { formatTimeSecondsToHMS_V2, secondToTime } from '#/utils/duration';
import { usePlayer } from '../PlayerContext';
import { playerTextSizes, scaled } from '../scaled';
import { Slider } from './Slider';
import { useWantedPosition } from './useWantedPosition';

export function SeekBar() {
  const text = useText();
  const player = usePlayer();
  const { setOverlayTimeoutShow } = player;
  const { position, duration } = useWantedPosition();

  // `place` is missing after a cancelled touch, which must not seek but still has to restart the
  // overlay timer. The comparison with `undefined` lets 0 through, the very beginning.
  const leave = (place?: number) => {
    if (place !== undefined) player.seekTo(place);
    setOverlayTimeoutShow();
  };

  return (
    <View style={styles.row}>
      <Text style={styles.time}>{formatTimeSecondsToHMS_V2(position)}</Text>
      <Slider
        axis="horizontal"
        label={text('playback_position')}
        value={position}
        maximum={duration}
        describe={(place) => secondToTime(Math.round(place))}
        disabled={duration <= 0}
        onSlidingStart={player.clearOverlayTimer}
        onSlidingComplete={leave}
        onAdjust={(direction) => {
          // Passes a direction, not a place: `jump` adds up quick steps and seeks once after the
          // last.
          player.jump?.(direction);
          setOverlayTimeoutShow();
        }}
      />
      <Text style={styles.time}>{formatTimeSecondsToHMS_V2(duration)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaled(12) },
  time: {
    color: COLORS.COLOR_FFFFFFE5,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: playerTextSizes.small,
    fontVariant: ['tabular-nums'],
  },
});

import { StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS, normalize, normalizeFont } from '#/components';
import { useText } from '#/localisation';
import { formatTimeSecondsToHMS_V2, secondToTime } from '#/utils/duration';
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';
import { JUMP_SECONDS } from './jump';
import { Slider } from './Slider';

/** Where the title is, between what has passed and how long it is. */
export function SeekBar() {
  const text = useText();
  const player = usePlayer();
  const { control$, seekTo, setOverlayTimeoutShow } = player;
  const currentTime = useField(control$, 'currentTime');
  const duration = useField(control$, 'duration');

  const leave = (position?: number) => {
    if (position === undefined) {
      setOverlayTimeoutShow();
    } else {
      seekTo(position);
      player.setOverlayTimeoutHide();
    }
  };

  return (
    <View style={styles.row}>
      <Text style={styles.time}>{formatTimeSecondsToHMS_V2(currentTime)}</Text>
      <Slider
        axis="horizontal"
        label={text('playback_position')}
        value={currentTime}
        maximum={duration}
        describe={(position) => secondToTime(Math.round(position))}
        disabled={duration <= 0}
        onSlidingStart={player.clearOverlayTimer}
        onSlidingComplete={leave}
        onAdjust={(direction) => {
          seekTo(currentTime + direction * JUMP_SECONDS);
          setOverlayTimeoutShow();
        }}
      />
      <Text style={styles.time}>{formatTimeSecondsToHMS_V2(duration)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(12) },
  time: {
    color: COLORS.COLOR_FFFFFFE5,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: normalizeFont(15),
    fontVariant: ['tabular-nums'],
  },
});

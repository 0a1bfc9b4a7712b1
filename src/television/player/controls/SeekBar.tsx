/*
 * Shows the position in a video between the current time and the duration. One formatted time
 * serves the text on the left, the accessible name and the bubble, so these three agree. The bar
 * doesn't change the position itself: it tells its caller about the focus, and a press toggles
 * `isPaused`, as the play button does.
 */
import { StyleSheet, Text, View } from 'react-native';
import { colors, FocusableButton, normalize, normalizeHeight, typography } from '#/components';
import { useText } from '#/localisation';
import { shareAt } from '#/player/controls/shareAt';
import { Track } from '#/player/controls/Track';
import { useWantedPosition } from '#/player/controls/useWantedPosition';
import { usePlayer } from '#/player/PlayerContext';
import { formatTimeSecondsToHMS_V2 } from '#/utils/duration';
import { PLAY } from '../focusIds';
import { BarText } from './BarText';

/**
 * Both are required, because the caller learns from this pair when the bar gains and loses the
 * focus.
 */
export type SeekBarProps = { onFocus: () => void; onBlur: () => void };

/**
 * `self` keeps the focus on the bar when Left or Right is pressed. Otherwise those keys could move
 * it to another button in the middle of seeking.
 */
const next = { left: 'self', right: 'self', down: PLAY };

/** While the bar has the focus, Left and Right seek. `useRemoteControl` handles these keys. */
export function SeekBar(focusHandlers: SeekBarProps) {
  const text = useText();
  const { control$ } = usePlayer();
  const { position, duration } = useWantedPosition();
  const time = formatTimeSecondsToHMS_V2(position);
  return (
    <View style={styles.row}>
      <BarText>{time}</BarText>
      <FocusableButton
        {...focusHandlers}
        aria-label={`${text('playback_position')} ${time}`}
        next={next}
        onPress={() => control$.toggle('isPaused')}
        style={styles.bar}
      >
        {({ focused }) => (
          <Track
            share={shareAt(position, duration)}
            thickness={normalize(focused ? 12 : 8)}
            color={focused ? colors.highlight : colors.success}
            hasThumb
          >
            {focused && <Text style={styles.bubble}>{time}</Text>}
          </Track>
        )}
      </FocusableButton>
      <BarText>{formatTimeSecondsToHMS_V2(duration)}</BarText>
    </View>
  );
}

/**
 * In `bubble`, `overflow` clips the background to the rounded corners, and `tabular-nums` gives
 * all digits one width, so that the bubble doesn't twitch as the time changes.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(28) },
  bar: { flex: 1, height: normalizeHeight(60), justifyContent: 'center' },
  bubble: {
    ...typography.heading,
    paddingHorizontal: normalize(18),
    paddingVertical: normalize(8),
    borderRadius: normalize(10),
    overflow: 'hidden',
    color: colors.textOnLight,
    backgroundColor: colors.highlight,
    fontVariant: ['tabular-nums'],
  },
});

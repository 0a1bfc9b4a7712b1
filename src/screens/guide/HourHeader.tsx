/*
 * Draws the row of hour labels above the guide, with a button on either side to move one hour
 * earlier or later. The labels are a window of `hourCount` entries cut from the hours of the
 * scale, starting at `hour`. The row keeps no state: a press only reports -1 or 1 through
 * `onMove`, and the labels change once the parent passes another `hour`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Button, colors, Icon, IconButton, normalize, typography } from '#/components';
import { useText } from '#/localisation';
import { formatAMPM } from '#/utils/dates';
import { hoursOf, type TimeScale } from '#/utils/timeScale';
import { CHANNEL_LEFT_BAR_WIDTH } from './useGridSize';

interface HourHeaderProps {
  scale: TimeScale;
  /** The start of the first visible hour. */
  hour: number;
  hourCount: number;
  onMove: (hours: number) => void;
}

export function HourHeader({ scale, hour, hourCount, onMove }: HourHeaderProps) {
  const text = useText();
  const hours = hoursOf(scale);
  // `hour` must be one of the values in `hours`, because `indexOf` gives -1 for anything else and
  // the window would then start at the wrong place.
  const first = hours.indexOf(hour);
  // With `first` 2 and `hourCount` 3, the labels are entries 2 to 4 and this is entry 5. Past the
  // last entry it falls back to the end of the scale.
  const later = formatAMPM(hours[first + hourCount] ?? scale.end);
  return (
    <View style={styles.header}>
      <View style={styles.earlier}>
        {first > 0 && (
          <IconButton icon="ChevronLeft" label={text('earlier')} onPress={() => onMove(-1)} />
        )}
      </View>
      {hours.slice(first, first + hourCount).map((time) => (
        <Text key={time} style={[styles.hour, { width: scale.hourWidth }]}>
          {formatAMPM(time)}
        </Text>
      ))}
      {first + hourCount < hours.length && (
        <Button
          aria-label={text('later')}
          accessibilityHint={later}
          onPress={() => onMove(1)}
          style={styles.later}
        >
          <Text style={styles.hour}>{later}</Text>
          <Icon name="ChevronRight" />
        </Button>
      )}
    </View>
  );
}

/**
 * Must stand before `styles`, which reads it as soon as the module loads.
 */
export const HEADER_HEIGHT = normalize(44);

const styles = StyleSheet.create({
  header: {
    height: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: colors.lineStrong,
  },
  earlier: { width: CHANNEL_LEFT_BAR_WIDTH, alignItems: 'flex-end', paddingRight: normalize(8) },
  hour: typography.strong,
  later: {
    position: 'absolute',
    right: normalize(8),
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(2),
  },
});

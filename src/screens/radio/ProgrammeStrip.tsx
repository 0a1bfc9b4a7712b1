/*
 * Shows a station's programmes as a row of tiles that scrolls sideways beside a fixed "today" box.
 * `ProgrammeStrip` takes the time from `useNow` and passes it to both `leftAt` and `progressAt`,
 * so the choice of tiles and the progress in them agree on the moment. `ProgrammeTile` draws what
 * it is given and knows nothing of the time.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  COLORS,
  colors,
  FONTS,
  gridInset,
  Icon,
  normalize,
  textSizes,
  typography,
} from '#/components';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import { SidewaysScroll } from '#/platform/sideways';
import type { EpgEvent } from '#/services/readers/channel';
import { useNow } from '#/utils/clock';
import { formatProgrammeTime } from '#/utils/dates';
import { leftAt, progressAt } from '#/utils/guide';

export function ProgrammeStrip({ programmes }: { programmes: EpgEvent[] }) {
  const text = useText();
  const now = useNow();
  // If this is empty, because there were no programmes or none are left, one tile with a notice
  // takes their place.
  const left = leftAt(now, programmes);
  return (
    <View style={styles.row}>
      <View style={[styles.box, styles.day]}>
        <Text style={styles.today}>{text('today')}</Text>
      </View>
      <SidewaysScroll
        role="group"
        aria-label={text('schedule')}
        // Contains no buttons, so only the row itself can take the focus for the arrow keys to scroll it.
        tabIndex={0}
        contentContainerStyle={styles.strip}
      >
        {left.length === 0 && (
          <View style={[styles.box, styles.tile]}>
            <Text style={styles.title}>{text('program_guide_not_available')}</Text>
          </View>
        )}
        {left.map((programme) => (
          <ProgrammeTile
            key={`${programme.eventId} ${programme.eventStartUtc}`}
            programme={programme}
            progress={progressAt(now, programme)}
          />
        ))}
      </SidewaysScroll>
    </View>
  );
}

/**
 * The progress layer comes first in the tile, so that the title and the time are drawn over it.
 */
function ProgrammeTile({
  programme: { title, eventStartUtc, eventEndUtc },
  progress,
}: {
  programme: EpgEvent;
  /**
   * A percentage of the tile's width: 40 covers 80 of a tile that is 200 wide. Undefined draws no
   * layer at all. Zero is a real value and still draws the line and its pointer at the left edge,
   * which is why the tile compares with undefined and doesn't test for truth.
   */
  progress?: number;
}) {
  const text = useText();
  return (
    <View style={[styles.box, styles.tile]}>
      {progress !== undefined && (
        <View style={[styles.over, { width: `${progress}%` }]}>
          <View style={styles.pointer} />
        </View>
      )}
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <View style={styles.time}>
        <Icon name="Clock" size={normalize(14)} color={colors.textSoft} />
        <Text style={styles.clock}>{formatProgrammeTime(eventStartUtc, eventEndUtc, text)}</Text>
      </View>
    </View>
  );
}

/**
 * Half the width of the pointer, a triangle made of borders: the left and right ones are
 * transparent, and the red top one shows as a tip that points down. With 5 it is 10 wide and 5 ×
 * 1.4 = 7 high. Its `right` of -5 moves it out by half its width, so the tip stands at the end of
 * the progress layer.
 */
const POINTER = normalize(5);

/**
 * `box` gives the day and the tiles the same least height, so the row stays even. In `strip`,
 * `paddingRight` wins over `paddingHorizontal`, so the last tile ends at the grid's inset. `over`
 * rounds its left corners alone, to match the tile, because its right edge is the line that marks
 * the present moment.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingLeft: gridInset },
  box: {
    minHeight: normalize(platformFlags.isTab ? 84 : 62),
    justifyContent: 'center',
    borderRadius: normalize(6),
  },
  day: {
    minWidth: normalize(platformFlags.isTab ? 80 : 62),
    paddingHorizontal: normalize(6),
    alignItems: 'center',
    backgroundColor: colors.light,
  },
  today: {
    color: colors.textOnLight,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.regular,
  },
  strip: { gap: normalize(8), paddingHorizontal: normalize(8), paddingRight: gridInset },
  tile: {
    width: normalize(platformFlags.isTab ? 260 : 200),
    gap: normalize(4),
    paddingHorizontal: normalize(12),
    backgroundColor: colors.surface,
  },
  over: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    borderRightWidth: 1,
    borderTopLeftRadius: normalize(6),
    borderBottomLeftRadius: normalize(6),
    borderColor: COLORS.COLOR_FF0000,
    backgroundColor: colors.surface,
  },
  pointer: {
    position: 'absolute',
    top: 0,
    right: -POINTER,
    borderLeftWidth: POINTER,
    borderRightWidth: POINTER,
    borderTopWidth: POINTER * 1.4,
    borderLeftColor: colors.transparent,
    borderRightColor: colors.transparent,
    borderTopColor: COLORS.COLOR_FF0000,
  },
  title: {
    ...typography.strong,
    fontSize: textSizes.small,
  },
  time: { flexDirection: 'row', alignItems: 'center', gap: normalize(6) },
  clock: {
    ...typography.body,
    fontSize: textSizes.small,
  },
});

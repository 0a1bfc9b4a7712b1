/*
 * Draws one channel's row of the guide as focusable slots along a time scale. `fillSlots` turns
 * the channel's programmes into slots, `placeOf` turns their times into offsets, and slots far
 * from the focus are skipped. The row has no container of its own: each slot is placed absolutely
 * within the parent, so the parent has to be as large as the whole guide. Focus and presses go
 * back to the caller, which owns the focused hour.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS, FocusableButton, normalize, normalizeHeight } from '#/components';
import { useText } from '#/localisation';
import type { EpgChannel, EpgEvent } from '#/store/records';
import { useNow } from '#/utils/clock';
import { formatProgrammeTime, hourOf } from '#/utils/dates';
import { fillSlots } from '#/utils/guide';
import { placeOf, type TimeScale } from '#/utils/timeScale';
import { textSizes } from '../../parts/sizes';

export const ROW_HEIGHT = normalizeHeight(104);
/**
 * Taken off the width and the height of each slot, which leaves a space to the right of it and
 * below it.
 */
const GAP = normalize(6);
/** Narrower ones show their words only while they have the focus. */
const WORDS_WIDTH = normalize(120);
/** How far from the focus programmes are drawn, in hours. */
const REACH = 5;

interface ChannelProgrammesProps {
  channel: EpgChannel;
  /**
   * The index in the whole list of channels, not among the rendered ones, because the vertical
   * offset is this number times `ROW_HEIGHT`.
   */
  row: number;
  scale: TimeScale;
  /** What was over by then can't be chosen. What ends later keeps the focus that it may have. */
  openedAt: number;
  /** Where the focus is. */
  hour: number;
  /** The `focusId` of what is on air. */
  onAirId: string;
  /** This channel plays. */
  isActive: boolean;
  /**
   * The hour is that of the slot's start, even if the slot lasts for several hours.
   */
  onFocus: (place: { row: number; hour: number }) => void;
  /**
   * `programme` is absent for a slot that the guide has no data for.
   */
  onOpen: (channel: EpgChannel, programme?: EpgEvent) => void;
}

/** A channel's programmes. Each of them leads to the channel, also where the guide knows nothing. */
export const ChannelProgrammes = memo(function ChannelProgrammes({
  channel,
  row,
  scale,
  openedAt,
  hour,
  onAirId,
  isActive,
  onFocus,
  onOpen,
}: ChannelProgrammesProps) {
  const text = useText();
  const now = useNow();
  // Kept between renders because `hour` changes as the focus moves, while the slots depend only on
  // the channel and the scale.
  const slots = useMemo(
    () => fillSlots(channel.channelDay ?? [], scale.start, scale.end),
    [channel, scale],
  );
  const seen = placeOf(scale, hour);
  return slots.map(({ start, end, programme }) => {
    const left = placeOf(scale, start);
    const width = placeOf(scale, end) - left - GAP;
    // If an hour is 500 wide, this is 2500. With the focus at 3000, slots that end before 500 or
    // begin after 5500 are skipped, and one that crosses such a limit is still drawn.
    const reach = REACH * scale.hourWidth;
    if (left + width < seen - reach || left > seen + reach) return null;
    // The end is excluded, so at the moment when one programme follows another only the later one
    // is on air and gets `onAirId`. Two slots with the same id would make the target of the focus
    // ambiguous.
    const isOnAir = start <= now && now < end;
    const title = programme?.title ?? text('no_program_details');
    return (
      <FocusableButton
        key={start}
        focusId={isOnAir ? onAirId : undefined}
        disabled={end <= openedAt}
        aria-label={`${channel.title}: ${title}`}
        onFocus={() => onFocus({ row, hour: hourOf(start) })}
        onPress={() => onOpen(channel, programme)}
        style={[
          styles.programme,
          { top: row * ROW_HEIGHT, left, width },
          isOnAir && styles.onAir,
          isOnAir && isActive && styles.active,
        ]}
        focusStyle={({ focused }) => focused && styles.focused}
      >
        {({ focused }) => {
          // A narrow slot is empty until it has the focus. Its words then appear in `flag`, which
          // is wider than the slot itself. The accessible name has the title in both cases.
          const isNarrow = width < WORDS_WIDTH;
          if (isNarrow && !focused) return null;
          const color = focused ? COLORS.COLOR_000000 : COLORS.COLOR_FFFFFF;
          return (
            <View style={isNarrow && styles.flag}>
              <Text numberOfLines={1} style={[styles.title, { color }]}>
                {title}
              </Text>
              {programme && (
                <Text numberOfLines={1} style={[styles.time, { color }]}>
                  {formatProgrammeTime(programme.eventStartUtc, programme.eventEndUtc, text)}
                </Text>
              )}
            </View>
          );
        }}
      </FocusableButton>
    );
  });
});

/**
 * `flag` depends on `focused`: without `overflow: 'visible'` it would be cut off at the slot's
 * edge, and without `zIndex` the next slots could cover it.
 */
const styles = StyleSheet.create({
  programme: {
    position: 'absolute',
    height: ROW_HEIGHT - GAP,
    justifyContent: 'center',
    paddingHorizontal: normalize(16),
    overflow: 'hidden',
    borderWidth: normalize(3),
    borderRadius: normalize(8),
    borderColor: COLORS.TRANSPARENT,
    backgroundColor: COLORS.COLOR_FFFFFF1A,
  },
  onAir: { backgroundColor: COLORS.COLOR_FFFFFF4D },
  active: { borderColor: COLORS.COLOR_FFFFFF99 },
  focused: {
    zIndex: 1,
    overflow: 'visible',
    borderColor: COLORS.COLOR_FFFFFF,
    backgroundColor: COLORS.COLOR_60D7FB,
  },
  /** Reaches over the next programmes. */
  flag: {
    position: 'absolute',
    left: 0,
    width: normalize(360),
    height: '100%',
    justifyContent: 'center',
    paddingHorizontal: normalize(16),
    borderRadius: normalize(6),
    backgroundColor: COLORS.COLOR_60D7FB,
  },
  title: { fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.small },
  time: { fontFamily: FONTS.ROBOTO_REGULAR, fontSize: normalize(24) },
});

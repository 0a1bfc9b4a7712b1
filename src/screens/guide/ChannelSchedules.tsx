import { memo, useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button, COLORS, colors, normalize, textSizes, typography } from '#/components';
import { useText } from '#/localisation';
import type { EpgChannel, EpgEvent } from '#/services/readers/channel';
import { useNow } from '#/utils/clock';
import { formatProgrammeTime } from '#/utils/dates';
import { fillSlots, type Slot } from '#/utils/guide';
import { placeOf, type TimeScale } from '#/utils/timeScale';
import { ROW_HEIGHT } from './useGridSize';

type Open = (channel: EpgChannel, eventId?: string) => void;

interface ChannelSchedulesProps {
  channel: EpgChannel;
  row: number;
  scale: TimeScale;
  /** The start of the first visible hour. */
  hour: number;
  hourCount: number;
  /** The guide was opened from this channel, so the programme on air is highlighted. */
  isActive: boolean;
  onOpen: Open;
}

/** Only renders the programmes that are in the visible hours or next to them. */
export const ChannelSchedules = memo(function ChannelSchedules({
  channel,
  row,
  scale,
  hour,
  hourCount,
  isActive,
  onOpen,
}: ChannelSchedulesProps) {
  const now = useNow();
  const slots = useMemo(
    () => fillSlots(channel.channelDay, scale.start, scale.end),
    [channel, scale],
  );
  const seenFrom = placeOf(scale, hour);
  // `hour` is rounded: the visible part can start half an hour earlier or later, so a little more is rendered.
  const from = seenFrom - 0.6 * scale.hourWidth;
  const to = seenFrom + (hourCount + 0.8) * scale.hourWidth;
  return slots.map((slot) => {
    const left = placeOf(scale, slot.start);
    const right = placeOf(scale, slot.end);
    if (right <= from || left >= to) return null;
    return (
      <ScheduleItem
        key={slot.start}
        channel={channel}
        slot={slot}
        shownDay={scale.start}
        row={row}
        left={left}
        width={right - left}
        // If a card starts left of the visible hours, its text is moved into the visible part of the card.
        indent={Math.max(0, Math.min(seenFrom, right - MIN_WIDTH) - left)}
        isOver={slot.end <= now}
        nowAt={slot.start <= now && now < slot.end ? placeOf(scale, now) - left : undefined}
        isActive={isActive}
        onOpen={onOpen}
      />
    );
  });
});

interface ScheduleItemProps {
  channel: EpgChannel;
  slot: Slot<EpgEvent>;
  shownDay: number;
  row: number;
  left: number;
  width: number;
  indent: number;
  isOver: boolean;
  /** Distance of the current time from the card's left edge. Missing if the programme isn't on air. */
  nowAt?: number;
  isActive: boolean;
  onOpen: Open;
}

const ScheduleItem = memo(function ScheduleItem({
  channel,
  slot: { programme },
  shownDay,
  row,
  left,
  width,
  indent,
  isOver,
  nowAt,
  isActive,
  onOpen,
}: ScheduleItemProps) {
  const text = useText();
  const isOnAir = nowAt !== undefined;
  const nowLine = isOnAir && <View style={[styles.now, { left: nowAt - GAP }]} />;
  const place = {
    top: row * ROW_HEIGHT + GAP,
    left: left + GAP,
    width: Math.max(1, width - GAP),
    paddingLeft: indent + Math.min(PADDING, width / 8),
  };
  const room = width - indent;
  if (!programme) {
    return (
      <View style={[styles.card, place]}>
        {nowLine}
        {room > TIME_WIDTH && (
          <Text numberOfLines={1} style={styles.time}>
            {text('no_program_details')}
          </Text>
        )}
      </View>
    );
  }
  const { title, eventStartUtc, eventEndUtc } = programme;
  const time = formatProgrammeTime(eventStartUtc, eventEndUtc, text, shownDay);
  return (
    <Button
      aria-label={[title, channel.title, time].filter(Boolean).join(', ')}
      disabled={isOver}
      onPress={() => onOpen(channel, programme.eventId)}
      style={[
        styles.card,
        styles.programme,
        place,
        isOver && styles.over,
        isOnAir && styles.onAir,
        isOnAir && isActive && styles.active,
      ]}
    >
      {nowLine}
      {room > TITLE_WIDTH && (
        <Text numberOfLines={1} style={[styles.title, isOnAir && styles.overLine]}>
          {title}
        </Text>
      )}
      {room > TIME_WIDTH && (
        <Text numberOfLines={1} style={[styles.time, isOnAir && styles.overLine]}>
          {time}
        </Text>
      )}
    </Button>
  );
});

const GAP = 2;
const PADDING = normalize(10);
/** The least width that the text keeps when its card is nearly scrolled out on the left. */
const MIN_WIDTH = normalize(40);
/** The least widths at which a card shows its title and its time. */
const TITLE_WIDTH = normalize(36);
const TIME_WIDTH = normalize(100);

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    height: ROW_HEIGHT - GAP,
    justifyContent: 'center',
    gap: normalize(2),
    overflow: 'hidden',
    borderRadius: normalize(4),
    backgroundColor: colors.surfaceLow,
    outlineOffset: -2,
  },
  programme: { backgroundColor: COLORS.COLOR_384659 },
  over: { opacity: 0.5 },
  onAir: { backgroundColor: COLORS.COLOR_51617B },
  active: { borderWidth: 1, borderColor: colors.light },
  now: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: 2,
    backgroundColor: colors.danger,
    pointerEvents: 'none',
  },
  // A background behind the text, so that the line for the current time doesn't cross the letters.
  overLine: { alignSelf: 'flex-start', maxWidth: '100%', backgroundColor: COLORS.COLOR_51617B },
  title: { ...typography.label, fontSize: textSizes.small },
  time: {
    ...typography.hint,
    color: colors.textSoft,
  },
});

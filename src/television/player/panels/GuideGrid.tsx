/*
 * Shows the guide as a grid of channels and hours that follows the focus. A focused programme
 * reports its row and start to `moveTo`, which updates `place`; from this follow the vertical
 * scroll position, the rows to render and the time that Up and Down keep. Horizontal scrolling
 * takes another path: it moves the header at once and updates `seenFrom` at intervals. The scale
 * and the schedule are made on the first render and shared by all rows, so that offsets and focus
 * ids match between them.
 */
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { colors, normalize, normalizeHeight, typography, WINDOW_WIDTH } from '#/components';
import { TvPlaceHolderImage } from '#/components/television';
import type { EpgChannel, EpgEvent } from '#/services/readers/channel';
import { useNow } from '#/utils/clock';
import { formatAMPM, hourOf, nextDay } from '#/utils/dates';
import { hoursOf, placeOf } from '#/utils/timeScale';
import { throttle } from '#/utils/timing';
import { edge } from '../../parts/sizes';
import { ChannelSchedules, ROW_HEIGHT } from './ChannelSchedules';
import { createGuideSchedule } from './guideSchedule';

/** How many channels are visible at once. */
const ROWS = 4;
/** How many more channels are rendered above and below, so that the focus can move to them. */
const SPARE_ROWS = 3;
/**
 * Used for the time scale and for each hour of the header. If the two differed, the hours would
 * drift away from the programmes below.
 */
const HOUR_WIDTH = normalize(560);
/**
 * Also the left margin of the header, so that its first hour begins where the programmes do.
 */
const CHANNEL_LEFT_BAR_WIDTH = normalize(250);
/**
 * The visible width of the programmes: the window without both edges and the column of channels.
 * Added to `seenFrom`, it gives `seenTo`.
 */
const HOURS_WIDTH = WINDOW_WIDTH - 2 * edge.x - CHANNEL_LEFT_BAR_WIDTH;
/** While the guide scrolls, the texts of partly visible programmes are moved into view at this interval. */
const FOLLOW_MILLISECONDS = 100;

interface GuideGridProps {
  channels: EpgChannel[];
  activeId?: string;
  /**
   * Should keep its identity between renders, because the effect that calls it runs again for each
   * new function.
   */
  onSee: (focusedRow: number, visibleRows: number) => void;
  onOpen: (channel: EpgChannel, programme?: EpgEvent) => void;
}

export function GuideGrid({ channels, activeId, onSee, onOpen }: GuideGridProps) {
  const now = useNow();
  // Has no setter on purpose of a fixed origin: a later `now` moves the line for the current time,
  // but not the programmes.
  const [scale] = useState({ start: hourOf(now), end: nextDay(now), hourWidth: HOUR_WIDTH });
  const [schedule] = useState(() => createGuideSchedule(scale, now));
  // This is -1 if the channel that plays isn't in the list. The focus then starts from row 0.
  const active = channels.findIndex(({ contentId }) => contentId === activeId);
  // `time` survives a change of row, so passing a long programme doesn't shift the column. Rows
  // get the later of it and `now`, so a moment that has passed gives way to the current one.
  const [place, setPlace] = useState({ row: Math.max(0, active), time: now });
  const [seenFrom, setSeenFrom] = useState(0);
  // Kept in state so that all renders share one throttle. A new one for each render would not know
  // of the calls before it.
  const [follow] = useState(() => throttle(setSeenFrom, FOLLOW_MILLISECONDS));
  // The cleanup drops a delayed call, which could otherwise set state after the guide has closed.
  useEffect(() => follow.cancel, [follow]);
  const list = useRef<ScrollView>(null);
  const header = useRef<ScrollView>(null);

  useEffect(() => onSee(place.row, ROWS), [onSee, place.row]);

  // Scrolls so that the channel above the focused one is visible, too.
  useLayoutEffect(() => {
    // Row 5 scrolls to 4 rows, so rows 4 to 7 are visible and the focus is on the second of them.
    // Row 0 stays at the top.
    list.current?.scrollTo({ y: Math.max(0, place.row - 1) * ROW_HEIGHT, animated: false });
  }, [place.row]);

  // Up and Down change the channel and keep the time. Left and Right change the time.
  const moveTo = useCallback(
    (row: number, start: number) =>
      setPlace((former) => ({ row, time: row === former.row ? start : former.time })),
    [],
  );

  // For row 10 this is 10 - 4 - 3 = 3, and the slice below ends before 17, so rows 3 to 16 are
  // rendered. An index in `drawn` needs `first` added to become a row.
  const first = Math.max(0, place.row - ROWS - SPARE_ROWS);
  const drawn = channels.slice(first, place.row + ROWS + SPARE_ROWS);
  // The size of all channels and hours, though only some rows are rendered. The rows are placed
  // absolutely and add no size, so without this there would be nothing to scroll.
  const size = { width: placeOf(scale, scale.end), height: channels.length * ROW_HEIGHT };
  return (
    <>
      <ScrollView
        ref={header}
        horizontal
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        style={styles.header}
      >
        {hoursOf(scale).map((hour) => (
          <Text key={hour} style={styles.hour}>
            {formatAMPM(hour)}
          </Text>
        ))}
      </ScrollView>
      <ScrollView ref={list} showsVerticalScrollIndicator={false} style={styles.list}>
        <View style={styles.columns}>
          <View style={[styles.channels, { height: size.height }]}>
            {drawn.map(({ contentId, title, thumbnailImage, boxCoverImage }, index) => (
              <View key={contentId} style={[styles.channel, { top: (first + index) * ROW_HEIGHT }]}>
                <TvPlaceHolderImage
                  source={{ uri: thumbnailImage || boxCoverImage }}
                  placeholderBG={colors.transparent}
                  style={styles.logo}
                />
                <Text numberOfLines={2} style={styles.name}>
                  {title}
                </Text>
              </View>
            ))}
          </View>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent: { contentOffset } }) => {
              // The user can't scroll the header, so this call is what keeps it aligned. An
              // animation would let it lag behind the programmes.
              header.current?.scrollTo({ x: contentOffset.x, animated: false });
              // Each new `seenFrom` renders the rows again, which is why it passes through the
              // throttle and the header doesn't.
              follow(contentOffset.x);
            }}
            contentContainerStyle={size}
          >
            {drawn.map((channel, index) => (
              <ChannelSchedules
                key={channel.contentId}
                channel={channel}
                above={channels[first + index - 1]}
                below={channels[first + index + 1]}
                row={first + index}
                schedule={schedule}
                scale={scale}
                time={Math.max(place.time, now)}
                seenFrom={seenFrom}
                seenTo={seenFrom + HOURS_WIDTH}
                isActive={channel.contentId === activeId}
                onFocus={moveTo}
                onOpen={onOpen}
              />
            ))}
            <View style={[styles.now, { left: placeOf(scale, now) }]} />
          </ScrollView>
        </View>
      </ScrollView>
    </>
  );
}

const LOGO = normalize(72);

/**
 * The height of `list` makes exactly `ROWS` rows visible, the number that `onSee` reports.
 * `channel` is absolute because the rows before `first` aren't there to push it down.
 */
const styles = StyleSheet.create({
  header: { flexGrow: 0, marginLeft: CHANNEL_LEFT_BAR_WIDTH, marginBottom: normalizeHeight(8) },
  hour: {
    ...typography.strong,
    width: HOUR_WIDTH,
    color: colors.textSoft,
  },
  list: { flexGrow: 0, height: ROWS * ROW_HEIGHT },
  columns: { flexDirection: 'row' },
  channels: { width: CHANNEL_LEFT_BAR_WIDTH },
  channel: {
    position: 'absolute',
    height: ROW_HEIGHT,
    width: CHANNEL_LEFT_BAR_WIDTH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(14),
    paddingRight: normalize(14),
  },
  logo: { width: LOGO, height: LOGO, borderRadius: normalize(10) },
  name: {
    ...typography.label,
    flex: 1,
  },
  now: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: normalize(3),
    backgroundColor: colors.danger,
    pointerEvents: 'none',
  },
});

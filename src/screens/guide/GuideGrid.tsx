import {
  startTransition,
  useDeferredValue,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLORS, FONTS, Loader, LoadFailure, normalize, normalizeFont } from '#/components';
import { useText } from '#/localisation';
import { SidewaysScroll, snapPoint } from '#/platform/sideways';
import type { EpgChannel } from '#/store/records';
import { useNow } from '#/utils/clock';
import { fillSlots } from '#/utils/guide';
import { hoursOf, placeOf, type TimeScale } from '#/utils/timeScale';
import { ChannelCell } from './ChannelCell';
import { ChannelSchedules } from './ChannelSchedules';
import { HEADER_HEIGHT, HourHeader } from './HourHeader';
import { CHANNEL_WIDTH, ROW_HEIGHT, useGridSize } from './useGridSize';
import type { GuideOfAll } from './useGuideOfAll';
import { useShownHour } from './useShownHour';

/** How many rows are drawn beyond those that can be seen, and by how many they follow. */
const SPARE_ROWS = 5;
const STEP = 2;
const NONE: EpgChannel[] = [];

interface GuideGridProps {
  guide: GuideOfAll;
  /** The channel that the guide was opened from: its row is in sight. */
  activeId?: string;
  onOpen: (channel: EpgChannel, eventId?: string) => void;
}

/** Channels from top to bottom, hours from left to right. Only what is near to being seen is drawn. */
export function GuideGrid({ guide, activeId, onOpen }: GuideGridProps) {
  const text = useText();
  const { start, end, genre, channels = NONE } = guide;
  const { bottom } = useSafeAreaInsets();
  const { hours, hourWidth, endWidth, rows } = useGridSize();
  const scale = useMemo(() => ({ start, end, hourWidth }), [start, end, hourWidth]);
  const { hour, contentOffset, follow } = useShownHour(scale);
  // Cards may come a moment after the finger, the hour above them may not. Those out of sight come last.
  const seenHour = useDeferredValue(hour);
  const spareHour = useDeferredValue(seenHour);

  const list = useRef<ScrollView>(null);
  const [firstRow, setFirstRow] = useState(0);
  const isKnown = !!guide.channels;
  const wasKnown = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the viewer scrolls on from there
  useLayoutEffect(() => {
    if (!isKnown || wasKnown.current) return;
    wasKnown.current = true;
    const active = channels.findIndex(({ contentId }) => contentId === activeId);
    // The one above stays in sight.
    const row = Math.max(0, active - 1);
    list.current?.scrollTo({ y: row * ROW_HEIGHT, animated: false });
    setFirstRow(row);
  }, [isKnown]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other channels begin with the first one
  useEffect(() => {
    if (wasKnown.current) list.current?.scrollTo({ y: 0, animated: false });
  }, [genre]);

  const from = Math.max(0, firstRow - SPARE_ROWS);
  const drawn = channels.slice(from, firstRow + rows + SPARE_ROWS);
  const isSeen = (row: number) => row >= firstRow && row < firstRow + rows;
  const slots = useMemo(
    () => new Map(channels.map((one) => [one, fillSlots(one.channelDay ?? [], start, end)])),
    [channels, start, end],
  );

  const sideways = useRef<ScrollView>(null);
  const count = useRef(0);
  // A day that is on its way leaves the list as long as it was, and so in its place.
  if (isKnown) count.current = channels.length;
  const size = { width: placeOf(scale, end) + endWidth, height: count.current * ROW_HEIGHT };

  return (
    <View style={styles.grid}>
      <HourHeader
        scale={scale}
        hour={hour}
        count={hours}
        onChoose={(next) => sideways.current?.scrollTo({ x: placeOf(scale, next) })}
      />
      <ScrollView
        ref={list}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent: { contentOffset: reached, layoutMeasurement } }) => {
          // A page that is left reports nonsense.
          if (layoutMeasurement.height === 0) return;
          const row = Math.floor(reached.y / ROW_HEIGHT / STEP) * STEP;
          startTransition(() => setFirstRow(row));
        }}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        {isKnown && channels.length === 0 && (
          <Text style={styles.nothing}>{text('no_information_available')}</Text>
        )}
        <View style={styles.columns}>
          <View style={[styles.channels, { height: size.height }]}>
            {drawn.map((channel, index) => (
              <ChannelCell
                key={channel.contentId}
                channel={channel}
                row={from + index}
                onOpen={onOpen}
              />
            ))}
          </View>
          <SidewaysScroll
            ref={sideways}
            snapWidth={hourWidth}
            hasArrows={false}
            bounces={false}
            scrollEventThrottle={32}
            contentOffset={contentOffset}
            onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
            contentContainerStyle={size}
          >
            {hoursOf(scale).map((time) => (
              <View key={time} style={[styles.hour, snapPoint, { width: hourWidth }]} />
            ))}
            {drawn.map((channel, index) => (
              <ChannelSchedules
                key={channel.contentId}
                channel={channel}
                slots={slots.get(channel) ?? []}
                row={from + index}
                scale={scale}
                hour={isSeen(from + index) ? seenHour : spareHour}
                hours={hours}
                isActive={channel.contentId === activeId}
                onOpen={onOpen}
              />
            ))}
            <NowLine scale={scale} />
          </SidewaysScroll>
        </View>
      </ScrollView>
      {!isKnown && (
        <View style={styles.status}>
          {guide.hasFailed ? <LoadFailure onRetry={guide.reload} /> : <Loader overlay={false} />}
        </View>
      )}
    </View>
  );
}

function NowLine({ scale }: { scale: TimeScale }) {
  const now = useNow();
  if (now < scale.start || now > scale.end) return null;
  return <View style={[styles.now, { left: placeOf(scale, now) }]} />;
}

const styles = StyleSheet.create({
  grid: { flex: 1 },
  status: { ...StyleSheet.absoluteFill, top: HEADER_HEIGHT },
  columns: { flexDirection: 'row' },
  channels: { width: CHANNEL_WIDTH },
  hour: { height: '100%', borderLeftWidth: 1, borderColor: COLORS.COLOR_FFFFFF1A },
  now: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: 2,
    backgroundColor: COLORS.COLOR_F74949,
    pointerEvents: 'none',
  },
  nothing: {
    paddingVertical: normalize(48),
    color: COLORS.COLOR_FFFFFFCC,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(16),
    textAlign: 'center',
  },
});

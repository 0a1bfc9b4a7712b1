/*
 * Draws the guide as a grid with the hours on top, the channels on the left and their programmes
 * beside them. The channel cards and the programmes share one vertical scroll view and the same
 * `rows`, so they stay level with each other. Scrolling sideways reports the offset to `follow`,
 * and the resulting `hour` decides what the header and the rows show. The header's own steps take
 * the same path, since they only scroll the view.
 */
import { useDeferredValue, useMemo, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, Loader, LoadFailure, normalize, typography } from '#/components';
import { useText } from '#/localisation';
import { SidewaysScroll, snapPoint } from '#/platform/sideways';
import type { EpgChannel } from '#/services/readers/channel';
import { hoursOf, placeOf } from '#/utils/timeScale';
import { ChannelCard } from './ChannelCard';
import { ChannelSchedules } from './ChannelSchedules';
import { HEADER_HEIGHT, HourHeader } from './HourHeader';
import { CHANNEL_LEFT_BAR_WIDTH, useGridSize } from './useGridSize';
import type { GuideOfAll } from './useGuideOfAll';
import { useShownHour } from './useShownHour';
import { useShownRows } from './useShownRows';

interface GuideGridProps {
  /**
   * Missing `channels` mean that the loader or the retry view is shown. An empty list means that
   * the guide has arrived with nothing in it, and shows a text instead.
   */
  guide: GuideOfAll;
  /** The channel that the guide was opened from. Its row is scrolled into view. */
  activeId?: string;
  /**
   * Goes unchanged to memoised cards, so a new function in each render would draw them all again.
   * A channel card passes no `eventId`, a programme passes its own.
   */
  onOpen: (channel: EpgChannel, eventId?: string) => void;
}

/** Only the cards near the visible part of the grid are rendered. */
export function GuideGrid({ guide, activeId, onOpen }: GuideGridProps) {
  const text = useText();
  const { start, end } = guide;
  const { bottom } = useSafeAreaInsets();
  const { hours, hourWidth, endWidth, rows: room } = useGridSize();
  // Memoised because `ChannelSchedules` compares it by identity, both as a prop and as a
  // dependency of its slots. A new object in each render would refill the slots of all rendered
  // rows while scrolling.
  const scale = useMemo(() => ({ start, end, hourWidth }), [start, end, hourWidth]);
  const { hour, offsetBeside, contentOffset, follow } = useShownHour(scale);
  // Keeps scrolling smooth: React renders the header first, then the visible rows, and the hidden rows last.
  const seenHour = useDeferredValue(hour);
  // The delay helps because `ChannelSchedules` is memoised: a row whose `hour` is unchanged skips
  // the render. Right after a move from 9:00 to 10:00, the header has 10:00 while both deferred
  // values are still at 9:00.
  const spareHour = useDeferredValue(seenHour);

  // `room` is the row count from the grid size, renamed because `rows` here are the channels to
  // render, each with its row number.
  const { list, follow: followRows, height, rows } = useShownRows(guide, room, activeId);

  const sideways = useRef<ScrollView>(null);
  // The cards are positioned absolutely and add nothing to the size of their parent, so the
  // content needs an explicit width and height to be scrollable.
  const size = { width: placeOf(scale, end) + endWidth, height };

  // The hour lines come before the programmes, so the cards are drawn over them. The lines also
  // carry the snap points, one for each `hourWidth`.
  return (
    <View style={styles.grid}>
      <HourHeader
        scale={scale}
        hour={hour}
        hourCount={hours}
        onMove={(steps) => sideways.current?.scrollTo({ x: offsetBeside(steps) })}
      />
      <ScrollView
        ref={list}
        scrollEventThrottle={32}
        onScroll={followRows}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        {guide.channels?.length === 0 && (
          <Text style={styles.nothing}>{text('no_information_available')}</Text>
        )}
        <View style={styles.columns}>
          <View style={[styles.channels, { height }]}>
            {rows.map(({ channel, row }) => (
              <ChannelCard key={channel.contentId} channel={channel} row={row} onOpen={onOpen} />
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
            {rows.map(({ channel, row, isSeen }) => (
              <ChannelSchedules
                key={channel.contentId}
                channel={channel}
                row={row}
                scale={scale}
                hour={isSeen ? seenHour : spareHour}
                hourCount={hours}
                isActive={channel.contentId === activeId}
                onOpen={onOpen}
              />
            ))}
          </SidewaysScroll>
        </View>
      </ScrollView>
      {!guide.channels && (
        <View style={styles.status}>
          {guide.hasFailed ? <LoadFailure onRetry={guide.reload} /> : <Loader overlay={false} />}
        </View>
      )}
    </View>
  );
}

/**
 * In `status`, `top` must follow the spread to replace its 0. It keeps the loader and the retry
 * view below the header.
 */
const styles = StyleSheet.create({
  grid: { flex: 1 },
  status: { ...StyleSheet.absoluteFill, top: HEADER_HEIGHT },
  columns: { flexDirection: 'row' },
  channels: { width: CHANNEL_LEFT_BAR_WIDTH },
  hour: { height: '100%', borderLeftWidth: 1, borderColor: colors.line },
  nothing: {
    ...typography.body,
    paddingVertical: normalize(48),
    textAlign: 'center',
  },
});

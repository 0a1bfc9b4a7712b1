/*
 * Arranges the programme info and the schedule around the video and scrolls the schedule to the
 * right place. A narrow window has one scroll view for both, a wide one has a scroll view for
 * each, and `scroll` is attached to the one with the schedule. One effect scrolls after the viewer
 * chooses a day, the other scrolls once to the `wanted` programme. Both wait until the guide has
 * programmes, and both count from `scheduleTop`.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { normalize } from '#/components';
import { EpgScheduleList } from './EpgScheduleList';
import { LiveNowPlayingInfo } from './LiveNowPlayingInfo';
import { ScheduleDateList } from './ScheduleDateList';
import type { OpenedChannel } from './useChannel';
import type { Guide } from './useGuide';
import type { Layout } from './useLayout';

/** Delay before scrolling to a programme, until the layout has settled. */
const LAYOUT_MILLISECONDS = 300;

interface ChannelGuideProps extends OpenedChannel {
  guide: Guide;
  layout: Layout;
}

/** The programme on air and the schedule, below the video. In wide windows the schedule stands beside the video. */
export function ChannelGuide({
  channel,
  wanted,
  guide,
  layout: { isWide, video },
}: ChannelGuideProps) {
  const { top, bottom } = useSafeAreaInsets();
  const scroll = useRef<ScrollView>(null);
  // Height of the info above the schedule in the same scroll view. It is measured in the narrow
  // layout; the initial 0 fits the wide one, where the schedule starts at the top.
  const scheduleTop = useRef(0);
  /** Offset of the `wanted` programme from the top of the schedule, once it is known. */
  const [wantedTop, setWantedTop] = useState<number>();
  // Keeps the scroll to `wanted` a single event. Without it, unfolding a card above would move
  // that programme, change `wantedTop` and pull the viewer back.
  const isWantedShown = useRef(false);
  const isDayNew = useRef(false);

  const chooseDay = (day: number) => {
    // Set before the guide changes, so that the render caused by the new day already finds the
    // flag.
    isDayNew.current = true;
    guide.chooseDay(day);
  };
  // Scrolls to the first programme of a newly chosen day once the day's programmes are loaded.
  useEffect(() => {
    // This effect has no dependency list and runs after every render, so the flag limits it to one
    // scroll per choice. While the programmes are missing, the flag stays set for a later render.
    // An empty day is an empty array, which counts as loaded.
    if (!isDayNew.current || !guide.programmes) return;
    isDayNew.current = false;
    scroll.current?.scrollTo({ y: scheduleTop.current });
  });

  const isComplete = !!guide.programmes && guide.isTodaySettled;
  useEffect(() => {
    if (!isComplete || wantedTop === undefined || isWantedShown.current) return;
    const showWanted = () => {
      isWantedShown.current = true;
      // `wantedTop` leaves out the height of the sticky date list, so the programme ends up right
      // below that list instead of under it. With info 420 high and a programme at 1500, the
      // target is 1920.
      scroll.current?.scrollTo({ y: scheduleTop.current + wantedTop });
    };
    const timer = setTimeout(showWanted, LAYOUT_MILLISECONDS);
    // A new offset during the delay cancels the timer and starts another, so the last measured
    // offset wins. For the same reason `isWantedShown` is set in the callback: set earlier, it
    // would block the restarted timer.
    return () => clearTimeout(timer);
  }, [isComplete, wantedTop]);

  const belowVideo = { marginTop: video.top + video.height };
  const end = { paddingBottom: bottom + normalize(24) };
  const about = (
    <LiveNowPlayingInfo channel={channel} programme={guide.onAir ?? guide.next} now={guide.now} />
  );
  // An array, not a wrapper, because `stickyHeaderIndices` counts direct children. The date list
  // is child 1 after the info in the narrow layout, and child 0 in the wide one.
  const schedule = [
    <ScheduleDateList
      key="header"
      channelId={channel.contentId}
      guide={guide}
      onChoose={chooseDay}
    />,
    <EpgScheduleList
      key="list"
      channel={channel}
      guide={guide}
      wanted={wanted}
      onPlaceWanted={setWantedTop}
    />,
  ];

  if (!isWide) {
    return (
      <ScrollView
        ref={scroll}
        stickyHeaderIndices={[1]}
        style={belowVideo}
        contentContainerStyle={end}
      >
        <View
          onLayout={({ nativeEvent }) => {
            scheduleTop.current = nativeEvent.layout.height;
          }}
        >
          {about}
        </View>
        {schedule}
      </ScrollView>
    );
  }
  return (
    <View style={styles.columns}>
      <ScrollView style={[styles.about, belowVideo, { width: video.width }]}>{about}</ScrollView>
      <ScrollView
        ref={scroll}
        stickyHeaderIndices={[0]}
        style={[styles.schedule, { marginTop: top }]}
        contentContainerStyle={end}
      >
        {schedule}
      </ScrollView>
    </View>
  );
}

/**
 * A ScrollView grows by default. `flexGrow: 0` keeps the info as wide as the video and leaves the
 * rest of the row to the schedule.
 */
const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  about: { flexGrow: 0 },
  schedule: { flex: 1 },
});

import { useCallback, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { normalize } from '#/components';
import type { EpgEvent } from '#/store/records';
import { NowPlaying } from './NowPlaying';
import { ProgrammeList } from './ProgrammeList';
import { ScheduleHeader } from './ScheduleHeader';
import type { OpenedChannel } from './useChannel';
import type { Guide } from './useGuide';
import type { Layout } from './useLayout';

interface ChannelGuideProps {
  channel: OpenedChannel['channel'];
  guide: Guide;
  layout: Layout;
}

/** The programme on show and the schedule: below the video, or in a wide window below and beside it. */
export function ChannelGuide({ channel, guide, layout: { isWide, video } }: ChannelGuideProps) {
  const { top, bottom } = useSafeAreaInsets();
  const scroll = useRef<ScrollView>(null);
  const aboutHeight = useRef(0);
  const isDayNew = useRef(false);

  const { choose } = guide;
  const chooseProgramme = useCallback(
    (programme: EpgEvent) => {
      choose(programme);
      // What is told about it stands above the schedule.
      if (!isWide) scroll.current?.scrollTo({ y: 0 });
    },
    [choose, isWide],
  );
  const chooseDay = (day: number) => {
    isDayNew.current = true;
    guide.chooseDay(day);
  };
  // Another day begins with its first programme, wherever the former one was left.
  useEffect(() => {
    if (!isDayNew.current || !guide.programmes) return;
    isDayNew.current = false;
    scroll.current?.scrollTo({ y: isWide ? 0 : aboutHeight.current });
  });

  const belowVideo = { marginTop: video.top + video.height };
  const end = { paddingBottom: bottom + normalize(24) };
  const about = <NowPlaying channel={channel} programme={guide.shown} now={guide.now} />;
  const schedule = [
    <ScheduleHeader key="header" guide={guide} onChoose={chooseDay} />,
    <ProgrammeList key="list" channel={channel} guide={guide} onChoose={chooseProgramme} />,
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
            aboutHeight.current = nativeEvent.layout.height;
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

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  about: { flexGrow: 0 },
  schedule: { flex: 1 },
});

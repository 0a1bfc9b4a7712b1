/*
 * Opens a live channel from the ids in the route and puts its video and its guide on one page.
 * Control passes through three layers: the first checks the ids, the second loads the channel, and
 * the third runs the guide, the layout and the full-screen state for both halves. The third is
 * mounted only with a loaded channel, so its hooks don't have to deal with a missing one.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { gaEvents, logGAEvent } from '#/analytics';
import { colors, Loader } from '#/components';
import { NoDataFound } from '#/components/titlePage';
import { preloadPlayer } from '#/navigation/openPlayer';
import { type RouteParams, useRouteParams } from '#/navigation/params';
import { putAway } from '#/platform/putAway';
import { isRefusal } from '#/services/failures';
import { ChannelGuide } from './ChannelGuide';
import { ChannelVideo } from './ChannelVideo';
import { type OpenedChannel, useChannel } from './useChannel';
import { useFullScreen } from './useFullScreen';
import { useGuide } from './useGuide';
import { useLayout } from './useLayout';
import { VideoFrame } from './VideoFrame';

function ChannelPage(opened: OpenedChannel) {
  const { channel } = opened;
  const guide = useGuide(opened);
  const { isFullScreen, setFullScreen } = useFullScreen();
  const layout = useLayout();
  const navigation = useNavigation();

  // Handles the back button of the frame and logs what was on air; the fields are undefined if
  // nothing was. The player's own `onLeave` goes back without this event.
  const leave = () => {
    logGAEvent(gaEvents.BACK_BUTTON_CLICK, {
      title_name: guide.onAir?.title,
      title_id: guide.onAir?.eventId,
      content_type: 'LIVE',
    });
    navigation.goBack();
  };
  // In full screen the guide is put away and hidden from screen readers but stays mounted, so it
  // keeps its state, such as the `wanted` scroll being done. The video keeps its position in the
  // tree in both modes, so the switch doesn't remount the player.
  return (
    <>
      <VideoFrame place={layout.video} isFullScreen={isFullScreen} onBack={leave}>
        <ChannelVideo
          channel={channel}
          programme={guide.onAir}
          onFullScreenChange={setFullScreen}
        />
      </VideoFrame>
      <View aria-hidden={isFullScreen} style={[styles.guide, isFullScreen && putAway]}>
        <ChannelGuide {...opened} guide={guide} layout={layout} />
      </View>
    </>
  );
}

/**
 * Uses the same place for the frame as the loaded page, so the video area doesn't move when the
 * channel arrives. The viewer can go back while it loads.
 */
function LoadingPage() {
  const { video } = useLayout();
  return (
    <VideoFrame place={video} onBack={useNavigation().goBack}>
      <Loader overlay={false} color={colors.accent} />
    </VideoFrame>
  );
}

function LivePage(ids: RouteParams['LiveDetails']) {
  const { opened, failure, reload } = useChannel(ids);
  // Runs once on mount, while the channel is still loading, so that the two don't wait for each
  // other.
  useEffect(preloadPlayer, []);
  // A refusal gets no `onRetry`, other failures get `reload`. The test comes first, so a failure
  // takes precedence over an opened channel.
  if (failure) return <NoDataFound onRetry={isRefusal(failure) ? undefined : reload} />;
  return <View style={styles.page}>{opened ? <ChannelPage {...opened} /> : <LoadingPage />}</View>;
}

/** The `key` remounts the page for another channel, so that no state is carried over. */
export function LiveContentPage() {
  const { contentId, eventId } = useRouteParams<'LiveDetails'>();
  // One of the two ids is enough. With neither there is nothing to load, so no retry is passed
  // either.
  if (!contentId && !eventId) return <NoDataFound />;
  return <LivePage key={`${contentId} ${eventId}`} contentId={contentId} eventId={eventId} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  guide: { flex: 1 },
});

/*
 * Shows the page of one film or series. The route parameters lead to a single hook that supplies
 * the data, the season on show and the handlers for playing, and this code hands them to the
 * description, the top bar and the tabs. The same description element goes to one of two places: a
 * scroll view of its own beside the list, or the header of the list. The top bar and the list
 * share one animated scroll value, but on wide layouts the list doesn't get it, because the
 * picture no longer scrolls with the list.
 */
import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/components';
import { NoDataFound } from '#/components/titlePage';
import { useTitlePage } from '#/flows/title/useTitlePage';
import { type RouteParams, useRouteParams } from '#/navigation/params';
import platformFlags from '#/platform/flags';
import { isRefusal } from '#/services/failures';
import { DetailDescription } from './DetailDescription';
import { DetailTabScene } from './DetailTabScene';
import { TopBar } from './TopBar';

/** On large screens in landscape, the episodes and recommendations are beside the picture, otherwise below it. */
function useLayout() {
  const { width, height } = useWindowDimensions();
  const isWide = platformFlags.isTab && width > height;
  // A tablet window of 1200 × 800 gives a picture of 540 × 304 and leaves 660 for the list. A
  // phone of 400 × 800 gives 400 × 320. The limit of half the window height matters for a phone in
  // landscape: at 800 × 400 the picture is 200 high instead of 640.
  const pictureWidth = isWide ? Math.round(width * 0.45) : width;
  const proportion = platformFlags.isTab ? 9 / 16 : 4 / 5;
  return {
    isWide,
    listWidth: isWide ? width - pictureWidth : width,
    pictureSize: {
      width: pictureWidth,
      height: Math.round(Math.min(pictureWidth * proportion, height / 2)),
    },
  };
}

function TitlePage(params: RouteParams['DetailsPage']) {
  const page = useTitlePage(params);
  const { contentData, seasons, isLoaded, failure, reload, resume, onShow, play, watch } = page;
  const { isWide, listWidth, pictureSize } = useLayout();
  const { top } = useSafeAreaInsets();
  // Created once in the state initialiser, so that the bar and the list keep the same value
  // through every render.
  const [scroll] = useState(() => new Animated.Value(0));

  // Has to stay below the hooks, which must run in the same order in each render. A refusal gets
  // no retry button.
  if (failure) return <NoDataFound onRetry={isRefusal(failure) ? undefined : reload} />;

  const about = (
    <DetailDescription
      contentData={contentData}
      isLoaded={isLoaded}
      pictureSize={pictureSize}
      isWide={isWide}
      resume={resume}
      isBusy={page.isBusy}
      onWatch={() => watch()}
    />
  );
  return (
    <View style={[styles.page, isWide && styles.columns]}>
      <TopBar title={contentData.title} scroll={scroll} picture={pictureSize} />
      {isWide && <ScrollView style={{ flexGrow: 0, width: pictureSize.width }}>{about}</ScrollView>}
      <DetailTabScene
        contentData={contentData}
        seasons={seasons}
        onShow={onShow}
        resume={resume}
        onPlay={play}
        width={listWidth}
        scroll={isWide ? undefined : scroll}
        header={isWide ? <View style={{ height: top }} /> : about}
      />
      {page.sheet}
    </View>
  );
}

/** The `key` remounts the page for another film or series, so that no state is carried over. */
export function ContentPage() {
  const { contentId, ...params } = useRouteParams<'DetailsPage'>();
  if (!contentId) return <NoDataFound />;
  return <TitlePage key={`${params.contentType} ${contentId}`} contentId={contentId} {...params} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  columns: { flexDirection: 'row' },
});

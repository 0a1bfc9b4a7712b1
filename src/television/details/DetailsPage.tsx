import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useId, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Loader, normalizeHeight, WINDOW_HEIGHT } from '#/components';
import { ORIENTATIONS } from '#/constants/rails';
import { useRecommendations } from '#/flows/title/useRecommendations';
import { useTabs } from '#/flows/title/useTabs';
import { useTitlePage } from '#/flows/title/useTitlePage';
import { type RouteParams, useAppNavigation, useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { useBack } from '#/platform/focus';
import { focus, systemMayScroll } from '#/platform/focus/remote';
import type { RailItem } from '#/services/readers/railItem';
import { Backdrop } from '../parts/Backdrop';
import { ItemTile } from '../parts/ItemTile';
import { Page } from '../parts/Page';
import { NoDataFound, PageFailure } from '../parts/PageFailure';
import { Row } from '../parts/Row';
import { edge, pageLeft, tileSizeOf } from '../parts/sizes';
import { Tabs } from '../parts/Tabs';
import { EpisodeList, SEASONS_FOCUS_ID } from './EpisodeList';
import { TitleHeader } from './TitleHeader';

const posters = { orientation: ORIENTATIONS.PORTRAIT };
const posterSize = tileSizeOf(posters);

/** How much of the tabs and lists is visible below the title before the page is scrolled. */
const LISTS_PEEK = normalizeHeight(400);

type TitlePageProps = RouteParams['DetailsPage'] & {
  /** The `focusId` of the button that plays the title. */
  watchId: string;
};

function TitlePage({ watchId, ...params }: TitlePageProps) {
  const page = useTitlePage(params);
  const { contentData, seasons, isLoaded, failure, reload, resume, onShow, play, watch } = page;
  const recommended: RailItem[] = useRecommendations(isLoaded ? contentData : undefined);
  const { tabs, selectedTab, handleTabChange, showsEpisodes } = useTabs(contentData, {
    hasSeasons: seasons.length > 0,
    hasRecommendations: recommended.length > 0,
  });
  const navigation = useAppNavigation();
  const scrollView = useRef<ScrollView>(null);
  const [isLow, setLow] = useState(false);
  // Scrolls on every focus change within the lists, not only on the first: a focus change interrupts the scroll
  // animation, and the page would stop halfway.
  const showLists = () => {
    setLow(true);
    scrollView.current?.scrollToEnd();
  };
  const showTitle = () => {
    setLow(false);
    scrollView.current?.scrollTo({ y: 0 });
  };

  useBack(() => isLow && navigation.isFocused() && focus(watchId));

  if (failure) return <PageFailure failure={failure} onRetry={reload} />;
  if (!isLoaded) return <Loader />;
  return (
    <>
      <Backdrop
        uri={contentData.detailCoverImage || contentData.boxCoverImage || contentData.coverImage}
        isDim={isLow}
      />
      <ScrollView
        ref={scrollView}
        scrollEnabled={systemMayScroll}
        showsVerticalScrollIndicator={false}
      >
        <View style={styles.title}>
          <TitleHeader
            contentData={contentData}
            resume={resume}
            isBusy={page.isBusy}
            watchId={watchId}
            onWatch={() => watch()}
            onFocus={showTitle}
          />
        </View>
        {tabs.length > 0 && (
          <View style={styles.lists}>
            <Tabs
              tabs={tabs}
              selected={selectedTab}
              below={SEASONS_FOCUS_ID}
              onSelect={handleTabChange}
              onFocus={showLists}
            />
            {showsEpisodes ? (
              <EpisodeList
                seasons={seasons}
                onShow={onShow}
                progressOf={resume.progressOf}
                onPlay={play}
                onFocus={showLists}
              />
            ) : (
              <Row
                isUntitled
                items={recommended}
                size={posterSize}
                onFocus={showLists}
                renderItem={(item, tile) => (
                  <ItemTile
                    {...tile}
                    rail={posters}
                    item={item}
                    size={posterSize}
                    // Replaces this page, so that the back key doesn't lead through every recommendation that was
                    // opened.
                    onPress={({ id = '', contentType }) =>
                      navigation.replace(routeNames.DETAILS_PAGE, { contentId: id, contentType })
                    }
                  />
                )}
              />
            )}
          </View>
        )}
      </ScrollView>
      {page.sheet}
    </>
  );
}

export function DetailsPage() {
  const { contentId, ...params } = useRouteParams<'DetailsPage'>();
  const watchId = useId();
  // `Page` would return the focus to the episode that the viewer has chosen, although the player may have gone on to
  // another one. The button to watch knows what comes next.
  useFocusEffect(useCallback(() => void focus(watchId), [watchId]));
  return (
    <Page begin={watchId}>
      {contentId ? (
        <TitlePage
          key={`${params.contentType} ${contentId}`}
          contentId={contentId}
          watchId={watchId}
          {...params}
        />
      ) : (
        <NoDataFound />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  title: {
    minHeight: WINDOW_HEIGHT - LISTS_PEEK,
    paddingTop: normalizeHeight(96),
    paddingBottom: normalizeHeight(40),
    paddingLeft: pageLeft,
  },
  // As high as the screen, so that only the lists are visible when the page is scrolled to its end.
  lists: { height: WINDOW_HEIGHT, paddingTop: 2 * edge.y, paddingLeft: pageLeft },
});

/*
 * Shows one list whose rows are either the episodes of the season on show or lines of
 * recommendation cards, depending on the selected tab. The description, the tabs and the season
 * chips are in the header of that list, so they scroll away with it. Once the chips would leave
 * the screen, a second copy is laid over the list. The scroll offset that drives this comes from
 * the page if it passes a value, otherwise from a value kept here. Further episodes are requested
 * as the end of the list comes near, and the footer shows the loading or the failure.
 */
import { type ReactElement, useState } from 'react';
import { Animated, type ListRenderItem, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { cleverTapEvents, recordEvent } from '#/analytics';
import {
  type CallbackData,
  Card,
  colors,
  gridGap,
  gridInset,
  headerHeight,
  Loader,
  LoadFailure,
  normalize,
  TabBar,
  useCardColumns,
  useNearEnd,
} from '#/components';
import { ORIENTATIONS, RAIL_TYPES_V3 } from '#/constants/rails';
import { openContent } from '#/flows/openContent';
import type { SeasonEntry } from '#/flows/title/seasons';
import { useRecommendations } from '#/flows/title/useRecommendations';
import type { Resume } from '#/flows/title/useResume';
import { useRowInSight } from '#/flows/title/useRowInSight';
import type { SeasonOnShow } from '#/flows/title/useSeason';
import { useTabs } from '#/flows/title/useTabs';
import { followScroll } from '#/platform/motion';
import type { RailItem } from '#/services/readers/railItem';
import type { ContentMeta, Episode } from '#/services/readers/title';
import { EpisodeRow } from './EpisodeRow';
import { SeasonChips } from './SeasonChips';
import { usePinned } from './usePinned';

/**
 * The rows have no type field: `renderItem` tells them apart by whether `episode` is present.
 */
type Row = { key: string } & ({ episode: Episode } | { cards: RailItem[] });

/**
 * The key is also used to look up the progress in `resume.progressOf`, so it must remain the
 * content id.
 */
const episodeRows = (episodes: Episode[]): Row[] =>
  episodes.map((episode) => ({ key: episode.contentId, episode }));

/**
 * Seven items in three columns give three rows, the last with a single card, and no items give no
 * rows. The column count is part of the key ("3 0", "3 1"), so a rotation that changes it creates
 * new rows instead of reusing those with other cards.
 */
const cardRows = (items: RailItem[], columns: number): Row[] =>
  Array.from({ length: Math.ceil(items.length / columns) }, (_, index) => ({
    key: `${columns} ${index}`,
    cards: items.slice(index * columns, (index + 1) * columns),
  }));

const recommendationRail = {
  railType: RAIL_TYPES_V3.RECOMMENDATION_RAIL,
  orientation: ORIENTATIONS.LANDSCAPE,
};

function onRecommendationItemClick(card: CallbackData) {
  recordEvent(cleverTapEvents.RELATED_BY, { ContentID: card.id, ContentTitle: card.title });
  openContent(card);
}

/**
 * Also the footer of the page with all episodes of a series. Loading takes precedence over an
 * earlier failure, so the retry button gives way to the loader while `loadMore` runs again. With
 * neither, nothing is drawn.
 */
export function EpisodesToCome({ onShow }: { onShow: SeasonOnShow }) {
  if (onShow.isLoading) return <Loader overlay={false} style={styles.loader} />;
  return onShow.hasFailed && <LoadFailure onRetry={onShow.loadMore} />;
}

interface DetailTabSceneProps {
  contentData: ContentMeta;
  seasons: SeasonEntry[];
  onShow: SeasonOnShow;
  resume: Resume;
  onPlay: (episode: Episode) => void;
  width: number;
  /** Receives the list's scroll offset, which `TopBar` reads. */
  scroll?: Animated.Value;
  /** Scrolls with the list, above the tabs. */
  header: ReactElement;
}

/** The lower part of the page of a film or series: tabs with the episodes and with recommendations. */
export function DetailTabScene({
  contentData,
  seasons,
  onShow,
  resume,
  onPlay,
  width,
  scroll,
  header,
}: DetailTabSceneProps) {
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { columns, size } = useCardColumns(width);
  const recommended = useRecommendations(contentData);
  const { tabs, selectedTab, handleTabChange, showsEpisodes } = useTabs(contentData, {
    hasSeasons: seasons.length > 0,
    hasRecommendations: recommended.length > 0,
  });

  const { episodes, wantedEpisode } = onShow;
  // `indexOf` compares by identity, so `wantedEpisode` has to be the very object in `episodes`.
  // The index is -1 if there is no such episode or the other tab is selected, as the rows are then
  // cards.
  const inSight = useRowInSight<Row>(
    wantedEpisode && showsEpisodes ? episodes.indexOf(wantedEpisode) : -1,
  );

  // After a failure no callback is passed, so scrolling doesn't repeat the failing request. The
  // retry button in the footer calls `loadMore` instead.
  const { onViewableItemsChanged } = useNearEnd(
    episodes.length,
    showsEpisodes && !onShow.hasFailed ? onShow.loadMore : undefined,
  );

  const [ownScroll] = useState(() => new Animated.Value(0));
  // A passed `scroll` means that `TopBar` lies over this list, so the pinned chips go below the
  // bar. Otherwise they only keep clear of the safe area.
  const listTop = scroll ? top + headerHeight : top;
  const pinned = usePinned(scroll ?? ownScroll, listTop);
  // A single season leaves nothing to choose, so its chip isn't pinned.
  const arePinned = pinned.isPinned && showsEpisodes && seasons.length > 1;

  // For the pinned chips only. The list may be scrolled far down in the old season, so it jumps
  // back to the offset kept by `usePinned`. The chips in the header call `onShow.choose` directly
  // and leave the position alone.
  const chooseBelowBar = (season: SeasonEntry) => {
    onShow.choose(season);
    inSight.ref.current?.scrollToOffset({ offset: pinned.offset, animated: false });
  };

  const renderItem: ListRenderItem<Row> = ({ item: row }) =>
    'episode' in row ? (
      <EpisodeRow
        episode={row.episode}
        progress={resume.progressOf[row.key]}
        isWanted={row.episode === wantedEpisode}
        onPress={onPlay}
      />
    ) : (
      <View style={styles.cards}>
        {row.cards.map((item) => (
          <Card
            key={item.id}
            rail={recommendationRail}
            item={item}
            size={size}
            onPress={onRecommendationItemClick}
          />
        ))}
      </View>
    );

  // `inSight` is spread first, so the props written after it win. The measured view ends where the
  // season chips begin, which is why the header and the tabs share it. While the pinned copy is
  // shown, the chips in the header stay in the layout but are hidden from screen readers, which
  // would otherwise find them twice.
  return (
    <View style={styles.lists}>
      <Animated.FlatList
        {...inSight}
        data={showsEpisodes ? episodeRows(episodes) : cardRows(recommended, columns)}
        keyExtractor={({ key }) => key}
        renderItem={renderItem}
        onViewableItemsChanged={onViewableItemsChanged}
        onScroll={followScroll(scroll ?? ownScroll)}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom + normalize(24) }}
        ListHeaderComponent={
          <>
            <View onLayout={pinned.onLayout}>
              {header}
              {tabs.length > 0 && (
                <TabBar
                  tabs={tabs}
                  selected={selectedTab}
                  onSelect={handleTabChange}
                  inset={gridInset}
                />
              )}
            </View>
            <View aria-hidden={arePinned} style={styles.head}>
              {showsEpisodes && (
                <SeasonChips seasons={seasons} selected={onShow.season} onSelect={onShow.choose} />
              )}
            </View>
          </>
        }
        ListFooterComponent={showsEpisodes ? <EpisodesToCome onShow={onShow} /> : null}
        // Keeps the list tall while a season loads. A shorter list would scroll back and move the season chips.
        ListFooterComponentStyle={episodes.length === 0 && { minHeight: height }}
      />
      {arePinned && (
        <View style={[styles.pinned, { top: listTop }]}>
          <SeasonChips seasons={seasons} selected={onShow.season} onSelect={chooseBelowBar} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  lists: { flex: 1 },
  head: { paddingBottom: normalize(8) },
  pinned: {
    position: 'absolute',
    left: 0,
    right: 0,
    paddingBottom: normalize(8),
    backgroundColor: colors.background,
  },
  cards: {
    flexDirection: 'row',
    gap: gridGap,
    paddingHorizontal: gridInset,
    paddingTop: gridGap,
  },
  loader: { flexGrow: 0, paddingVertical: normalize(24) },
});

/*
 * Shows all episodes of a series, with season chips, a search and a sort button. The outer
 * component fetches the title and mounts the rest only when the answer is there, so the inner
 * hooks can rely on complete data. The watch history and the route then feed the choice of season,
 * and the season on show feeds both the list and the player. The list fetches every page of its
 * season, and filters and sorts on the device.
 */
import { StackActions } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { FlatList, type ListRenderItem, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  AlertText,
  colors,
  GradientHeader,
  gridInset,
  Loader,
  listColumn,
  normalize,
} from '#/components';
import { NoDataFound } from '#/components/titlePage';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { type Resume, useResume } from '#/flows/title/useResume';
import { type SeasonOnShow, useSeason } from '#/flows/title/useSeason';
import { fetchTitle } from '#/flows/title/useTitle';
import { useWatch } from '#/flows/title/useWatch';
import { useText } from '#/localisation';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import { isRefusal } from '#/services/failures';
import { useFetched } from '#/services/fetching/fetched';
import { useAfterHours } from '#/services/fetching/refresh';
import type { Episode } from '#/services/readers/title';
import { EpisodesToCome } from './DetailTabScene';
import { EpisodeRow, episodeText } from './EpisodeRow';
import { SearchView } from './SearchView';
import { SeasonChips } from './SeasonChips';
import { TruncatedTextView } from './TruncatedTextView';

/**
 * Matches part of the title or of the number, so "1" finds episodes 1, 10, 11 and 12. An empty
 * text matches everything. The result is a new array, which lets the caller sort it in place
 * without disturbing the season's own list.
 */
const getSearchResults = (episodes: Episode[], text: string) =>
  episodes.filter(
    ({ title = '', episodeNumber = '' }) =>
      title.includes(text) || `${episodeNumber}`.includes(text),
  );

interface EpisodeListViewProps {
  onShow: SeasonOnShow;
  progressOf: Resume['progressOf'];
  onPress: (episode: Episode) => void;
}

function EpisodeListView({ onShow, progressOf, onPress }: EpisodeListViewProps) {
  const text = useText();
  const { bottom } = useSafeAreaInsets();
  const list = useRef<FlatList<Episode>>(null);
  const [searched, setSearched] = useState('');
  const [isDescending, setDescending] = useState(false);
  const { season, episodes, isLoading, hasFailed, loadAll } = onShow;

  // Search and sorting need the whole season, so all its pages are fetched.
  useEffect(() => {
    // Waits for the first episodes, then asks for the rest. The effect runs again when the number
    // of episodes or `loadAll` changes.
    if (episodes.length > 0) loadAll();
  }, [episodes.length, loadAll]);

  const found = getSearchResults(episodes, searched);
  if (isDescending) {
    // Episodes without a number count as 0 and end up last. Ascending order isn't sorted at all:
    // it is the order in which the season lists its episodes.
    found.sort((one, other) => (other.episodeNumber ?? 0) - (one.episodeNumber ?? 0));
  }

  // Also clears the search, so that the whole season is shown in the new order, from the top.
  const sort = () => {
    setSearched('');
    setDescending(!isDescending);
    list.current?.scrollToOffset({ offset: 0 });
  };

  const renderItem: ListRenderItem<Episode> = ({ item: episode }) => {
    // The row gets the episode without its description, which is drawn below it, outside the
    // button. `onPress` therefore passes on the full `episode` instead of the reduced copy that
    // the row would report.
    const { description, ...row } = episode;
    return (
      <>
        <EpisodeRow
          episode={row}
          progress={progressOf[episode.contentId]}
          onPress={() => onPress(episode)}
        />
        {!!description && <TruncatedTextView text={description} />}
      </>
    );
  };

  // The search bar is outside the list, so it stays in place while the episodes scroll. The
  // message about no results waits until nothing is loading and nothing has failed, because a page
  // still to come may hold a match.
  return (
    <>
      <View style={listColumn}>
        <SearchView
          episodeCount={season?.episodeCount ?? 0}
          searched={searched}
          onSearch={setSearched}
          isDescending={isDescending}
          onSort={sort}
        />
      </View>
      <FlatList
        ref={list}
        data={found}
        keyExtractor={({ contentId }) => contentId}
        renderItem={renderItem}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[listColumn, { paddingBottom: bottom + normalize(24) }]}
        ListEmptyComponent={
          searched && !isLoading && !hasFailed ? (
            <AlertText style={[episodeText, styles.nothing]}>
              {text('sorry_no_search_results_found')}
            </AlertText>
          ) : null
        }
        ListFooterComponent={<EpisodesToCome onShow={onShow} />}
      />
    </>
  );
}

function Series({ contentData, seasons }: Awaited<ReturnType<typeof fetchTitle>>) {
  const wanted = useRouteParams<'SeriesEpisodes'>();
  const navigation = useAppNavigation();
  // The order of these hooks matters: the watch history helps to choose the season, and `useWatch`
  // needs both.
  const resume = useResume(contentData);
  const onShow = useSeason(seasons, wanted, resume.recentContentWatched);
  const { season } = onShow;
  const { play, sheet } = useWatch({ contentData, seasons, season, resume });

  const choose = async (episode: Episode) => {
    // Must finish first, since the focus shows whether something was opened. If this page still
    // has the focus, it stays.
    await play(episode);
    // If a player or another page has opened, this page is removed from the stack, so that "back" skips it.
    if (!navigation.isFocused()) {
      // With the key of its own stack as `target`, `pop` removes the page that dispatches it.
      // Without it, the page on top would be removed, which is the one just opened.
      navigation.dispatch({ ...StackActions.pop(), target: navigation.getState().key });
    }
  };

  return (
    <>
      <SeasonChips seasons={seasons} selected={season} onSelect={onShow.choose} />
      <EpisodeListView
        // Remounts the list for another season, which resets scroll position, search and sorting.
        key={season && seasons.indexOf(season)}
        onShow={onShow}
        progressOf={resume.progressOf}
        onPress={choose}
      />
      {sheet}
    </>
  );
}

export function SeriesEpisodes() {
  const { contentId = '' } = useRouteParams<'SeriesEpisodes'>();
  const { answer, failure, reload, renew } = useFetched(() =>
    fetchTitle({ contentId, contentType: V3_CONTENT_TYPE.SERIES }),
  );
  useAfterHours(renew);
  // As on the page of a title, a refusal gets no retry button, while other failures can be retried
  // with `reload`.
  if (failure) return <NoDataFound onRetry={isRefusal(failure) ? undefined : reload} />;
  return (
    <View style={styles.page}>
      <GradientHeader title={answer?.contentData.title} />
      {answer ? <Series {...answer} /> : <Loader overlay={false} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  nothing: { padding: gridInset, textAlign: 'center' },
});

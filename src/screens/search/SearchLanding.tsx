/*
 * Fills the search page when there are no results or suggestions to show. Recommendations form a
 * card grid, and everything above them, namely the notice, the recent searches and the heading, is
 * passed as the grid's header. The component keeps no state: what appears follows from whether the
 * lists are missing, empty or filled, and presses go straight to the parent's callbacks.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  AlertText,
  type CallbackData,
  CardGrid,
  Chip,
  ChipRow,
  colors,
  gridInset,
  Icon,
  normalize,
  typography,
} from '#/components';
import { searchRail } from '#/flows/search/searchRail';
import { useText } from '#/localisation';
import type { RailItem } from '#/services/readers/railItem';
import { filterButtonRoom } from './FilterButton';

interface SearchLandingProps {
  /** Undefined while loading. */
  trendingData?: RailItem[];
  /** The oldest first. */
  recentSearches: string[];
  /**
   * Adds the notice above the rest; the recent searches and recommendations stay as they are.
   */
  isNothingFound: boolean;
  /**
   * Gets the term exactly as it is stored in recentSearches.
   */
  onRecentItemClick: (term: string) => void;
  clearSearchHistory: () => void;
  onPressItem: (card: CallbackData) => void;
}

/** Shown before a search, and when nothing was found: recent searches and recommendations. */
export function SearchLanding({
  trendingData,
  recentSearches,
  isNothingFound,
  onRecentItemClick,
  clearSearchHistory,
  onPressItem,
}: SearchLandingProps) {
  const text = useText();
  // A missing list means loading and an empty one means there is nothing to recommend. So
  // undefined shows the loading state and keeps the heading, while [] shows neither. The terms are
  // copied before they are reversed, because reverse changes an array in place and this one
  // belongs to the parent. Each term is also its chip's key, so the list must not hold duplicates.
  return (
    <CardGrid
      rail={searchRail}
      items={trendingData ?? []}
      loadingMore={!trendingData}
      onPress={onPressItem}
      covered={filterButtonRoom}
      header={
        <View>
          {isNothingFound && <SearchNoDataFound />}
          {recentSearches.length > 0 && (
            <>
              <Heading title={text('recent_searches')} />
              <ChipRow style={styles.terms}>
                {[...recentSearches].reverse().map((term) => (
                  <Chip key={term} title={term} onPress={() => onRecentItemClick(term)} />
                ))}
                <Chip
                  aria-label={`${text('clear')}: ${text('recent_searches')}`}
                  title={text('clear')}
                  icon="Close"
                  onPress={clearSearchHistory}
                />
              </ChipRow>
            </>
          )}
          {trendingData?.length !== 0 && <Heading title={text('recommendations')} />}
        </View>
      }
    />
  );
}

const Heading = ({ title }: { title: string }) => (
  <Text role="heading" aria-level={2} style={styles.heading}>
    {title}
  </Text>
);

/**
 * The title is an AlertText and the second line plain text, which leads over to the
 * recommendations below.
 */
function SearchNoDataFound() {
  const text = useText();
  return (
    <View style={styles.notice}>
      <Icon name="SearchMobile" size={normalize(40)} color={colors.textMuted} />
      <View style={styles.noticeTexts}>
        <AlertText style={styles.noticeTitle}>{text('sorry_no_search_results_found')}</AlertText>
        <Text style={styles.noticeText}>{text('instead_recommendations_for_you')}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    ...typography.heading,
    paddingHorizontal: gridInset,
    paddingTop: normalize(8),
    paddingBottom: normalize(12),
  },
  terms: { marginBottom: normalize(12) },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(16),
    marginHorizontal: gridInset,
    marginBottom: normalize(16),
    padding: normalize(16),
    borderRadius: normalize(8),
    backgroundColor: colors.surfaceLow,
  },
  noticeTexts: { flex: 1, gap: normalize(4) },
  noticeTitle: typography.strong,
  noticeText: typography.body,
});

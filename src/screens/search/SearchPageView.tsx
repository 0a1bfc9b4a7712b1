/*
 * Joins the parts of the search page and decides which of them is visible. useSearch holds the
 * typed text, the suggestions, the filters and the current search; the header, the filter sheet
 * and the voice search feed it through the handlers here. Queries pass through submit, which also
 * remembers the term, while presses on cards end in openFound. renderSearchBody then picks the
 * body from the state of the search.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { gaEvents, logGAEvent } from '#/analytics';
import { type CallbackData, GradientWrapper, Loader, LoadFailure, railParser } from '#/components';
import { VIEW_ALL_LIMIT } from '#/constants/rails';
import { type Filters, optionCalled } from '#/flows/search/filters';
import { reportQuery, reportSuggestion } from '#/flows/search/reports';
import { searchRail } from '#/flows/search/searchRail';
import { useRecentSearches } from '#/flows/search/useRecentSearches';
import { useSearch } from '#/flows/search/useSearch';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { useFetched } from '#/services/fetching/fetched';
import { fetchRecommendationContentData } from '#/services/pages';
import { ChosenFilters } from './ChosenFilters';
import { FilterButton } from './FilterButton';
import { openFound } from './openFound';
import { CURRENT_SUGGESTION, SearchAutoComplete } from './SearchAutoComplete';
import { SearchFilter } from './SearchFilter';
import { SearchHeader } from './SearchHeader';
import { SearchLanding } from './SearchLanding';
import { SearchResult } from './SearchResult';
import { useHighlight } from './useHighlight';
import { useMicrophone } from './useMicrophone';
import { VoiceSearch } from './VoiceSearch';
import { VoiceSearchPermissionPopUp } from './VoiceSearchPermissionPopUp';

/**
 * Stands outside the component, so useFetched gets the same function on every render.
 */
async function fetchTrending() {
  const { items } = await fetchRecommendationContentData({
    contentType: '',
    useCase: 'SEARCH_BASED',
  });
  // Caps the recommendations at VIEW_ALL_LIMIT; a shorter list stays whole.
  return items.slice(0, VIEW_ALL_LIMIT);
}

export function SearchPageView() {
  const text = useText();
  const { genre } = useRouteParams<'SearchPage'>();
  const { typed, search, suggestions, filters, groups, ...actions } = useSearch();
  const recent = useRecentSearches();
  const trending = useFetched(fetchTrending);
  const highlight = useHighlight(typed, suggestions);
  const microphone = useMicrophone();
  const [filterModal, setFilterModal] = useState(false);

  // The empty dependency list reports the start of a search once per mount, not on each render.
  useEffect(() => logGAEvent(gaEvents.SEARCH_INITIATE), []);

  /** A page that was opened for a genre waits until the filters are loaded, and then searches for the genre. */
  const [isWaiting, setWaiting] = useState(!!genre);
  // Without a dependency list this runs after every render, and the guards decide. Clearing
  // isWaiting first makes sure that the genre is applied only once, so the viewer can change the
  // filters afterwards. It waits for the loading to end, not for an answer.
  useEffect(() => {
    if (!genre || !isWaiting || groups.isLoading) return;
    setWaiting(false);
    actions.applyFilters({ genres: [optionCalled(genre, 'genres', groups.answer)] });
  });

  // Returns what actions.submit returns, because the callers that report the query need it. Recent
  // terms come here directly and are searched without reportQuery.
  const submit = (term: string, byVoice?: boolean) => {
    recent.remember(term);
    return actions.submit(term, byVoice);
  };

  // Depends on typed because the click is reported together with the text in the field at that
  // time.
  const onPressItem = useCallback((card: CallbackData) => openFound(card, typed), [typed]);

  const onPressSuggestion = (card: CallbackData) => {
    // A suggestion counts as a recent search under its title, not under the letters typed so far.
    // Cards without a title are not remembered.
    if (card.title) recent.remember(card.title);
    reportSuggestion(card, typed);
    onPressItem(card);
  };

  // A suggestion selected with the arrow keys wins over the text and is opened as if it had been
  // pressed. Otherwise the text is trimmed: "  drama " searches for "drama", and spaces alone do
  // nothing.
  const onSubmitEditing = (term: string) => {
    const { current } = highlight;
    if (current) onPressSuggestion(railParser(searchRail, current).callbackData);
    else if (term.trim()) reportQuery(submit(term.trim()));
  };

  const onSpoken = (transcript: string) => {
    // Closing the voice search first brings the page body back, where the loader and the results
    // of the spoken query appear.
    microphone.voiceCrossPress();
    reportQuery(submit(transcript, true));
  };

  const onApplyClick = (next: Filters) => {
    // The sheet doesn't close itself when filters are applied, so this has to be done here.
    setFilterModal(false);
    actions.applyFilters(next);
  };

  // The order of the checks matters. Existing results come first, so they stay visible while more
  // are loading or after a later page has failed. Loading and failure follow, then suggestions,
  // and the landing page is what remains.
  const renderSearchBody = () => {
    // Before the first search there is no search object, and all three values are undefined.
    const { results, isLoading, hasFailed } = search ?? {};
    if (search && results && Object.keys(results).length > 0) {
      return (
        <>
          <SearchResult
            search={search}
            groups={groups.answer}
            searchData={results}
            onEndReached={actions.loadMore}
            onPressItem={onPressItem}
          />
          {isLoading && search.pages === 0 && <Loader />}
        </>
      );
    }
    // isWaiting covers the time before the search for a genre has begun. Without it the landing
    // page would flash up first.
    if (isLoading || isWaiting) return <Loader overlay={false} />;
    if (hasFailed) return <LoadFailure onRetry={actions.retry} />;
    if (typed && suggestions?.length) {
      return (
        <SearchAutoComplete
          enteredText={typed}
          searchSuggestions={suggestions}
          current={highlight.current}
          onPressItem={onPressSuggestion}
        />
      );
    }
    // When trending failed, an empty list is passed, because undefined would look like endless
    // loading. Nothing was found if results or suggestions exist at this point: an empty object or
    // array still counts as true, whereas undefined means that there is no answer yet.
    return (
      <SearchLanding
        trendingData={trending.hasFailed ? [] : trending.answer}
        recentSearches={recent.terms}
        isNothingFound={!!results || !!suggestions}
        onRecentItemClick={submit}
        clearSearchHistory={recent.clear}
        onPressItem={onPressItem}
      />
    );
  };

  // The voice search replaces the whole body, so the open tab and scroll positions of the results
  // are lost, while the text and the search survive in useSearch. The sheet and the permission
  // notice stand outside that choice and work in both states.
  return (
    <GradientWrapper>
      {/* An invisible heading: in browsers the window's title is taken from it. */}
      <View role="heading" aria-label={text('search')} />
      <SearchHeader
        enteredText={typed}
        startsWriting={!genre}
        isVoiceSearchOpen={microphone.isVoiceSearchOpen}
        onChangeSearchText={actions.write}
        onSubmitEditing={onSubmitEditing}
        reachedId={highlight.current && CURRENT_SUGGESTION}
        onKey={highlight.move}
        resetAllStates={actions.clear}
        onSearchMicPress={microphone.onSearchMicPress}
      />
      {microphone.isVoiceSearchOpen ? (
        <VoiceSearch onSubmit={onSpoken} crossPress={microphone.voiceCrossPress} />
      ) : (
        <>
          <ChosenFilters groups={groups.answer} filters={filters} onChange={actions.applyFilters} />
          <View style={styles.body}>{renderSearchBody()}</View>
          <FilterButton
            hasFilters={Object.keys(filters).length > 0}
            onPress={() => setFilterModal(true)}
          />
        </>
      )}
      <SearchFilter
        isOpen={filterModal}
        onClose={() => setFilterModal(false)}
        groups={groups}
        filters={filters}
        canApply={actions.canApply}
        onApply={onApplyClick}
      />
      <VoiceSearchPermissionPopUp
        visible={microphone.isRefused}
        onClose={microphone.closeRefusal}
      />
    </GradientWrapper>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });

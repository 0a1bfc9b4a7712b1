/*
 * Runs the search page: the bar on top, a body that depends on the state of the search, and voice
 * input over both. Typing goes to `write`, while submitted text, pressed keywords and transcripts
 * all pass through `find`, which starts the search. `useSearch` holds the query and its results,
 * and `renderBody` picks what to show.
 */
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyNote, Loader, LoadFailure, normalize } from '#/components';
import { searchRail } from '#/flows/search/searchRail';
import { useRecentSearches } from '#/flows/search/useRecentSearches';
import { useSearch } from '#/flows/search/useSearch';
import { useText } from '#/localisation';
import { FocusGroup, focus } from '#/platform/focus/remote';
import { GlowPage } from '../parts/GlowPage';
import { PendingTile } from '../parts/PendingTile';
import { frame, tileSizeOf } from '../parts/sizes';
import { Keywords } from './Keywords';
import { Results } from './Results';
import { SearchBar } from './SearchBar';
import { VoiceSearch } from './VoiceSearch';

export function SearchPage() {
  const text = useText();
  const barId = useId();
  const { typed, search, suggestions, groups, write, submit, retry } = useSearch();
  const recent = useRecentSearches();
  const [isListening, setListening] = useState(false);

  const find = (term: string, byVoice?: boolean) => {
    // Blank input neither enters the history nor starts a search. Otherwise the trimmed term is
    // used for both, so " news " and "news" are the same entry.
    if (!term.trim()) return;
    recent.remember(term.trim());
    submit(term.trim(), byVoice);
    // The results replace the keywords. If the viewer pressed a keyword, its button disappears, so the focus has to
    // move.
    focus(barId);
  };

  const renderBody = () => {
    if (!search) {
      if (typed.trim()) {
        return (
          <Keywords
            title={text('suggested_keywords')}
            terms={suggestions?.map(({ title = '' }) => title)}
            onPress={find}
          />
        );
      }
      // The list is copied first, because `reverse` changes an array in place and this one belongs
      // to the hook. Stored a, b, c is shown as c, b, a.
      return recent.terms.length === 0 ? (
        <EmptyNote icon="SearchMobile" text={text('search_movies_shows_series')} />
      ) : (
        <Keywords
          title={text('search_history')}
          terms={[...recent.terms].reverse()}
          onPress={find}
        />
      );
    }
    const { query, results = {}, isLoading, hasFailed } = search;
    // Loading and failure must be tested before the results: `results` defaults to an empty
    // object, which would otherwise read as "no result found".
    if (isLoading) {
      return (
        <View style={styles.firstResult}>
          <PendingTile size={tileSizeOf(searchRail)} label={text('search')}>
            <Loader overlay={false} />
          </PendingTile>
        </View>
      );
    }
    if (hasFailed) return <LoadFailure onRetry={retry} />;
    // Groups can exist and still be empty, so their contents are counted, not the groups.
    if (!Object.values(results).some(({ contents }) => contents?.length)) {
      return <EmptyNote icon="SearchMobile" text={text('noResultFound')} />;
    }
    return <Results query={query} results={results} groups={groups.answer} />;
  };

  return (
    <GlowPage>
      <SearchBar
        focusId={barId}
        typed={typed}
        onType={write}
        onSubmit={find}
        onListen={() => setListening(true)}
      />
      <FocusGroup style={styles.body}>{renderBody()}</FocusGroup>
      {isListening && (
        <VoiceSearch
          onClose={() => setListening(false)}
          onSubmit={(transcript) => {
            // Closing comes first and doesn't depend on `find`, which returns early on a blank
            // transcript.
            setListening(false);
            find(transcript, true);
          }}
        />
      )}
    </GlowPage>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  firstResult: { marginTop: normalize(96), marginLeft: -frame },
});

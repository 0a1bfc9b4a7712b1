import { useState } from 'react';
import { useFetched } from '#/services/fetching/fetched';
import { useLatest } from '#/services/fetching/latest';
import { type SearchResults, searchByFilter, searchFilters } from '#/services/search';
import { ANY_TEXT, areSameFilters, type Filters, searchRequestOf } from './filters';
import { type Asked, reportAnswer, reportFailure, reportRequest } from './reports';
import { mergeSearchData } from './results';
import { useSuggestions } from './useSuggestions';

export interface Search extends Asked {
  filters: Filters;
  /** How many pages have come. */
  pages: number;
  /** Until the first page comes, those of the search before. */
  results?: SearchResults;
  isLoading?: boolean;
  hasFailed?: boolean;
}

const noFilters: Filters = {};

/** The text in the field, what is suggested for it, and what was found once it was sent. */
export function useSearch() {
  const latest = useLatest();
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState<Search>();
  /** Blanks alone are no text. */
  const wanted = typed.trim();
  const suggestions = useSuggestions(search ? '' : wanted);
  const [filters, setFilters] = useState(noFilters);
  const groups = useFetched(searchFilters);

  async function fetchPage(asked: Search) {
    const { query, pages } = asked;
    // Results name their kinds in no language: the filters do.
    if (groups.hasFailed) groups.reload();
    setSearch({ ...asked, isLoading: true, hasFailed: false });
    reportRequest(asked);
    try {
      const page = await latest(searchByFilter(searchRequestOf(query, asked.filters, pages + 1)));
      reportAnswer(asked, page);
      const results = pages ? mergeSearchData(asked.results ?? {}, page) : page;
      setSearch({ ...asked, pages: pages + 1, results, isLoading: false, hasFailed: false });
    } catch (failure) {
      reportAnswer(asked);
      reportFailure(asked, failure);
      const results = pages ? asked.results : undefined;
      setSearch({ ...asked, results, isLoading: false, hasFailed: true });
    }
  }

  const start = (asked: Asked & { filters: Filters }) =>
    fetchPage({ ...asked, pages: 0, results: search?.results });

  /** Ends the search, and the waiting for it. What it was narrowed by holds for the next one. */
  function write(text: string) {
    latest.cancel();
    setSearch(undefined);
    setTyped(text);
  }

  return {
    typed,
    write,
    suggestions,
    search,
    filters,
    /** What can be filtered by. It also names the kinds of what was found. */
    groups,

    clear() {
      write('');
      setFilters(noFilters);
    },

    /** Searches for a whole text, and tells how it was asked for. */
    submit(query: string, byVoice = false): Asked {
      const asked = { query, byVoice, suggestion: suggestions?.[0]?.title };
      setTyped(query);
      start({ ...asked, filters });
      return asked;
    },

    /** Without a text everything that passes the filters is found. */
    applyFilters(next: Filters) {
      setFilters(next);
      if (wanted || Object.keys(next).length) start({ query: wanted || ANY_TEXT, filters: next });
      else write('');
    },

    /** Whether these filters would bring anything else than what is on show. */
    canApply: (next: Filters) =>
      search ? !areSameFilters(next, filters) : !!wanted || Object.keys(next).length > 0,

    loadMore() {
      if (search?.results && !search.isLoading) fetchPage(search);
    },

    retry() {
      if (search) fetchPage(search);
    },
  };
}

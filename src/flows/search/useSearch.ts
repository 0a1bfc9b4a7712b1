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
  /** Number of pages that have arrived. */
  pages: number;
  /** The results of the former search stay until the first page arrives. */
  results?: SearchResults;
  isLoading?: boolean;
  hasFailed?: boolean;
}

const noFilters: Filters = {};

export function useSearch() {
  const latest = useLatest();
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState<Search>();
  const wanted = typed.trim();
  const suggestions = useSuggestions(search ? '' : wanted);
  const [filters, setFilters] = useState(noFilters);
  const groups = useFetched(searchFilters);

  async function fetchPage(asked: Search) {
    const { query, pages } = asked;
    // The headings of the results come from the filters, so filters that failed to load are fetched again.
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

  /** Changes the text in the field, which cancels the search. The filters are kept. */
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
    /** The groups of filters that the viewer can choose from, for example the genres. */
    groups,

    clear() {
      write('');
      setFilters(noFilters);
    },

    /** Starts a search and returns its details for analytics. */
    submit(query: string, byVoice = false): Asked {
      const asked = { query, byVoice, suggestion: suggestions?.[0]?.title };
      setTyped(query);
      start({ ...asked, filters });
      return asked;
    },

    /** If the viewer hasn't typed a text, finds everything that matches the filters. */
    applyFilters(next: Filters) {
      setFilters(next);
      if (wanted || Object.keys(next).length) start({ query: wanted || ANY_TEXT, filters: next });
      else write('');
    },

    /** Whether `next` would change the results. */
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

import { useEffect, useState } from 'react';
import { SEARCH_CONSTANTS } from '#/constants/rails';
import { useLatest } from '#/services/fetching/latest';
import type { RailItem } from '#/services/records/railItem';
import { searchAutoComplete } from '#/services/search';

/** Shorter than the pause of somebody who stops to look. */
const PAUSE = 200;

/** Titles for a text that is still being written. While the next ones are fetched the former ones stay. */
export function useSuggestions(typed: string) {
  const latest = useLatest();
  const [suggestions, setSuggestions] = useState<RailItem[]>();

  useEffect(() => {
    if (!typed) {
      setSuggestions(undefined);
      return;
    }
    const ask = () =>
      latest(
        searchAutoComplete({ searchTerm: typed, limit: SEARCH_CONSTANTS.SUGGESTION_LIMIT }),
      ).then(setSuggestions, () => setSuggestions(undefined));
    const timer = setTimeout(ask, PAUSE);
    return () => {
      clearTimeout(timer);
      latest.cancel();
    };
  }, [typed, latest]);

  return suggestions;
}

import { useEffect, useState } from 'react';
import { SEARCH_CONSTANTS } from '#/constants/rails';
import { useLatest } from '#/services/fetching/latest';
import type { RailItem } from '#/services/readers/railItem';
import { searchAutoComplete } from '#/services/search';

/** Milliseconds without typing after which the suggestions are fetched. */
const PAUSE = 200;

/** The old suggestions are returned until the next ones arrive. */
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

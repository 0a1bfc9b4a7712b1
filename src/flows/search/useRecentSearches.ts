import { useState } from 'react';
import { SEARCH_CONSTANTS } from '#/constants/rails';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { LocalStorageService } from '#/platform/storage';

const KEY = AsyncStorageKey.RECENT_SEARCHES;

/** The last terms on this device, the oldest first. */
export function useRecentSearches() {
  const [terms, setTerms] = useState(() => {
    const kept = LocalStorageService.getItem<unknown>(KEY);
    return Array.isArray(kept) ? kept.filter((term) => typeof term === 'string') : [];
  });

  const remember = (term: string) => {
    const next = [...terms.filter((one) => one !== term), term].slice(
      -SEARCH_CONSTANTS.RECENT_SEARCH_LIMIT,
    );
    LocalStorageService.setItem(KEY, next);
    setTerms(next);
  };

  const clear = () => {
    LocalStorageService.removeItem(KEY);
    setTerms([]);
  };

  return { terms, remember, clear };
}

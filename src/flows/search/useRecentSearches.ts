/*
 * Keeps a list of search terms both in local storage and in React state. The owner is determined
 * once, on mount, and decides which storage entry is read and written: the shared list, or an
 * object with one list for each profile.
 */
import { useState } from 'react';
import { SEARCH_CONSTANTS } from '#/constants/rails';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';

const { RECENT_SEARCHES, PROFILE_SEARCHES } = AsyncStorageKey;

/** Returns undefined for the default profile and for guests, who share one list of searches. */
function findOwner() {
  const { profileId, isDefaultProfile } = selectCurrentProfile(store.getState()) ?? {};
  return isDefaultProfile ? undefined : profileId;
}

const readApart = () => LocalStorageService.getItem<Record<string, unknown>>(PROFILE_SEARCHES);

function read(owner?: string) {
  const kept =
    owner === undefined ? LocalStorageService.getItem(RECENT_SEARCHES) : readApart()?.[owner];
  // Missing or malformed data counts as an empty list, and entries that aren't strings are
  // dropped.
  return Array.isArray(kept) ? kept.filter((term) => typeof term === 'string') : [];
}

function write(terms: string[] | undefined, owner?: string) {
  // Spreading the stored object keeps the lists of the other profiles.
  if (owner === undefined) LocalStorageService.setItem(RECENT_SEARCHES, terms);
  else LocalStorageService.setItem(PROFILE_SEARCHES, { ...readApart(), [owner]: terms });
}

/** The last searches of the current profile on this device, the oldest first. */
export function useRecentSearches() {
  const [owner] = useState(findOwner);
  const [terms, setTerms] = useState(() => read(owner));

  // A repeated term moves to the end: 'a' added to a, b, c gives b, c, a. Beyond the limit, the
  // oldest terms at the front are dropped.
  const remember = (term: string) => {
    const next = [...terms.filter((one) => one !== term), term].slice(
      -SEARCH_CONSTANTS.RECENT_SEARCH_LIMIT,
    );
    write(next, owner);
    setTerms(next);
  };

  const clear = () => {
    write(undefined, owner);
    setTerms([]);
  };

  return { terms, remember, clear };
}

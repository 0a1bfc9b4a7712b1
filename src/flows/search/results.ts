import { VIEW_ALL_LIMIT } from '#/constants/rails';
import { keyOf } from '#/services/records/railItem';
import type { SearchResults } from '#/services/search';

/** Adds a further page to the results, without the items that are already shown. */
export function mergeSearchData(shown: SearchResults, page: SearchResults): SearchResults {
  const merged = { ...shown };
  for (const [name, group] of Object.entries(page)) {
    const known = shown[name];
    const keys = new Set(known?.contents.map(keyOf));
    const added = group.contents.filter((item) => !keys.has(keyOf(item)));
    merged[name] = known ? { ...known, contents: [...known.contents, ...added] } : group;
  }
  return merged;
}

/**
 * Compares `count` with the number of requested items, not of shown ones, because `mergeSearchData` drops duplicates.
 */
export const hasMoreIn = (group: SearchResults[string] | undefined, pages: number) =>
  (group?.count ?? 0) > pages * VIEW_ALL_LIMIT;

import { VIEW_ALL_LIMIT } from '#/constants/rails';
import { keyOf } from '#/services/records/railItem';
import type { SearchResults } from '#/services/search';

/** A further page of results contains items of every group, and some of them may be known already. */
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
 * `mergeSearchData` drops duplicates, so the number of shown items may never reach `count`. This counts the requested
 * items instead.
 */
export const hasMoreIn = (group: SearchResults[string] | undefined, pages: number) =>
  (group?.count ?? 0) > pages * VIEW_ALL_LIMIT;

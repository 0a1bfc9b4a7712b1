import { VIEW_ALL_LIMIT } from '#/constants/rails';
import { keyOf } from '#/services/records/railItem';
import type { SearchResults } from '#/services/search';

/** What was found so far and a further page, which brings items of every group, some of them known. */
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

/** Known items don't count twice, so what tells is how many were asked for. */
export const hasMoreIn = (group: SearchResults[string] | undefined, pages: number) =>
  (group?.count ?? 0) > pages * VIEW_ALL_LIMIT;

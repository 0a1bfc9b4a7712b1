import { keyOf } from '#/services/readers/railItem';
import type { SearchResults } from '#/services/search';

/** Adds a further page to the results, without the items that are already shown. */
export function mergeSearchData(shown: SearchResults, page: SearchResults): SearchResults {
  const merged = { ...shown };
  let isLast = true;
  for (const [name, group] of Object.entries(page)) {
    const known = shown[name] ?? { ...group, contents: [] };
    const keys = new Set(known.contents.map(keyOf));
    const added = group.contents.filter((item) => !keys.has(keyOf(item)));
    const contents = [...known.contents, ...added];
    // The service also counts duplicates. If the app waited for them, it would fetch all pages of the other groups.
    const duplicates = group.contents.length - added.length;
    merged[name] = { count: Math.max(contents.length, known.count - duplicates), contents };
    if (added.length > 0) isLast = false;
  }
  return isLast ? withoutMissing(merged) : merged;
}

/**
 * The service may count items that it never sends, or sends twice. Without this, the app would ask for them for ever.
 */
const withoutMissing = (results: SearchResults): SearchResults =>
  Object.fromEntries(
    Object.entries(results).map(([name, { contents }]) => [
      name,
      { contents, count: contents.length },
    ]),
  );

export const hasMoreIn = ({ count, contents }: SearchResults[string]) => count > contents.length;

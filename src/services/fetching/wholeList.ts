interface Part {
  offset: number;
  limit: number;
}

type FetchPart<Item> = (part: Part) => Promise<Item[]>;

/**
 * Some services ignore `offset` and send the whole list for every page. If a page begins like the first one, this
 * returns an empty page instead, so that callers stop fetching.
 */
export function withPages<Item>(fetchPart: FetchPart<Item>, keyOf: (item: Item) => unknown) {
  let first: unknown;
  return async (part: Part) => {
    const items = await fetchPart(part);
    const key = items[0] && keyOf(items[0]);
    if (part.offset > 0 && key === first) return [];
    if (part.offset === 0) first = key;
    return items;
  };
}

/** Fetches all pages of a list. The service doesn't send a total, so a page that isn't full is the last one. */
export async function fetchWhole<Item>(
  limit: number,
  fetchPart: FetchPart<Item>,
  keyOf: (item: Item) => unknown,
) {
  const fetchPage = withPages(fetchPart, keyOf);
  const items: Item[] = [];
  let page: Item[];
  do {
    page = await fetchPage({ offset: items.length, limit });
    items.push(...page);
  } while (page.length >= limit);
  return items;
}

interface Part {
  offset: number;
  limit: number;
}

type FetchPart<Item> = (part: Part) => Promise<Item[]>;

/** Some services send the whole list, whichever page is asked for: then nothing follows the first one. */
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

/** Fetches all pages of a list. The service doesn't count: a page that isn't full is the last one. */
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

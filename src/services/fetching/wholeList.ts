interface Part {
  offset: number;
  limit: number;
}

/** Fetches all pages of a list. The service doesn't count: a page that isn't full is the last one. */
export async function fetchWhole<Item>(limit: number, fetchPart: (part: Part) => Promise<Item[]>) {
  const items: Item[] = [];
  let part: Item[];
  do {
    part = await fetchPart({ offset: items.length, limit });
    items.push(...part);
  } while (part.length >= limit);
  return items;
}

import type { Call } from '../routes';

const readCount = (text: string | undefined, usual: number) => {
  const count = Number(text || usual);
  return Number.isInteger(count) && count >= 0 ? count : usual;
};

/** Returns the part of a list for `offset`, the number of items that are already loaded, and `limit`. */
export const pageOf = <Item>(items: Item[], query: Call['query'], usualLimit = 20) => {
  const offset = readCount(query.offset, 0);
  return items.slice(offset, offset + readCount(query.limit, usualLimit));
};

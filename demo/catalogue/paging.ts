import type { Call } from '../routes';

const readCount = (text: string | undefined, usual: number) => {
  const count = Number(text || usual);
  return Number.isInteger(count) && count >= 0 ? count : usual;
};

/** The part of a list that `offset` (items already loaded) and `limit` ask for. */
export const pageOf = <Item>(items: Item[], query: Call['query'], usualLimit = 20) => {
  const offset = readCount(query.offset, 0);
  return items.slice(offset, offset + readCount(query.limit, usualLimit));
};

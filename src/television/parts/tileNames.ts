import { useLayoutEffect, useRef } from 'react';

export interface Place<Item> {
  index: number;
  item?: Item;
}

/** Where an item is after its row has changed. What has gone leaves its place to the next one. */
export function findPlace<Item>(
  { index, item }: Place<Item>,
  items: Item[],
  idOf?: (item: Item) => string,
) {
  if (!item || !idOf) return index;
  const isSame = (other?: Item) => !!other && idOf(other) === idOf(item);
  const found = isSame(items[index]) ? index : items.findIndex(isSame);
  return found < 0 ? index : found;
}

/**
 * The numbers by which tiles are called, in their order. They are those of their places, so that whatever comes into a
 * place has the focus that was there. Only a tile that has moved takes its number along, and the focus with it.
 */
export function useTileNumbers(total: number, moved: { from: number; to: number }) {
  const former = useRef<number[]>([]);
  const numbers = Array.from(
    { length: Math.max(total, former.current.length) },
    (_, index) => former.current[index] ?? index,
  );
  numbers.splice(moved.to, 0, ...numbers.splice(moved.from, 1));
  useLayoutEffect(() => {
    former.current = numbers;
  });
  return numbers;
}

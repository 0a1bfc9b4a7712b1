import { useLayoutEffect, useRef } from 'react';

export interface FocusedItem<Item> {
  index: number;
  item?: Item;
}

/**
 * Returns the index of an item after the items of its row have changed. For an item that is gone, that is its old
 * index, where the next item is now.
 */
export function findFocusedIndex<Item>(
  { index, item }: FocusedItem<Item>,
  items: Item[],
  idOf?: (item: Item) => string,
) {
  if (!item || !idOf) return index;
  const isSame = (other?: Item) => !!other && idOf(other) === idOf(item);
  const found = isSame(items[index]) ? index : items.findIndex(isSame);
  return found < 0 ? index : found;
}

/**
 * Returns a number for each tile of a row, which becomes part of its `focusId` and React key. It is the tile's index,
 * so a new item at an index keeps the focus that was there. Only when the focused item moves does its number move with
 * it, so that the focus follows the item.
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

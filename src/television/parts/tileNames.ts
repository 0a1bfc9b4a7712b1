import { useLayoutEffect, useRef } from 'react';

export interface FocusedItem<Item> {
  index: number;
  item?: Item;
}

/**
 * Returns the new index of the focused item after the items have changed. If the item was removed, returns its old
 * index, which the next item has now.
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
 * Returns a number for each tile of a row, for its `focusId` and React key. When the focused item moves to another
 * index, its number moves too, so that React keeps the tile and the tile keeps the focus.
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

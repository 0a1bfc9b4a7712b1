import { useState } from 'react';

const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

/** Lets the arrow keys select an item of `list`. Another text or list resets the selection. */
export function useHighlight<Item>(text: string, list: Item[] = []) {
  const [place, setPlace] = useState({ text, list, index: -1 });
  const index = place.text === text && place.list === list ? place.index : -1;
  return {
    current: list[index],
    move(key: string) {
      const next = Math.min(Math.max(index + (steps[key] ?? 0), -1), list.length - 1);
      if (next !== index) setPlace({ text, list, index: next });
    },
  };
}

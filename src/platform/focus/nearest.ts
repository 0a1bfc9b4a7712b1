import type { Direction } from './types';

type Box = Pick<DOMRect, 'left' | 'right' | 'top' | 'bottom'>;

/** Lets `nearest` treat all directions alike: a box with a higher `start` is always further ahead. */
function turned({ left, right, top, bottom }: Box, direction: Direction) {
  switch (direction) {
    case 'right':
      return { start: left, end: right, from: top, to: bottom };
    case 'left':
      return { start: -right, end: -left, from: top, to: bottom };
    case 'down':
      return { start: top, end: bottom, from: left, to: right };
    case 'up':
      return { start: -bottom, end: -top, from: left, to: right };
  }
}

/**
 * Returns the nearest item in a direction. Left and right only lead to items at the same height. Up and down may also
 * lead to items further left or right, but prefer those straight ahead.
 */
export function nearest<Item>(
  items: Item[],
  boxOf: (item: Item) => Box,
  from: Box,
  direction: Direction,
) {
  const here = turned(from, direction);
  const isSideways = direction === 'left' || direction === 'right';
  let best: Item | undefined;
  let bestDistance = Number.POSITIVE_INFINITY;
  for (const item of items) {
    const there = turned(boxOf(item), direction);
    // Compares with the middle of the focused element, which may be drawn larger and overlap its neighbours.
    const isAhead = there.start > (here.start + here.end) / 2;
    const gap = Math.max(there.start - here.end, 0);
    const offset = Math.max(there.from - here.to, here.from - there.to, 0);
    if (!isAhead || (isSideways && offset > 0)) continue;
    const middles = Math.abs(there.from + there.to - here.from - here.to) / 2;
    const distance = gap + offset * 4 + middles / 100;
    if (distance < bestDistance) {
      best = item;
      bestDistance = distance;
    }
  }
  return best;
}

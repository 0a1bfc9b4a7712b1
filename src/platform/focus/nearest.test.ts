import { nearest } from './nearest';

const box = (left: number, top: number, width = 100, height = 100) => ({
  left,
  top,
  right: left + width,
  bottom: top + height,
});

const places = {
  menu: box(0, 0, 50, 400),
  first: box(100, 0),
  second: box(210, 0),
  // Drawn larger while it has the focus, over the edges of its neighbours.
  grown: box(195, -15, 130, 130),
  below: box(100, 110),
  farBelow: box(210, 300),
  right: box(500, 110),
};
type Place = keyof typeof places;

test.each<[Place, 'up' | 'down' | 'left' | 'right', Place[], Place | undefined]>([
  ['first', 'right', ['menu', 'second', 'right'], 'second'],
  ['first', 'left', ['menu', 'second'], 'menu'],
  ['grown', 'left', ['menu', 'first'], 'first'],
  ['first', 'down', ['below', 'farBelow'], 'below'],
  // Sideways nobody expects to change the row, downwards a gap is no obstacle.
  ['second', 'right', ['right'], undefined],
  ['first', 'down', ['right', 'menu'], 'right'],
  ['farBelow', 'up', ['first', 'second'], 'second'],
  ['first', 'up', ['below', 'second'], undefined],
])('from %s %s, of %s, to %s', (from, direction, others, expected) => {
  expect(nearest(others, (place) => places[place], places[from], direction)).toBe(expected);
});

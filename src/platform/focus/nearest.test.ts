import { nearest } from './nearest';

const box = (left: number, top: number, width = 100, height = 100) => ({
  left,
  top,
  right: left + width,
  bottom: top + height,
});

const boxes = {
  menu: box(0, 0, 50, 400),
  first: box(100, 0),
  second: box(210, 0),
  // A focused element is drawn larger and overlaps its neighbours.
  grown: box(195, -15, 130, 130),
  below: box(100, 110),
  farBelow: box(210, 300),
  right: box(500, 110),
};
type BoxName = keyof typeof boxes;

test.each<[BoxName, 'up' | 'down' | 'left' | 'right', BoxName[], BoxName | undefined]>([
  ['first', 'right', ['menu', 'second', 'right'], 'second'],
  ['first', 'left', ['menu', 'second'], 'menu'],
  ['grown', 'left', ['menu', 'first'], 'first'],
  ['first', 'down', ['below', 'farBelow'], 'below'],
  // Left and right stay in the same row. Up and down also lead to elements further left or right.
  ['second', 'right', ['right'], undefined],
  ['first', 'down', ['right', 'menu'], 'right'],
  ['farBelow', 'up', ['first', 'second'], 'second'],
  ['first', 'up', ['below', 'second'], undefined],
])('from %s, moving %s among %s leads to %s', (from, direction, others, expected) => {
  expect(nearest(others, (name) => boxes[name], boxes[from], direction)).toBe(expected);
});

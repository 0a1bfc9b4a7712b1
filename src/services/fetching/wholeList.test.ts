import { fetchWhole } from './wholeList';

test.each([
  [0, [0]],
  [99, [0]],
  [100, [0, 100]],
  [230, [0, 100, 200]],
])('a list of %i is whole', async (length, offsets) => {
  const list = Array.from({ length }, (_, index) => index);
  const asked: number[] = [];
  const items = await fetchWhole(100, async ({ offset, limit }) => {
    asked.push(offset);
    return list.slice(offset, offset + limit);
  });
  expect(items).toEqual(list);
  expect(asked).toEqual(offsets);
});

/*
 * Checks with which offsets `fetchWhole` asks services that respect the offset or ignore it, and
 * that no item is missing or doubled.
 */
import { fetchWhole } from './wholeList';

/** How a service answers: with the requested page, or always with the whole list. */
const services = {
  paging: (list: number[], offset: number, limit: number) => list.slice(offset, offset + limit),
  careless: (list: number[]) => list,
};

test.each([
  ['paging', 0, [0]],
  ['paging', 99, [0]],
  ['paging', 100, [0, 100]],
  ['paging', 230, [0, 100, 200]],
  ['careless', 99, [0]],
  ['careless', 100, [0, 100]],
  ['careless', 230, [0, 230]],
] as const)('a %s service: all %i items are fetched', async (service, length, offsets) => {
  const list = Array.from({ length }, (_, index) => index);
  const asked: number[] = [];
  const items = await fetchWhole(
    100,
    async ({ offset, limit }) => {
      asked.push(offset);
      return services[service](list, offset, limit);
    },
    (item) => item,
  );
  expect(items).toEqual(list);
  // With 230 items, the careless service sends all at once. The next request, at offset 230,
  // begins with the same item and counts as empty.
  expect(asked).toEqual(offsets);
});

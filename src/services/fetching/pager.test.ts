/*
 * Checks the pager against a source whose promises the tests settle by hand, so that answers can
 * arrive late, fail or change places. Requests are numbered in the order in which they are made.
 * `settle()` must follow each answer, because the pager changes its state in promise callbacks.
 * The last test uses a source that slices an array instead, to see which offsets and limits are
 * requested.
 */
import { createPager } from './pager';

type Answer = { items: string[]; total: number };

/** A service whose answers the test controls. */
function createService() {
  const calls: { offset: number; answer: (answer: Answer) => void; fail: () => void }[] = [];
  const source = (offset: number) =>
    new Promise<Answer>((resolve, reject) => {
      calls.push({ offset, answer: resolve, fail: () => reject(new Error('refused')) });
    });
  const call = (index: number) => calls[index] ?? fail(`call ${index} was not made`);
  return { calls, call, pager: createPager(source) };
}

/**
 * A timer without a delay fires after the pending promise callbacks, however many are chained.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

test('each page is requested once, and none after the last one', async () => {
  const { calls, call, pager } = createService();
  pager.refresh();
  // Ignored, because `refresh()` has already set `loading` before it returns.
  pager.loadMore();
  call(0).answer({ items: ['a', 'b'], total: 3 });
  await settle();
  pager.loadMore();
  pager.loadMore();
  call(1).answer({ items: ['c'], total: 3 });
  await settle();
  // Sends nothing: 3 items of a total of 3 have set `hasMore` to false.
  pager.loadMore();
  expect(calls.map(({ offset }) => offset)).toEqual([0, 2]);
  expect(pager.get()).toMatchObject({ items: ['a', 'b', 'c'], hasMore: false });
});

test('a page that was requested before a refresh is dropped', async () => {
  const { call, pager } = createService();
  pager.refresh();
  call(0).answer({ items: ['a'], total: 9 });
  await settle();
  pager.loadMore();
  pager.refresh();
  // Call 2 is the refresh and call 1 the older page. The refresh doesn't wait for the page, but
  // takes its place as the newest call.
  call(2).answer({ items: ['new'], total: 9 });
  call(1).answer({ items: ['b'], total: 9 });
  await settle();
  expect(pager.get()).toMatchObject({ items: ['new'], loading: undefined });
});

test('a refresh fetches as many items as were shown', async () => {
  const { call, pager } = createService();
  pager.refresh();
  call(0).answer({ items: ['a', 'b'], total: 5 });
  await settle();
  pager.loadMore();
  call(1).answer({ items: ['c', 'd'], total: 5 });
  await settle();
  pager.refresh();
  call(2).answer({ items: ['new', 'a'], total: 6 });
  await settle();
  // Two of the four wanted items have arrived. The refresh goes on with call 3 at offset 2, and
  // the old list stays until all four are there.
  expect(pager.get().items).toEqual(['a', 'b', 'c', 'd']);
  call(3).answer({ items: ['b', 'c'], total: 6 });
  await settle();
  expect(pager.get()).toMatchObject({ items: ['new', 'a', 'b', 'c'], hasMore: true });
});

test('after a failure the items stay, and the next request continues after them', async () => {
  const { call, pager } = createService();
  pager.refresh();
  // A total of 0 means unknown, so the list only ends with an empty page, as in call 2.
  call(0).answer({ items: ['a'], total: 0 });
  await settle();
  pager.loadMore();
  call(1).fail();
  await settle();
  expect(pager.get()).toMatchObject({ items: ['a'], failure: expect.any(Error) });
  pager.loadMore();
  expect(call(2).offset).toBe(1);
  call(2).answer({ items: [], total: 0 });
  await settle();
  expect(pager.get()).toMatchObject({ items: ['a'], failure: undefined, hasMore: false });
});

test('after a refresh of a complete list has failed, "Try Again" refreshes it', async () => {
  const { call, pager } = createService();
  pager.refresh();
  call(0).answer({ items: ['a'], total: 1 });
  await settle();
  pager.refresh();
  call(1).fail();
  await settle();
  // `hasMore` is false here. The pager remembers the failed refresh, so this starts again at
  // offset 0 and replaces the items.
  pager.loadMore();
  call(2).answer({ items: ['new'], total: 1 });
  await settle();
  expect(pager.get()).toMatchObject({ items: ['new'], failure: undefined });
});

test('a long list is fetched in large pages, and a refresh only fetches its beginning', async () => {
  let titles = Array.from({ length: 900 }, (_, index) => `title ${index}`);
  const asked: number[][] = [];
  const source = async (offset: number, limit: number) => {
    asked.push([offset, limit]);
    return { items: titles.slice(offset, offset + limit), total: titles.length };
  };
  const pager = createPager(source, { keyOf: (title) => title });
  await pager.loadUpTo(160);
  expect(asked).toEqual([
    [0, 100],
    [100, 60],
  ]);
  await pager.loadUpTo(500);

  // One title has moved to the front, and another one is new.
  titles = ['title 400', 'new', ...titles.filter((title) => title !== 'title 400')];
  asked.length = 0;
  await pager.refresh();
  expect(asked).toEqual([
    [0, 100],
    [100, 100],
    [200, 100],
  ]);
  // 300 titles are fetched, up to "title 297". The 202 old ones after it follow, without "title
  // 400", which is already at the front: 300 + 201 = 501.
  expect(pager.get().items).toEqual(titles.slice(0, 501));

  // Now the service's list ends within the refreshed part, so no old titles are appended.
  titles = ['title 7'];
  await pager.refresh();
  expect(pager.get()).toMatchObject({ items: ['title 7'], hasMore: false });
});

/*
 * Loads a search rail from the demo server in steps and checks that their results don't overlap.
 */
import { RAIL_TYPES_V3 } from '#/constants/rails';
import { envConfig } from '#/services/environment';
import { createPager } from '#/services/fetching/pager';
import { createDemoPlatform } from '../../../demo/server';
import { itemsOf } from './railKinds';

const platform = createDemoPlatform();

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
});
afterAll(() => platform.close());

test('a rail of search results has no duplicates, even if requests differ in size', async () => {
  const rail = { id: 'a', railType: RAIL_TYPES_V3.SEARCH_RAIL, contentType: 'MOVIES' };
  const pager = createPager(itemsOf(rail), { limit: 5 });
  // `SEARCH_RAIL` passes on the offset but not the limit, so answers needn't have the size
  // requested.
  await pager.loadUpTo(8);
  await pager.loadAll();
  const ids = pager.get().items.map(({ id }) => id);
  // An empty list would pass the comparison below.
  expect(ids.length).toBeGreaterThan(20);
  expect(new Set(ids).size).toBe(ids.length);
});

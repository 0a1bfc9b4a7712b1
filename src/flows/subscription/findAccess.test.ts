/*
 * Checks `findAccess` against a demo platform over real requests, so the store, the session and
 * the fetching work together as in the app.
 */
import { fetchSubscribeDetails } from '#/services/subscriptions';
import { store } from '#/store';
import { setCurrentProfile } from '#/store/auth';
import { openDemoShop } from './demoShop';
import { expectPack, findAccess } from './findAccess';

/**
 * Has to come before the `beforeEach` below: hooks run in the order in which they are registered,
 * and the fetch there needs the session that this one opens.
 */
const { order } = openDemoShop();
const film = { offers: [{ subscriptionType: 'Svod', entitlement: ['MIVO_PLUS'] }] };
const pack = 'mivo-plus-month';

beforeEach(async () => {
  store.dispatch(setCurrentProfile({ profileId: 501 }));
  await fetchSubscribeDetails();
});

test('a pack that was bought on another device counts, and no longer once it has run out', async () => {
  expect(await findAccess(film)).toBe('subscribe');
  await order({ purchase: { pack } });
  expect(await findAccess(film)).toBe('play');

  await order({ packsEndIn: 1 });
  await fetchSubscribeDetails();
  expect(await findAccess(film)).toBe('play');
  await new Promise((resolve) => setTimeout(resolve, 1100));
  // The service decides. While it doesn't answer, what is known counts.
  await order({ fail: { path: 'currentSubscription', with: 503 } });
  // The 503 is swallowed because subscriptions are already known, so the old answer stands. The
  // next call gets through and learns of the end.
  expect(await findAccess(film)).toBe('play');
  expect(await findAccess(film)).toBe('subscribe');
});

test('who has just paid waits until the service lists the pack', async () => {
  await order({ purchase: { pack, paidIn: 3 } });
  expect(await findAccess(film)).toBe('subscribe');
  // From here on, `findAccess` asks again every two seconds instead of answering after one fetch.
  expectPack({ id: pack });
  expect(await findAccess(film)).toBe('play');
});

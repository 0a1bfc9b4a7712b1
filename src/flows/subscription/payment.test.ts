import { PAYMENT_STATUS } from '#/constants/account';
import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import { fetchTransactionHistory } from '#/services/payments';
import { keepSession } from '#/services/session';
import { fetchSignInWithOTPUpdated, signInWithOtp } from '#/services/signIn';
import { fetchSubscribeDetails } from '#/services/subscriptions';
import { store } from '#/store';
import { setCurrentProfile } from '#/store/auth';
import { createDemoPlatform } from '../../../demo/server';
import { expectPack, findAccess } from './findAccess';
import {
  checkPayment,
  forgetPayment,
  giveUpPayment,
  type OpenPayment,
  openPayment,
  startPayment,
} from './payment';

const platform = createDemoPlatform();

const control = (order: object) =>
  fetch(`${platform.url}demo/control`, { method: 'POST', body: JSON.stringify(order) });

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
});
beforeEach(async () => {
  await control({ startOver: true });
  const email = 'viewer@example.com';
  await fetchSignInWithOTPUpdated({ email });
  keepSession(await signInWithOtp({ email, otp: '123456', flowType: 'SIGN_IN' }));
  store.dispatch(setCurrentProfile({ profileId: '501' }));
});
afterEach(forgetPayment);
afterAll(() => platform.close());

const plan = {
  id: 'mivo-plus-month',
  buyCode: 'BUY-mivo-plus-month',
  name: 'Mivo Plus',
  currency: 'TZS',
  price: '9000',
  packDuration: 1,
  packDurationUnit: 'MONTH',
};
const order = { plan, provider: 'PWANI', accountNumber: '+255712345678' };

const failOnce = (path: string, failure: 'lost' | 503) =>
  control({ fail: { path, with: failure } });

const countPayments = async () => (await fetchTransactionHistory({ limit: 100 })).length;

test('a payment under way is kept, and no second one is begun beside it', async () => {
  const before = await countPayments();
  await Promise.all([startPayment(order), startPayment(order)]);
  await startPayment(order);
  expect(await countPayments()).toBe(before + 1);
  expect(openPayment()).toMatchObject({ plan, transactionId: expect.any(String) });
});

test('a payment that another device has begun goes on here, unless the viewer gives it up', async () => {
  await control({ purchase: { pack: 'mivo-live-month', paidIn: 60 } });
  await control({ purchase: { pack: plan.id, paidIn: 60 } });
  const before = await countPayments();
  const [begun] = await fetchTransactionHistory();
  await startPayment(order);
  expect(openPayment()?.transactionId).toBe(begun?.transactionId);
  expect(await countPayments()).toBe(before);

  giveUpPayment();
  await startPayment(order);
  expect(openPayment()?.transactionId).not.toBe(begun?.transactionId);
  expect(await countPayments()).toBe(before + 1);
});

test('what another device has just paid for is not paid again before it is listed', async () => {
  await control({ purchase: { pack: plan.id }, packsEndIn: 0 });
  const [paid] = await fetchTransactionHistory();
  await startPayment(order);
  expect(openPayment()?.transactionId).toBe(paid?.transactionId);
});

test('a payment whose answer got lost is found again among those of other devices', async () => {
  await failOnce('initiate', 'lost');
  await startPayment(order);
  expect(openPayment()?.transactionId).toBeUndefined();
  const [own] = await fetchTransactionHistory();
  await control({ purchase: { pack: 'rent-glass-mountain' } });
  const found = await checkPayment(openPayment() as OpenPayment);
  expect(found).toMatchObject({
    paymentStatus: PAYMENT_STATUS.PENDING,
    transactionId: own?.transactionId,
  });
  expect(openPayment()?.transactionId).toBe(own?.transactionId);
});

test('an order that the service never took is no payment; one that it refuses ends at once', async () => {
  await failOnce('initiate', 503);
  await startPayment(order);
  await control({ purchase: { pack: 'rent-glass-mountain' } });
  expect(await checkPayment(openPayment() as OpenPayment)).toBeUndefined();
  forgetPayment();
  await expect(startPayment({ ...order, accountNumber: '0712' })).rejects.toThrow('no wallet');
  expect(openPayment()).toBeUndefined();
});

test.each([
  ['at another price', { price: '8000' }, 'offer_changed'],
  ['for another time', { packDuration: 3 }, 'offer_changed'],
  ['for a pack that is no longer offered', { buyCode: 'BUY-old' }, 'no_packs_available'],
  ['for a pack that another device has bought', {}, 'subscribed'],
  ['while nobody knows what has been paid', {}, 'payment_impossible'],
])('nothing begins %s', async (_, chosen, reason) => {
  if (reason === 'subscribed') await control({ purchase: { pack: plan.id } });
  const before = await countPayments();
  if (reason === 'payment_impossible') await failOnce('history', 503);
  expect(await startPayment({ ...order, plan: { ...plan, ...chosen } })).toMatchObject({ reason });
  expect(openPayment()).toBeUndefined();
  expect(await countPayments()).toBe(before);
});

test('a payment that nobody answers stands in the way for a day', async () => {
  await startPayment({ ...order, accountNumber: '+255712345672' });
  expect(openPayment()).toBeDefined();
  const tomorrow = Date.now() + 25 * 3_600_000;
  jest.spyOn(Date, 'now').mockReturnValue(tomorrow);
  expect(openPayment()).toBeUndefined();
  jest.restoreAllMocks();
});

const film = { offers: [{ subscriptionType: 'Svod', entitlement: ['MIVO_PLUS'] }] };

test('a pack that was bought on another device counts, and no longer once it has run out', async () => {
  await fetchSubscribeDetails();
  expect(await findAccess(film)).toBe('subscribe');
  await control({ purchase: { pack: plan.id } });
  expect(await findAccess(film)).toBe('play');

  await control({ packsEndIn: 1 });
  await fetchSubscribeDetails();
  expect(await findAccess(film)).toBe('play');
  await new Promise((resolve) => setTimeout(resolve, 1100));
  // The service decides. While it doesn't answer, what is known counts.
  await control({ fail: { path: 'currentSubscription', with: 503 } });
  expect(await findAccess(film)).toBe('play');
  expect(await findAccess(film)).toBe('subscribe');
});

test('who has just paid waits until the service lists the pack', async () => {
  await control({ purchase: { pack: plan.id, paidIn: 3 } });
  expect(await findAccess(film)).toBe('subscribe');
  expectPack(plan);
  expect(await findAccess(film)).toBe('play');
});

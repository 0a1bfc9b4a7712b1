/*
 * Runs the payment flow against a demo platform that listens as a server, so orders, payments and
 * subscriptions travel through the app's own services. Before each test the platform starts over,
 * the viewer signs in and `order` is built for a monthly pack. A test then changes the platform
 * through `control`, calls the flow and compares its answer with the stored order or the list of
 * payments. Platform, store and device storage are shared between tests, so the order is cleared
 * after each one.
 */
import { PAYMENT_STATUS } from '#/constants/account';
import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import { fetchAllPayments } from '#/services/payments';
import { endSession, keepSession } from '#/services/session';
import { fetchSignInWithOTPUpdated, signInWithOtp } from '#/services/signIn';
import { fetchSubscribeDetails, fetchSubscriptionDetails } from '#/services/subscriptions';
import { store } from '#/store';
import { setCurrentProfile } from '#/store/auth';
import type { PackRecord } from '#/store/types';
import { createDemoPlatform } from '../../../demo/server';
import { findAccess } from './findAccess';
import { checkOrder, checkPayment, startPayment } from './payment';
import { keepOrder, type PendingOrder, pendingOrder } from './pendingOrder';

const platform = createDemoPlatform();
const { control } = platform;

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
});
/**
 * Orders are stored under the subscriber and the profile id, so the profile has to be set along
 * with the session. With '501' chosen again, a later sign-in finds the same orders.
 */
async function signIn(email = 'viewer@example.com') {
  await fetchSignInWithOTPUpdated({ email });
  keepSession(await signInWithOtp({ email, otp: '123456', flowType: 'SIGN_IN' }));
  store.dispatch(setCurrentProfile({ profileId: '501' }));
}

let plan: PackRecord;
let order: Parameters<typeof startPayment>[0];

beforeEach(async () => {
  await control({ startOver: true });
  await signIn();
  const packs = await fetchSubscriptionDetails();
  plan = packs.find(({ id }) => id === 'mivo-plus-month') ?? {};
  order = { plan, provider: 'PWANI', accountNumber: unanswered };
});
afterEach(() => keepOrder(undefined));
afterAll(() => platform.close());

/** Nobody confirms payments from this wallet, so they stay pending. */
const unanswered = '+255712345672';

/**
 * With 'lost', the platform takes the request but the answer never arrives. One request uses up
 * the failure, so it has to be set right before the call that should meet it.
 */
const failOnce = (path: string, failure: 'lost' | 400 | 503) =>
  control({ fail: { path, with: failure } });

const countPayments = async () => (await fetchAllPayments()).length;
const newestPayment = async () => (await fetchAllPayments())[0];
const openOne = () => pendingOrder() as PendingOrder;

test('a double press orders once, and the viewer has to confirm a second order for the same pack', async () => {
  const before = await countPayments();
  // Neither press can count on finding the other's payment in its list. The second is stopped
  // because the first calls `keepOrder` right after its checks, without an `await` in between.
  // Storing the order after `initiatePayment` would let both through.
  const presses = await Promise.all([startPayment(order), startPayment(order)]);
  expect(presses).toEqual([undefined, expect.objectContaining({ reason: 'payment_pending' })]);
  const first = openOne();
  const { transactionId } = first;
  expect(await startPayment(order)).toMatchObject({
    reason: 'payment_pending',
    other: { plan, transactionId },
    begunAt: expect.any(Number),
  });
  expect(await countPayments()).toBe(before + 1);

  // `isDecided` means that the viewer has confirmed the second order.
  expect(await startPayment({ ...order, isDecided: true })).toBeUndefined();
  expect(await countPayments()).toBe(before + 2);
  const second = openOne();
  expect(second.orderId).not.toBe(first.orderId);
  // `first` is settled after `second` has replaced it in storage. `removeOrder` compares order
  // ids, so settling the old order leaves the new one alone.
  await control({ settlePayments: 'FAILED' });
  await checkPayment(first);
  expect(openOne()).toEqual(second);
});

test.each([
  [
    'doesn’t start while another device is paying for the same pack',
    { paidIn: 3600 },
    {},
    'payment_pending',
  ],
  [
    'doesn’t start while a pack that another device has paid for isn’t listed yet',
    {},
    { packsEndIn: 0 },
    'payment_pending',
  ],
  [
    'starts although another device is paying for something else',
    { pack: 'rent-glass-mountain', paidIn: 3600 },
    {},
    undefined,
  ],
])('a payment %s', async (_, purchase, then, reason) => {
  // A row without `pack` buys the month. Without `paidIn` it is paid at once, and `packsEndIn: 0`
  // then keeps its pack out of the subscriptions.
  await control({ purchase: { pack: plan.id, ...purchase }, ...then });
  const [bought] = platform.state.shop.payments;
  // Five minutes, 300,000 ms, is still less than `LISTED_WITHIN`, so the successful payment of the
  // second row has to count as pending.
  if (bought) bought.time -= 5 * 60_000;
  // Fetched before `startPayment`, because the third row adds a payment of its own, which would
  // then be the newest.
  const theirs = await newestPayment();
  const obstacle = await startPayment(order);
  expect(obstacle?.reason).toBe(reason);
  expect(obstacle?.other?.transactionId).toBe(reason && theirs?.transactionId);
});

// The table is built before `beforeEach` has filled `order` and `plan`, so each row wraps its
// payment in a function that reads them later.
test.each([
  ['by wallet on this device', () => startPayment(order), false],
  ['by card on this device', () => startPayment({ plan, provider: 'CARD' }), true],
  ['on another device', () => control({ purchase: { pack: plan.id, paidIn: 3600 } }), false],
])('no payment for a year starts while a month is being paid %s', async (...begun) => {
  const [, pay, isAtBank] = begun;
  await pay();
  const packs = await fetchSubscriptionDetails();
  const year = packs.find(({ id }) => id === 'mivo-plus-year') ?? {};
  expect(year.name).toBe(plan.name);
  // Month and year share a name, which is why the month blocks the year. For the payment from
  // another device, `planOf` gets the year first in its list, but the price rules it out, and
  // `other.plan` is the month.
  const obstacle = await startPayment({ ...order, plan: year });
  expect(obstacle).toMatchObject({ reason: 'payment_pending', other: { plan, isAtBank } });
});

test('if the answer to an order got lost, its payment is found in the list of payments', async () => {
  await failOnce('initiate', 'lost');
  await startPayment(order);
  expect(openOne().transactionId).toBeUndefined();
  const own = await newestPayment();
  await control({ purchase: { pack: 'rent-glass-mountain' } });
  expect(await checkPayment(openOne())).toMatchObject({
    paymentStatus: PAYMENT_STATUS.PENDING,
    transactionId: own?.transactionId,
  });
  expect(openOne().transactionId).toBe(own?.transactionId);
});

test('while the service refuses to list payments, a lost one may still be pending', async () => {
  await failOnce('initiate', 'lost');
  await startPayment(order);
  // The refusal gives an empty list, which is shorter than the `formerIds` kept with the order. So
  // `checkPayment` answers {} for "not certain" instead of undefined, which would mean that there
  // is no payment.
  await failOnce('history', 400);
  expect(await checkPayment(openOne())).toEqual({});
});

test('an order that never reached the service has no payment, and a refused order is removed', async () => {
  // A 503 isn't treated as a refusal, so `startPayment` resolves and keeps the order. The list
  // then has nothing new and hasn't become shorter, so `findLost` concludes that there is no
  // payment.
  await failOnce('initiate', 503);
  await startPayment(order);
  expect(await checkPayment(openOne())).toBeUndefined();
  // The new payment may be the lost one, although its name is another.
  await control({ purchase: { pack: 'rent-glass-mountain' } });
  expect(await checkPayment(openOne())).toEqual({});
  // Without this, the kept order would stop the next one as `payment_pending` before its wallet
  // number reached the service.
  keepOrder(undefined);
  await expect(startPayment({ ...order, accountNumber: '0712' })).rejects.toThrow('no wallet');
  expect(pendingOrder()).toBeUndefined();
});

test('after a refused order, the viewer can still pay the one before at the bank', async () => {
  await startPayment({ plan, provider: 'CARD' });
  const atBank = openOne();
  expect(atBank.redirectUrl).toBeDefined();
  // `isDecided` gets past the pending card payment, and this order replaces it in storage. After
  // the refusal, `removeOrder` puts the former one back, link included.
  const refused = startPayment({ ...order, accountNumber: '0712', isDecided: true });
  await expect(refused).rejects.toThrow('no wallet');
  expect(openOne()).toEqual(atBank);
});

test.each([
  ['at another price', { price: '8000' }, 'offer_changed'],
  ['for another duration', { packDuration: 3 }, 'offer_changed'],
  ['for a pack that is no longer offered', { id: 'old' }, 'no_packs_available'],
  ['for a pack that another device has bought', {}, 'subscribed'],
  ['while the list of payments can’t be fetched', {}, 'payment_impossible'],
])('no payment starts %s', async (_, chosen, reason) => {
  if (reason === 'subscribed') await control({ purchase: { pack: plan.id } });
  const before = await countPayments();
  // Set after `countPayments`, which requests the same list and would use up the failure.
  if (reason === 'payment_impossible') await failOnce('history', 503);
  expect(await startPayment({ ...order, plan: { ...plan, ...chosen } })).toMatchObject({ reason });
  expect(pendingOrder()).toBeUndefined();
  expect(await countPayments()).toBe(before);
});

const film = {
  contentId: 'night-ferry',
  contentType: 'movies',
  offers: [{ subscriptionType: 'SVOD', entitlement: ['MIVO_PLUS'] }],
};

test.each([
  ['bought for a year', {}, 'paid_elsewhere'],
  ['bought for another profile', { profileId: '502' }, undefined],
])('no month is paid for a film whose pack another device has %s', async (_, buyer, reason) => {
  await control({ purchase: { pack: 'mivo-plus-year', ...buyer } });
  const [bought] = platform.state.shop.payments;
  // An hour is beyond `LISTED_WITHIN`. The year has the same name as the month, so with a fresher
  // payment the second row would end in `payment_pending`.
  if (bought) bought.time -= 3_600_000;
  const before = await countPayments();
  expect((await startPayment({ ...order, returnParams: film }))?.reason).toBe(reason);
  expect(await countPayments()).toBe(before + (reason ? 0 : 1));
});

test('who has a pack for a year is asked before they pay for a month of it, whatever they want to watch', async () => {
  await control({ purchase: { pack: 'mivo-plus-year' } });
  const [bought] = platform.state.shop.payments;
  if (bought) bought.time -= 3_600_000;
  const held = { pack: expect.objectContaining({ id: 'mivo-plus-year' }) };
  expect(await startPayment(order)).toMatchObject({ reason: 'subscribed', held });
  expect(pendingOrder()).toBeUndefined();
  expect(await startPayment({ ...order, isDecided: true })).toBeUndefined();
  // Another press needs another decision: the first payment may still succeed.
  expect(await startPayment(order)).toMatchObject({ reason: 'payment_pending' });
});

test('who waits for the payment of a month hears that another device has bought the year', async () => {
  await startPayment({ ...order, returnParams: film });
  expect(await checkOrder(openOne())).toMatchObject({ isPaidElsewhere: false });
  await control({ purchase: { pack: 'mivo-plus-year' } });
  expect(await checkOrder(openOne())).toMatchObject({ isPaidElsewhere: true });
});

test('new customers can pay if the service refuses to list their payments', async () => {
  // A refusal resolves with an empty list, so it doesn't block the order the way a 503 does.
  await failOnce('history', 400);
  expect(await startPayment(order)).toBeUndefined();
  expect(openOne().transactionId).toBeDefined();
});

test('only the profile that made an order sees it, and signing out removes the link to the bank', async () => {
  await startPayment({ plan, provider: 'CARD' });
  const { redirectUrl, ...payment } = openOne();
  expect(redirectUrl).toMatch(/^http/);
  store.dispatch(setCurrentProfile({ profileId: '502' }));
  expect(pendingOrder()).toBeUndefined();
  endSession();
  await signIn();
  expect(pendingOrder()).toEqual(payment);
});

test('a pack that was bought on another device counts until it has run out', async () => {
  await fetchSubscribeDetails();
  expect(await findAccess(film)).toBe('subscribe');
  await control({ purchase: { pack: plan.id } });
  expect(await findAccess(film)).toBe('play');

  await control({ packsEndIn: 1 });
  await fetchSubscribeDetails();
  expect(await findAccess(film)).toBe('play');
  // 1100 ms outlasts the pack, which was set to end in 1 second.
  await new Promise((resolve) => setTimeout(resolve, 1100));
  // After the end of a pack the app asks the service. If that fails, the known subscriptions count.
  await control({ fail: { path: 'currentSubscription', with: 503 } });
  expect(await findAccess(film)).toBe('play');
  expect(await findAccess(film)).toBe('subscribe');
});

test('after a payment, the app waits until the service lists the pack', async () => {
  await startPayment(order);
  expect(await findAccess(film)).toBe('subscribe');
  await control({ settlePayments: 'SUCCESS', packsEndIn: 0 });
  await checkPayment(openOne());
  // Not awaited yet: `findAccess` holds its answer back until the pack is listed, which happens
  // only with the purchase below. The fetch in between still finds no pack and mustn't end the
  // wait.
  const access = findAccess(film);
  await fetchSubscribeDetails();
  await control({ purchase: { pack: plan.id } });
  expect(await access).toBe('play');
});

test('the next account on the device doesn’t wait for a pack that the former one has paid for', async () => {
  await startPayment(order);
  await control({ settlePayments: 'SUCCESS', packsEndIn: 0 });
  // Success makes `checkPayment` call `expectPack` and remove the order. The removal matters here,
  // because `afterEach` clears only the entry of the account that signed in last.
  await checkPayment(openOne());
  endSession();
  await signIn('family@example.com');
  expect(await findAccess(film)).toBe('subscribe');
}, 10_000);

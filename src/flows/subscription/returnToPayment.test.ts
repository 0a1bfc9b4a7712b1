/*
 * Tests what `returnToPayment` shows for a pending payment: its page, a toast or nothing. Each
 * test starts from a card order for a rented film, which `beforeEach` places on a demo platform,
 * then changes the platform or the stored order and calls the function. Calls of the mocked
 * `openPage`, the current toast and the stored order reveal the outcome.
 */
import { currentToast } from '#/components/toasts/toast';
import { openPage } from '#/navigation/navigationRef';
import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import { keepSession } from '#/services/session';
import { fetchSignInWithOTPUpdated, signInWithOtp } from '#/services/signIn';
import { fetchSubscriptionDetails } from '#/services/subscriptions';
import { createDemoPlatform } from '../../../demo/server';
import { startPayment } from './payment';
import { keepOrder, pendingOrder, updateOrder } from './pendingOrder';
import { returnToPayment } from './returnToPayment';

jest.mock('#/navigation/navigationRef');

const platform = createDemoPlatform();
const { control } = platform;

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
});
afterEach(() => keepOrder(undefined));
afterAll(() => platform.close());

const rental = 'rent-glass-mountain';
const film = {
  contentId: 'glass-mountain',
  contentType: 'movies',
  offers: [{ subscriptionType: 'TVOD', entitlement: ['RENT_glass-mountain'] }],
};

/** Each test begins with a pending payment for a film. */
beforeEach(async () => {
  // Calls of `openPage` and the last toast outlive a test, so both are reset for the counts and
  // the empty toast expected below.
  jest.clearAllMocks();
  currentToast.set(undefined);
  await control({ startOver: true });
  const email = 'viewer@example.com';
  await fetchSignInWithOTPUpdated({ email });
  keepSession(await signInWithOtp({ email, otp: '123456', flowType: 'SIGN_IN' }));
  const query = { contentId: film.contentId, contentType: 'MOVIES', source: 'home' };
  const [plan = {}] = await fetchSubscriptionDetails(query);
  expect(plan.id).toBe(rental);
  await startPayment({ plan, returnParams: film, provider: 'CARD' });
});

test.each([
  ['opens again', {}, undefined, 1],
  ['opens again above its film', {}, film, 1],
  ['doesn’t open above another film', {}, { contentId: 'night-ferry' }, 0],
  [
    'isn’t shown after the film was rented on another device',
    { purchase: { pack: rental } },
    film,
    0,
  ],
])('the page of a pending payment %s', async (_, meanwhile, wanted, count) => {
  await control(meanwhile);
  // Without `wanted`, no title is asked for and the page may open. In the last row the order
  // itself stays pending and stored; only `isPaidElsewhere` keeps the page closed.
  await returnToPayment(wanted);
  expect(openPage).toHaveBeenCalledTimes(count);
  expect(pendingOrder()).toBeDefined();
});

test('if the viewer has left the page of a payment, only a toast tells them the outcome', async () => {
  updateOrder(pendingOrder()?.orderId ?? 0, { isLeft: true });
  await returnToPayment();
  expect(currentToast.get()).toBeUndefined();
  // The failing subscriptions mustn't hide the outcome: `checkOrder` swallows that error and still
  // asks for the payment, which is now settled.
  await control({ settlePayments: 'SUCCESS', fail: { path: 'currentSubscription', with: 503 } });
  await returnToPayment();
  expect(currentToast.get()).toMatchObject({
    text1: 'Payment Successful!',
    text2: 'Glass Mountain',
  });
  expect(openPage).not.toHaveBeenCalled();
  expect(pendingOrder()).toBeUndefined();
});

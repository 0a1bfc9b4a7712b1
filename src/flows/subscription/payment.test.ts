import { PAYMENT_STATUS } from '#/constants/account';
import { intercept } from '#/services/client';
import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import { fetchTransactionHistory, initiatePayment } from '#/services/payments';
import { keepSession } from '#/services/session';
import { fetchSignInWithOTPUpdated, signInWithOtp } from '#/services/signIn';
import { createDemoPlatform } from '../../../demo/server';
import {
  checkPayment,
  forgetPayment,
  type OpenPayment,
  openPayment,
  startPayment,
} from './payment';

const platform = createDemoPlatform();

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  const email = 'viewer@example.com';
  await fetchSignInWithOTPUpdated({ email });
  keepSession(await signInWithOtp({ email, otp: '123456', flowType: 'SIGN_IN' }));
});
afterEach(forgetPayment);
afterAll(() => platform.close());

const plan = { buyCode: 'BUY-mivo-plus-month', currency: 'TZS', price: 9000 };
const order = { plan, provider: 'PWANI', accountNumber: '+255712345678' };

const failOnce = (failure: 'lost' | 503) =>
  fetch(`${platform.url}demo/control`, {
    method: 'POST',
    body: JSON.stringify({ fail: { path: 'initiate', with: failure } }),
  });

const countPayments = async () => (await fetchTransactionHistory({ limit: 100 })).length;

test('a payment under way is kept, and no second one is begun beside it', async () => {
  const before = await countPayments();
  await Promise.all([startPayment(order), startPayment(order)]);
  await startPayment(order);
  expect(await countPayments()).toBe(before + 1);
  expect(openPayment()).toMatchObject({ plan, transactionId: expect.any(String) });
});

test('a payment whose answer got lost is found again', async () => {
  await failOnce('lost');
  await startPayment(order);
  expect(openPayment()?.transactionId).toBeUndefined();
  const found = await checkPayment(openPayment() as OpenPayment);
  expect(found).toMatchObject({ paymentStatus: PAYMENT_STATUS.PENDING });
  expect(openPayment()?.transactionId).toBe(found?.transactionId);
});

test('an order that the service never took is no payment; one that it refuses ends at once', async () => {
  await failOnce(503);
  await startPayment(order);
  expect(await checkPayment(openPayment() as OpenPayment)).toBeUndefined();
  forgetPayment();
  await expect(startPayment({ ...order, accountNumber: '0712' })).rejects.toThrow('no wallet');
  expect(openPayment()).toBeUndefined();
});

test('only a page of the web can be the one to pay on', async () => {
  const pageOf = async (redirectUrl: string) => {
    const data = { status: true, data: { transactionId: 'T-1', redirectUrl } };
    intercept(async () => ({ status: 200, data }));
    return (await initiatePayment({})).redirectUrl;
  };
  expect(await pageOf('https://bank.example/pay/1')).toBe('https://bank.example/pay/1');
  expect(await pageOf('pay/1')).toBeUndefined();
  expect(await pageOf('javascript:alert(1)')).toBeUndefined();
  installInterceptors();
});

test('nothing begins at a price that the viewer has not seen, nor for a pack that another device has bought', async () => {
  const before = await countPayments();
  const earlier = { ...plan, price: 8000 };
  expect(await startPayment({ ...order, plan: earlier })).toMatchObject({ price: 9000 });

  const cardOrder = { buyCode: plan.buyCode, provider: 'CARD' };
  const { transactionId } = await initiatePayment(cardOrder);
  const body = JSON.stringify({ pays: true });
  await fetch(`${platform.url}shop/pay/${transactionId}`, { method: 'POST', body });
  expect(await startPayment(order)).toMatchObject(plan);

  expect(openPayment()).toBeUndefined();
  expect(await countPayments()).toBe(before + 1);
});

/** @jest-environment node */
import { signedIn } from '../../e2e/visitors';
import { createDemoPlatform, type DemoPlatform } from '../server';

/**
 * Made anew for each test, so no test sees the purchases of another.
 */
let platform: DemoPlatform;
let headers: Record<string, string>;

beforeEach(async () => {
  platform = createDemoPlatform();
  await platform.listen();
  const { accessToken } = (await signedIn(platform.url)).TOKEN_DETAILS;
  // Packs bought in these tests belong to profile 502, because the server takes the buyer from
  // this header.
  headers = { Authorization: `Bearer ${accessToken}`, profileId: '502' };
});

afterEach(() => {
  // Gives Date.now its real clock back after `later`.
  jest.restoreAllMocks();
  return platform.close();
});

/**
 * Any body, even an empty object, makes the call a POST. A DELETE has to be named.
 */
const call = async (place: string, body?: object, method = body ? 'POST' : 'GET') => {
  const options = { method, headers, body: body && JSON.stringify(body) };
  return (await fetch(`${platform.url}subscription-service/v1/${place}`, options)).json();
};

const pay = async (provider: string, accountNumber?: string) => {
  const body = { buyCode: 'BUY-mivo-plus-month', provider, accountNumber };
  return (await call('payment/initiate', body)).data;
};

/**
 * Stops the clock at a later moment. The server runs in the same process, so it sees this time
 * too.
 */
const later = (seconds: number) => {
  const then = Date.now() + seconds * 1000;
  jest.spyOn(Date, 'now').mockImplementation(() => then);
};

/**
 * Leaves out the monthly pack with which account 1001 starts, as that has expired.
 */
const held = async () =>
  (await call('1001/currentSubscription')).data.subscriptions.filter(
    ({ state }: { state: string }) => state === 'ACTIVE',
  );

// The last digit decides: 8 pays, 1 refuses and 2 never answers. The third value is the number of
// active packs afterwards.
test.each([
  ['+255712345678', 'SUCCESS', 1],
  ['+255712345671', 'FAILED', 0],
  ['+255712345672', 'PENDING', 0],
])('the owner of the wallet %s reacts after a while: %s', async (number, status, count) => {
  const { transactionId } = await pay('PWANI', number);
  const ask = async () => (await call(`payment/status?transactionId=${transactionId}`)).data;
  expect((await ask()).paymentStatus).toBe('PENDING');
  // Well past the 7 seconds after which a wallet replies.
  later(30);
  expect((await ask()).paymentStatus).toBe(status);
  expect(await held()).toHaveLength(count);
  const { payments } = (await call('payment/1001/history?limit=100')).data;
  // The history ends with the newest payment. The limit of 100 has room for the account's 24
  // earlier payments and this one.
  expect(payments.at(-1)).toMatchObject({ transactionId: Number(transactionId), status });
});

test('a card is charged on the page of its bank, once', async () => {
  const { redirectUrl } = await pay('CARD');
  expect(await (await fetch(redirectUrl)).text()).toContain('Pay TZS 9,000');
  const decide = (pays: boolean) =>
    fetch(redirectUrl, { method: 'POST', body: JSON.stringify({ pays }) });
  await decide(true);
  // The payment is no longer pending, so this is refused and adds no second pack.
  await decide(true);
  expect(await held()).toMatchObject([
    { applicableProfiles: ['502'], entitlements: ['MIVO_PLUS', 'MIVO_LIVE'] },
  ]);
});

test('a smart card is added with a code, works for the chosen profiles, and can be removed', async () => {
  const smartCard = '123456789012';
  const { token } = (await call(`1001/smartCard/create/otp?smartCard=${smartCard}`, {})).data;
  await call('1001/validate/smartCard/otp', { token, otp: '123456' });
  // A new card works for all profiles of the account, so removing two leaves 503.
  await call('smartcard/1001/update', { smartCard, action: { add: [], remove: ['501', '502'] } });
  expect(await held()).toMatchObject([{ applicableProfiles: ['503'], smartCard: { smartCard } }]);
  await call(`1001/delete/smartCard?smartCard=${smartCard}`, {}, 'DELETE');
  expect(await held()).toEqual([]);
});

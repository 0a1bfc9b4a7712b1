/*
 * Signs in against a running demo server to show that an account refused at its device limit gets
 * a session after one device is removed, using the token and device list from the refusal.
 */
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { createDemoPlatform } from '../../demo/server';
import { deviceLimitOf } from './deviceLimit';
import { removeDeviceOnPreLogin } from './devices';
import { envConfig } from './environment';
import { keepSession } from './session';
import { fetchSignInWithOTPUpdated, signInWithOtp } from './signIn';

const platform = createDemoPlatform();

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
});

afterAll(() => platform.close());

it('gives an account at its device limit a session once a device is removed', async () => {
  const email = 'full@example.com';
  await fetchSignInWithOTPUpdated({ email });
  // `signInWithOtp` rejects at the device limit, so `catch` turns the failure into a value that
  // `deviceLimitOf` can read.
  const refusal = await signInWithOtp({ email, otp: '123456', flowType: 'SIGN_IN' }).catch(
    (failure) => failure,
  );
  const { accessToken = '', devices: [device] = [] } = deviceLimitOf(refusal) ?? {};
  keepSession(await removeDeviceOnPreLogin(device ?? { device_id: '' }, accessToken));
  expect(selectIsSignedIn(store.getState())).toBe(true);
});

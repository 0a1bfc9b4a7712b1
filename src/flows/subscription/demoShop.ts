import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import { keepSession } from '#/services/session';
import { fetchSignInWithOTPUpdated, signInWithOtp } from '#/services/signIn';
import { createDemoPlatform } from '../../../demo/server';

/** For tests: a demo platform that starts anew before each of them, with a viewer who has nothing yet. */
export function openDemoShop() {
  const platform = createDemoPlatform();

  const order = (body: object) =>
    fetch(`${platform.url}demo/control`, { method: 'POST', body: JSON.stringify(body) });

  beforeAll(async () => {
    envConfig.baseUrl = await platform.listen();
    installInterceptors();
  });
  beforeEach(async () => {
    await order({ startOver: true });
    const email = 'viewer@example.com';
    await fetchSignInWithOTPUpdated({ email });
    keepSession(await signInWithOtp({ email, otp: '123456', flowType: 'SIGN_IN' }));
  });
  afterAll(() => platform.close());

  return { order };
}

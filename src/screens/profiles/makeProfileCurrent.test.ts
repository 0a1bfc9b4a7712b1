/*
 * Checks, against a demo server, which data survives when a profile becomes current. The setup
 * follows a fixed order: the server's address must be in `envConfig` before the sign-in requests,
 * and the session must be kept before the test asks for the profiles. The test works on the shared
 * `store`, which it reads back through `watched`.
 */
import { waitFor } from '@testing-library/react-native';
import { getText } from '#/localisation';
import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import { getProfileList } from '#/services/profiles';
import { keepSession } from '#/services/session';
import { fetchSignInWithOTPUpdated, signInWithOtp } from '#/services/signIn';
import { store } from '#/store';
import { setContinueWatchingData } from '#/store/auth';
import { addFavourites } from '#/store/home';
import type { ProfileRecord } from '#/store/types';
import { createDemoPlatform } from '../../../demo/server';
import { makeProfileCurrent } from './makeProfileCurrent';

const platform = createDemoPlatform();
const email = 'viewer@example.com';

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  await fetchSignInWithOTPUpdated({ email });
  keepSession(await signInWithOtp({ email, otp: '123456', flowType: 'SIGN_IN' }));
});

afterAll(() => platform.close());

it('clears the former profile’s favourites and history, and switches to the language of the new profile', async () => {
  const [former, next] = (await getProfileList()) as [ProfileRecord, ProfileRecord];
  // A function, so that each call reads the state of that moment.
  const watched = () => ({
    favourites: store.getState().home.favouritesStatusMap,
    begun: store.getState().auth.continueWatchingData,
  });
  makeProfileCurrent(former);
  store.dispatch(addFavourites({ 'dark-tides': true }));
  store.dispatch(setContinueWatchingData([{ contentId: 'dark-tides' }]));

  // The profile is already current, so its data must stay. Without this step, code that cleared on
  // every call would pass too.
  makeProfileCurrent(former);
  expect(watched()).toEqual({
    favourites: { 'dark-tides': true },
    begun: [{ contentId: 'dark-tides' }],
  });

  makeProfileCurrent({ ...next, appLanguage: 'swa' });
  expect(watched()).toEqual({ favourites: {}, begun: [] });
  // `makeProfileCurrent` doesn't wait for the language to change, so the test has to.
  await waitFor(() => expect(getText('done')).toBe('Tayari'));
});

/*
 * Sends the app's own requests to a demo platform and checks what becomes of the session when
 * tokens expire, refreshes fail, or the account or profile changes while a request is under way.
 * The platform, the store and the spy on `fetch` are shared by all tests, so each one starts with
 * a new sign-in and cleared counts. To act in the middle of a request, tests loop on
 * `setImmediate` until the spy has seen it.
 */
import { AsyncStorageKey } from '#/constants/storageKeys';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import { logout, setCurrentProfile } from '#/store/auth';
import {
  selectAccessToken,
  selectIsSignedIn,
  selectProfileList,
  selectSession,
  selectSubscriber,
} from '#/store/selectors';
import { expireAccessTokens } from '../../demo/accounts/state';
import { createDemoPlatform } from '../../demo/server';
import { fetchPlatformConfig } from './configuration';
import { getSubscriberDevices, removeAllDeviceOnPreLogin } from './devices';
import { apiConstants } from './endpoints';
import { envConfig } from './environment';
import { addContentToFavourite } from './favourites';
import { installInterceptors, onSessionRefused } from './interceptors';
import { getProfileList } from './profiles';
import { getRequestAuthenticated } from './requests';
import { endSession, keepSession, restoreSession } from './session';
import { socialLogin } from './signIn';

const platform = createDemoPlatform();
const asha = { socialLoginAccessToken: 'asha', socialLoginType: 'GOOGLE' };
const tellViewer = jest.fn();
/**
 * Must be read before the spy is installed. Otherwise `send` would be the spy itself, and passing
 * a request on would call it endlessly.
 */
const { fetch: send } = globalThis;
const sent = jest.spyOn(globalThis, 'fetch');

/** Answers token refreshes in place of the demo platform. */
const answerRefresh = (status: number, body: string) =>
  sent.mockImplementation(async (address, options) =>
    `${address}`.endsWith(apiConstants.REFRESH_TOKEN)
      ? new Response(body, { status })
      : send(address, options),
  );

const accessToken = () => selectAccessToken(store.getState());
/**
 * Counts since the last `mockClear()`. Only the end of the address is compared, so the platform's
 * base URL doesn't matter.
 */
const countSent = (path: string) =>
  sent.mock.calls.filter(([address]) => `${address}`.endsWith(path)).length;

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  onSessionRefused(tellViewer);
  await fetchPlatformConfig();
});

afterAll(() => platform.close());

beforeEach(async () => {
  platform.state.control.refuseRefreshes = false;
  // Removes the answers that `answerRefresh` may have left, because `mockClear()` only forgets
  // calls, not implementations.
  sent.mockImplementation(send);
  keepSession(await socialLogin(asha));
  tellViewer.mockClear();
  // Comes after the sign-in, so that its requests are not counted.
  sent.mockClear();
});

describe('an expired access token', () => {
  // Runs after the outer `beforeEach`, so it affects the session that was just kept.
  beforeEach(() => expireAccessTokens(platform.state.accounts));

  it('is refreshed once for all waiting calls, and stored for the next start', async () => {
    const expired = accessToken();
    const [profiles, devices] = await Promise.all([getProfileList(), getSubscriberDevices()]);
    expect(profiles).not.toHaveLength(0);
    expect(devices).not.toHaveLength(0);
    expect(countSent(apiConstants.REFRESH_TOKEN)).toBe(1);

    const renewed = accessToken();
    expect(renewed).not.toBe(expired);
    // Signs out in the store only, without `endSession()`. `restoreSession()` then has to bring
    // back the renewed token, not the expired one.
    store.dispatch(logout());
    restoreSession();
    expect(accessToken()).toBe(renewed);
    expect(selectSubscriber(store.getState())).toHaveProperty('customerId');
  });

  it.each([
    [200, '{"status":false}'],
    [400, '{"error":"invalid_grant"}'],
    [401, ''],
  ])('signs the viewer out if the refresh is refused with HTTP status %i', async (status, body) => {
    answerRefresh(status, body);
    // The failure carries the 401 of the original call, even where the refresh itself was answered
    // with 200 or 400. Two calls fail, but the viewer is told once.
    await expect(Promise.all([getProfileList(), getSubscriberDevices()])).rejects.toMatchObject({
      envelope: { httpStatus: 401, isSessionOver: true },
    });
    expect(tellViewer).toHaveBeenCalledTimes(1);
    expect(selectIsSignedIn(store.getState())).toBe(false);
    expect(LocalStorageService.getItem(AsyncStorageKey.TOKEN_DETAILS)).toBeNull();
  });

  it.each([
    ['no new refresh token', {}],
    ['an empty one', { refreshToken: '' }],
  ])('is refreshed with the old refresh token again if the service sends %s', async (_, tokens) => {
    const refreshToken = () => selectSession(store.getState())?.tokenDetails?.refreshToken;
    const former = refreshToken();
    // Signs in after the expiry, only to obtain an access token that the platform accepts. It
    // isn't passed to `keepSession`, so the session still has its former refresh token.
    const { tokenDetails } = await socialLogin(asha);
    const data = { accessToken: tokenDetails?.accessToken, ...tokens };
    answerRefresh(200, JSON.stringify({ status: true, data }));
    await getProfileList();
    expect(accessToken()).toBe(data.accessToken);
    expect(refreshToken()).toBe(former);
  });

  // Unlike 400 and 401 above, these failures don't say that the refresh token is invalid, so the
  // session has to survive them.
  it.each(['nothing', 'html', 'cut', 500, 429, 403] as const)(
    'does not sign the viewer out if the refresh fails with "%s"',
    async (manner) => {
      platform.state.control.failures.push({ path: 'refresh-token', times: 1, with: manner });
      await expect(getProfileList()).rejects.toMatchObject({
        envelope: { httpStatus: 401, isSessionOver: false },
      });
      expect(tellViewer).not.toHaveBeenCalled();
      // Only one refresh was told to fail, so another one could succeed. The count of 1 shows that
      // none is tried so soon after the failure.
      await expect(getProfileList()).rejects.toMatchObject({ httpStatus: 401 });
      expect(countSent(apiConstants.REFRESH_TOKEN)).toBe(1);
      // `Date.now()` in the argument still returns the real time, because a new spy calls through.
      // From here on the clock stands 10 seconds ahead, and a refresh is tried again.
      jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);
      await expect(getProfileList()).resolves.not.toHaveLength(0);
    },
  );

  it.each([
    ['before this window refreshes it', 0],
    ['while the service refuses a refresh to this window', 1],
  ])('is replaced by the new token that another browser window stores %s', async (_, renewals) => {
    // The same account signs in again, which gives a newer token. `renewElsewhere` puts it into
    // storage only, so the store of this window still has the expired one.
    const { tokenDetails } = await socialLogin(asha);
    const renewElsewhere = () =>
      LocalStorageService.setItem(AsyncStorageKey.TOKEN_DETAILS, tokenDetails);
    const { control } = platform.state;
    control.refuseRefreshes = true;
    control.delays.push({ path: 'refresh-token', milliseconds: 100 });
    if (!renewals) renewElsewhere();
    const profiles = getProfileList();
    // With 0 renewals the loop is skipped, and the stored token has to be found without a refresh.
    // With 1 it waits until the refresh is sent; the delay of 100 ms then leaves time to store the
    // token before the refusal arrives.
    while (countSent(apiConstants.REFRESH_TOKEN) < renewals) await new Promise(setImmediate);
    renewElsewhere();
    await expect(profiles).resolves.not.toHaveLength(0);
    expect(accessToken()).toBe(tokenDetails?.accessToken);
    expect(countSent(apiConstants.REFRESH_TOKEN)).toBe(renewals);
    expect(tellViewer).not.toHaveBeenCalled();
    control.delays = [];
  });

  it('does not move a pending change to another profile when it is sent again after the refresh', async () => {
    // Lists the `profileId` header of each request that sets a favourite, in the order of sending.
    // Other requests add nothing.
    const profiles = () =>
      sent.mock.calls.flatMap(([address, { headers } = {}]) =>
        `${address}`.endsWith(apiConstants.SET_FAVOURITES)
          ? [new Headers(headers).get('profileId')]
          : [],
      );
    const profileId = selectSubscriber(store.getState())?.defaultProfileId;
    store.dispatch(setCurrentProfile({ profileId }));
    const change = addContentToFavourite({ contentId: 'dark-tides', contentType: 'VOD' });
    while (profiles().length === 0) await new Promise(setImmediate);
    store.dispatch(setCurrentProfile({ profileId: 'another' }));
    await change;
    // The first entry is the request that met the expired token, the second its repetition. Both
    // name the profile that was current when the change was made.
    expect(profiles()).toEqual([profileId, profileId]);
  });

  it('does not repeat a change for the account that has signed in during the refresh', async () => {
    platform.state.control.delays.push({ path: 'refresh-token', milliseconds: 100 });
    // Prepared in advance, so that `keepSession(next)` can switch accounts at once while the
    // refresh is delayed.
    const next = await socialLogin({ ...asha, socialLoginAccessToken: 'juma' });
    const change = addContentToFavourite({ contentId: 'dark-tides', contentType: 'VOD' });
    while (!countSent(apiConstants.REFRESH_TOKEN)) await new Promise(setImmediate);
    keepSession(next);
    await expect(change).rejects.toMatchObject({ httpStatus: 401 });
    // One request means that the change was not sent again with the new account's token.
    expect(countSent(apiConstants.SET_FAVOURITES)).toBe(1);
    platform.state.control.delays = [];
  });

  it('does not sign a viewer in again who signed out during the refresh', async () => {
    platform.state.control.delays.push({ path: 'refresh-token', milliseconds: 100 });
    const profiles = getProfileList();
    while (!countSent(apiConstants.REFRESH_TOKEN)) await new Promise(setImmediate);
    endSession();
    await expect(profiles).rejects.toMatchObject({ httpStatus: 401 });
    expect(selectIsSignedIn(store.getState())).toBe(false);
    // The viewer has chosen to sign out, so there is no refused session to report.
    expect(tellViewer).not.toHaveBeenCalled();
    platform.state.control.delays = [];
  });
});

it('drops an answer that arrives after the viewer has signed out', async () => {
  const profiles = getProfileList();
  // The path contains the customer's id from the store, so this has to be evaluated before
  // `endSession()`.
  while (!countSent(apiConstants.PROFILE_LIST(selectSubscriber(store.getState())?.customerId))) {
    await new Promise(setImmediate);
  }
  endSession();
  await expect(profiles).rejects.toThrow();
  expect(selectProfileList(store.getState())).toEqual([]);
});

it('after a change of profile, only requests that name their profile get an answer', async () => {
  const ofProfile = (headers = {}) =>
    getRequestAuthenticated(apiConstants.GET_FAVOURITES, { headers });
  const profileId = selectSubscriber(store.getState())?.defaultProfileId;
  store.dispatch(setCurrentProfile({ profileId }));
  // Both requests start under the first profile, but only the second names it in its headers. The
  // profile changes before either answer can be handled.
  const answers = [ofProfile(), ofProfile({ profileId })];
  store.dispatch(setCurrentProfile({ profileId: 'another' }));
  expect(await Promise.allSettled(answers)).toMatchObject([
    { status: 'rejected' },
    { status: 'fulfilled' },
  ]);
});

it('a window keeps its own token when another account signs in in another window', async () => {
  const own = accessToken();
  const other = await socialLogin({ ...asha, socialLoginAccessToken: 'juma' });
  // Storage now has the token and the subscriber of another account. A newer token of the same
  // account would be taken over, as tested above, but this one must not be.
  LocalStorageService.setItem(AsyncStorageKey.TOKEN_DETAILS, other.tokenDetails);
  LocalStorageService.setItem(AsyncStorageKey.SUBSCRIBER_INFO, other.subscriber);
  await getProfileList();
  expect(accessToken()).toBe(own);
});

it('does not refresh the session after a 401 for another kind of token', async () => {
  // The 401 concerns the token passed as an argument, not the session's access token, so a refresh
  // wouldn't help.
  await expect(removeAllDeviceOnPreLogin('outdated')).rejects.toMatchObject({ httpStatus: 401 });
  expect(countSent(apiConstants.REFRESH_TOKEN)).toBe(0);
  expect(selectIsSignedIn(store.getState())).toBe(true);
});

it('fetches the configuration once when the API key has changed', async () => {
  platform.state.control.apiKey = 'next';
  await Promise.all([getProfileList(), getSubscriberDevices()]);
  // Both calls meet the changed key together and have to share one fetch. The fetch in `beforeAll`
  // isn't counted, because the spy was cleared since.
  expect(countSent(apiConstants.CONFIG_ID)).toBe(1);
});

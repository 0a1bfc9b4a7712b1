/*
 * Checks what signing out removes, what it keeps, what it reports and in which order it sends
 * requests. The tests read the results from the store, the device's storage, the kept analytics
 * reports and a replaced `fetch`. Signing out ends the session, so each test begins with a new
 * one.
 */
import { AsyncStorageKey } from '#/constants/storageKeys';
import { keptReports } from '#/platform/analytics';
import { deviceInfo } from '#/platform/deviceInfo';
import platformFlags from '#/platform/flags';
import { LocalStorageService } from '#/platform/storage';
import { installInterceptors } from '#/services/interceptors';
import { keepSession } from '#/services/session';
import { keepPosition } from '#/services/watching/positions';
import { store } from '#/store';
import { addFavourites, setUserSubscriptionDetails } from '#/store/home';
import { selectIsSignedIn } from '#/store/selectors';
import { signOut, signOutLocally } from './signOut';

/**
 * Returns the data of all reports of an event, oldest first, so `at(-1)` is the latest one.
 */
const reported = (event: string) =>
  keptReports.filter(({ details }) => details[0] === event).map(({ details }) => details[1]);

// Also restores `isTV` and `fetch` when a test fails halfway, so that the next test isn't
// affected.
afterEach(() => jest.restoreAllMocks());
beforeEach(() => {
  keepSession({
    subscriber: { customerId: '7', email: 'asha@example.com' },
    tokenDetails: { accessToken: 'token' },
  });
});

test('signing out removes the viewer’s data and keeps the settings of the device', () => {
  // Every key gets a value, so the list below must name all keys that survive. A new storage key
  // that signing out doesn't remove makes this test fail until it is listed.
  for (const key of Object.values(AsyncStorageKey)) LocalStorageService.setItem(key, 'kept');
  store.dispatch(addFavourites({ film: true }));
  store.dispatch(setUserSubscriptionDetails({ subscriptions: [] }));

  signOutLocally();

  const left = Object.values(AsyncStorageKey).filter((key) => LocalStorageService.getItem(key));
  expect(left.sort()).toEqual([
    'DEVICE_ID',
    'FIRST_LOAD',
    'LAST_SELECTED_VIDEO_QUALITY',
    'LOCAL_SPLASH_DATA',
    'PASSWORD_FAILED_ATTEMPTS',
    'SELECTED_LANGUAGE',
    'SELECTED_SUBTITLE_LANGUAGE',
    'SELECTED_VIDEO_QUALITY',
    'SHOW_QT_DATA',
    'SUBSCRIPTION_PROMPT',
  ]);
  expect(selectIsSignedIn(store.getState())).toBe(false);
  expect(store.getState().home).toMatchObject({
    favouritesStatusMap: {},
    userSubscriptionDetails: null,
  });
  // The subscriber in `beforeEach` has no phone number, which is reported as an empty text.
  expect(reported('logout_success').at(-1)).toMatchObject({
    email: 'asha@example.com',
    mobile_number: '',
  });
  // This event has the viewer's id, because it was reported before their data was removed.
  expect(reported('Signed Out').at(-1)).toMatchObject({ 'Subscriber ID': '7' });
  // Without this call, further events would count for the former viewer.
  expect(keptReports.findLast(({ call }) => call === 'setUserId')?.details).toEqual([null]);
});

test('the service ends the session, too', async () => {
  installInterceptors();
  const sent = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{"status":true}'));
  await signOut();
  const { headers } = sent.mock.lastCall?.[1] ?? {};
  // The token in the header shows that the request was sent while the session still existed.
  // Ending the session first would leave nothing to authorise it with.
  expect(new Headers(headers).get('Authorization')).toBe('Bearer token');
  expect(selectIsSignedIn(store.getState())).toBe(false);
});

test('the last position in a film reaches the service before the session ends', async () => {
  // Each request gets its own `Response`, because a body can only be read once and this test sends
  // more than one request.
  const sent = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response('{"status":true}'));
  keepPosition({ contentId: 'film', watchDuration: 40 });
  await signOut();
  const bodies = sent.mock.calls.map(([, request]) => `${request?.body}`);
  // An index above -1 means that the position was sent. As the last request doesn't contain it,
  // the position went out before the request that ends the session.
  expect(bodies.findIndex((body) => body.includes('"watchDuration":40'))).toBeGreaterThan(-1);
  expect(bodies.at(-1)).not.toContain('watchDuration');
});

test('a television gets a new device id after signing out, because the former viewer knows the old one', async () => {
  const former = await deviceInfo.getDeviceId();
  signOutLocally();
  expect(await deviceInfo.getDeviceId()).toBe(former);

  jest.replaceProperty(platformFlags, 'isTV', true as false);
  const seen = await deviceInfo.getDeviceId();
  // Two equal reads show that the id is stable while signed in, so the change below comes from
  // signing out.
  expect(await deviceInfo.getDeviceId()).toBe(seen);
  signOutLocally();
  expect(await deviceInfo.getDeviceId()).not.toBe(seen);
});

test('deleting an account is not reported as signing out', () => {
  // Earlier tests may have reported this event too, so only the difference counts.
  const before = reported('Signed Out').length;
  signOutLocally({ engagementEvent: false });
  expect(reported('Signed Out')).toHaveLength(before);
  expect(selectIsSignedIn(store.getState())).toBe(false);
});

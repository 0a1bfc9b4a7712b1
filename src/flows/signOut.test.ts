import { AsyncStorageKey } from '#/constants/storageKeys';
import { keptReports } from '#/platform/analytics';
import { deviceInfo } from '#/platform/deviceInfo';
import platformFlags from '#/platform/flags';
import { LocalStorageService } from '#/platform/storage';
import { keepSession } from '#/services/session';
import { store } from '#/store';
import { addFavourites, setUserSubscriptionDetails } from '#/store/home';
import { selectIsSignedIn } from '#/store/selectors';
import { signOutLocally } from './signOut';

const reported = (event: string) =>
  keptReports.filter(({ details }) => details[0] === event).map(({ details }) => details[1]);

afterEach(() => jest.restoreAllMocks());
beforeEach(() => {
  keepSession({
    subscriber: { customerId: '7', email: 'asha@example.com' },
    tokenDetails: { accessToken: 'token' },
  });
});

test('forgets the viewer and keeps what was chosen for the device', () => {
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
    // Who comes back finds a payment that was under way; nobody else sees it.
    'PAYMENTS',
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
  expect(reported('logout_success').at(-1)).toMatchObject({
    email: 'asha@example.com',
    mobile_number: '',
  });
  // Told while the app still knew who it was.
  expect(reported('Signed Out').at(-1)).toMatchObject({ 'Subscriber ID': '7' });
  // What a guest does next is not theirs.
  expect(keptReports.findLast(({ call }) => call === 'setUserId')?.details).toEqual([null]);
});

test('whoever saw a television in their list of devices does not know it after signing out', async () => {
  const former = await deviceInfo.getDeviceId();
  signOutLocally();
  expect(await deviceInfo.getDeviceId()).toBe(former);

  jest.replaceProperty(platformFlags, 'isTV', true as false);
  const seen = await deviceInfo.getDeviceId();
  expect(await deviceInfo.getDeviceId()).toBe(seen);
  signOutLocally();
  expect(await deviceInfo.getDeviceId()).not.toBe(seen);
});

test('a deleted account has not signed out', () => {
  const before = reported('Signed Out').length;
  signOutLocally({ engagementEvent: false });
  expect(reported('Signed Out')).toHaveLength(before);
  expect(selectIsSignedIn(store.getState())).toBe(false);
});

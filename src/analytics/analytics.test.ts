/*
 * These tests drive the real store and the event functions, then read what arrived from
 * `keptReports`, where reports end up as long as no service is attached. The first two tests check
 * how an event's values are merged and filtered. The last one damages the store and then attaches
 * a failing service, to show that neither error reaches the caller. The store is shared by the
 * tests, so each one starts by signing in the same viewer.
 */
import { attachAnalytics, keptReports } from '#/platform/analytics';
import { store } from '#/store';
import { setCurrentProfile, setSignInData } from '#/store/auth';
import { setUserSubscriptionDetails } from '#/store/home';
import type { SubscriptionDetails } from '#/store/types';
import { logGAEvent, recordEvent } from './index';

/**
 * A function, so that each call reads the newest report at that moment. It gives `undefined` while
 * nothing has been kept, hence the `?.` at the callers.
 */
const lastReport = () => keptReports.at(-1);

beforeEach(() => {
  store.dispatch(setSignInData({ data: { subscriber: { customerId: 'c1', name: 'Asha' } } }));
  store.dispatch(setCurrentProfile({ profileName: 'Kids' }));
});

test("events include the viewer, and the caller's own values take precedence", () => {
  // `PROFILE_NAME` is also a common parameter, with the value "Kids" from the setup. The caller's
  // values are spread last, so "Other" replaces it.
  logGAEvent('settings_click', { PROFILE_NAME: 'Other' });
  // `objectContaining` is needed because the report also carries `DATE` and `TIME`, which change
  // from run to run.
  expect(lastReport()?.details).toEqual([
    'settings_click',
    expect.objectContaining({ SUBSCRIBER_ID: 'c1', PROFILE_NAME: 'Other' }),
  ]);
});

test('events contain no empty properties', () => {
  // `SubscriberName` is a common property too. The caller's null first replaces "Asha" and is then
  // filtered out, so the event ends up without any name. `Amount: 0` is falsy but must stay,
  // because only undefined, null, an empty string and "N/A" count as empty.
  recordEvent('Login', { Gender: '', email: 'N/A', SubscriberName: null, Amount: 0 });
  const [name, properties] = lastReport()?.details ?? [];
  expect(name).toBe('Login');
  expect(properties).toMatchObject({ 'Subscriber ID': 'c1', 'Profile Name': 'Kids', Amount: 0 });
  // The caller didn't pass `SmartCardNumber`. It comes from the common properties as undefined,
  // because the viewer has no smart card here, so this also covers the filtering of common values.
  for (const dropped of ['Gender', 'email', 'SubscriberName', 'SmartCardNumber']) {
    expect(properties).not.toHaveProperty(dropped);
  }
  // An event without a name has no report to inspect, so an unchanged count is the proof that
  // nothing was sent.
  const before = keptReports.length;
  recordEvent('');
  expect(keptReports).toHaveLength(before);
});

test('reporting an event never throws, even if the store is damaged or the service fails', () => {
  // An object stands where a list belongs. `?? []` replaces only null and undefined, so an object
  // would get past it and fail at the first array method. The parameters are built inside the
  // callback of `quietly`, which is why such an error is caught as well.
  store.dispatch(setUserSubscriptionDetails({ subscriptions: {} } as SubscriptionDetails));
  expect(() => logGAEvent('settings_click')).not.toThrow();
  // The store has to be repaired first. Otherwise the event would be dropped while its parameters
  // are built, and `logEvent` below would never be called.
  store.dispatch(setUserSubscriptionDetails(null));

  const logEvent = jest.fn(() => {
    throw new Error('no service');
  });
  attachAnalytics('app', { start() {}, setUserId() {}, logEvent });
  // No `expect` is needed around this call, since an escaping error would fail the test by itself.
  logGAEvent('settings_click');
  // Shows that the event really got as far as the failing service and wasn't dropped earlier.
  expect(logEvent).toHaveBeenCalledTimes(1);
});

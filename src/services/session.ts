import { setGAUserId } from '#/analytics';
import { AsyncStorageKey } from '#/constants/storageKeys';
import platformFlags from '#/platform/flags';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import { logout, setSignInData } from '#/store/auth';
import { selectSession, selectSubscriber } from '#/store/selectors';
import type { SessionRecord, Subscriber, TokenDetails } from '#/store/types';
import { takePinProof } from './pinProof';
import { toSubscriber } from './readers/session';

export const subscriberId = () => selectSubscriber(store.getState())?.customerId;

/** Sent together with the device's details, to tell whose device it is. */
export const viewerDetails = () => ({ sname: selectSubscriber(store.getState())?.name ?? '' });

/** Signs the viewer in on this device. `restoreSession` reads the stored session when the app starts again. */
export function keepSession(record: SessionRecord) {
  if (!record.tokenDetails?.accessToken) return;
  LocalStorageService.setItem(AsyncStorageKey.TOKEN_DETAILS, record.tokenDetails);
  LocalStorageService.setItem(AsyncStorageKey.SUBSCRIBER_INFO, record.subscriber);
  store.dispatch(setSignInData({ data: record }));
}

/**
 * Call this after the viewer has changed their account, so that one-time codes are sent to the new address or number.
 */
export function changeSubscriber(changes: Partial<Subscriber>) {
  const session = selectSession(store.getState());
  if (session) keepSession({ ...session, subscriber: { ...session.subscriber, ...changes } });
}

const storedTokens = () => LocalStorageService.getItem<TokenDetails>(AsyncStorageKey.TOKEN_DETAILS);

/** `customerId` is missing if the storage was damaged. */
const storedSubscriber = () =>
  toSubscriber(LocalStorageService.getItem(AsyncStorageKey.SUBSCRIBER_INFO));

/** When another browser window refreshes the tokens, the old ones become invalid, so this takes over the new ones. */
export function takeUpNewerTokens() {
  const session = selectSession(store.getState());
  const tokenDetails = session && storedTokens();
  const isNewer =
    !!tokenDetails?.accessToken && tokenDetails.accessToken !== session?.tokenDetails?.accessToken;
  // This runs before every request, so the stored account is only read if the tokens differ.
  if (isNewer && storedSubscriber().customerId === session?.subscriber?.customerId) {
    store.dispatch(setSignInData({ data: { ...session, tokenDetails } }));
  }
}

/** Storage keys of earlier app versions. Nothing reads them any more, so they are removed. */
const formerKeys = ['UNSENT_PLACES', 'PLACE_QUEUE'];

export function restoreSession() {
  formerKeys.forEach(LocalStorageService.removeItem);
  const tokenDetails = storedTokens();
  if (!tokenDetails?.accessToken) return;
  store.dispatch(setSignInData({ data: { subscriber: storedSubscriber(), tokenDetails } }));
}

/** All windows of a browser share one account. `startAnew` runs when the viewer signs in or out in another window. */
export const onAccountChanged = (startAnew: () => void) =>
  LocalStorageService.onChangedElsewhere(AsyncStorageKey.SUBSCRIBER_INFO, () => {
    if (storedSubscriber().customerId !== subscriberId()) startAnew();
  });

/** Removed at the end of the session. The chosen language and quality are kept for the next viewer. */
const sessionKeys = [
  AsyncStorageKey.PIP_MODE,
  AsyncStorageKey.FCM_TOKEN,
  AsyncStorageKey.MACADDRESS,
  AsyncStorageKey.TOKEN_DETAILS,
  AsyncStorageKey.SUBSCRIBER_INFO,
  AsyncStorageKey.RECENT_SEARCHES,
  AsyncStorageKey.PROFILE_SEARCHES,
  AsyncStorageKey.UNSENT_POSITIONS,
  AsyncStorageKey.BANK_PAGE,
  AsyncStorageKey.LOCAL_NOTIFICATIONS,
  AsyncStorageKey.CURRENT_PROFILE_INFO,
  AsyncStorageKey.CURRENT_COUNTRY_CODE,
];

/** Signs the viewer out on this device only. `fetchLogOut` ends the session at the service. */
export function endSession() {
  sessionKeys.forEach(LocalStorageService.removeItem);
  // A television needs a new device id: the former viewer knows the old one from the list of devices, and could fetch
  // the next viewer's session with it.
  if (platformFlags.isTV) LocalStorageService.removeItem(AsyncStorageKey.DEVICE_ID);
  takePinProof();
  store.dispatch(logout());
  setGAUserId(null);
}

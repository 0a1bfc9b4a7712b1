import { setGAUserId } from '#/analytics';
import { AsyncStorageKey } from '#/constants/storageKeys';
import platformFlags from '#/platform/flags';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import { logout, setSignInData } from '#/store/auth';
import type { SessionRecord, Subscriber, TokenDetails } from '#/store/records';
import { selectSession, selectSubscriber } from '#/store/selectors';
import { takePinProof } from './pinProof';
import { toSubscriber } from './records/session';

/** The account's id in the paths of its services. */
export const subscriberId = () => selectSubscriber(store.getState())?.customerId;

/** Whose device it is, for the calls that take the device's details along. */
export const viewerDetails = () => ({ sname: selectSubscriber(store.getState())?.name ?? '' });

/** Signs the viewer in on this device: in the store and, for the next start, in the storage. */
export function keepSession(record: SessionRecord) {
  if (!record.tokenDetails?.accessToken) return;
  LocalStorageService.setItem(AsyncStorageKey.TOKEN_DETAILS, record.tokenDetails);
  LocalStorageService.setItem(AsyncStorageKey.SUBSCRIBER_INFO, record.subscriber);
  store.dispatch(setSignInData({ data: record }));
}

/** Repeats in the session what has changed in the account: one-time codes go where it says. */
export function changeSubscriber(changes: Partial<Subscriber>) {
  const session = selectSession(store.getState());
  if (session) keepSession({ ...session, subscriber: { ...session.subscriber, ...changes } });
}

const storedTokens = () => LocalStorageService.getItem<TokenDetails>(AsyncStorageKey.TOKEN_DETAILS);

/** Without an id when the storage was damaged. */
const storedSubscriber = () =>
  toSubscriber(LocalStorageService.getItem(AsyncStorageKey.SUBSCRIBER_INFO));

/** Another window of the browser may have refreshed the tokens, which ends the old ones. */
export function takeUpNewerTokens() {
  const session = selectSession(store.getState());
  const tokenDetails = session && storedTokens();
  const isNewer =
    !!tokenDetails?.accessToken && tokenDetails.accessToken !== session?.tokenDetails?.accessToken;
  // Every request asks: whose tokens they are is only looked up when there are others.
  if (isNewer && storedSubscriber().customerId === session?.subscriber?.customerId) {
    store.dispatch(setSignInData({ data: { ...session, tokenDetails } }));
  }
}

/** Takes up the session of the last start, if there was one. */
export function restoreSession() {
  const tokenDetails = storedTokens();
  if (!tokenDetails?.accessToken) return;
  store.dispatch(setSignInData({ data: { subscriber: storedSubscriber(), tokenDetails } }));
}

/** The windows of a browser have one account: `startAnew` runs when another one has signed in to it, or out. */
export const onAccountChanged = (startAnew: () => void) =>
  LocalStorageService.onChangedElsewhere(AsyncStorageKey.SUBSCRIBER_INFO, () => {
    if (storedSubscriber().customerId !== subscriberId()) startAnew();
  });

/** What belongs to the viewer; choices of language and quality belong to the device. */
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

/** Forgets the viewer on this device. */
export function endSession() {
  sessionKeys.forEach(LocalStorageService.removeItem);
  // A television is signed in by its id alone, and this viewer has seen it in their list of devices.
  if (platformFlags.isTV) LocalStorageService.removeItem(AsyncStorageKey.DEVICE_ID);
  takePinProof();
  store.dispatch(logout());
  setGAUserId(null);
}

import { gaEvents, logGAEvent, recordCTSignOutEvent } from '#/analytics';
import { CommonModal, failureToast } from '#/components';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { LocalStorageService } from '#/platform/storage';
import { reloadConfiguration } from '#/services/configuration';
import { endSession } from '#/services/session';
import { fetchLogOut } from '#/services/signIn';
import { sendUnsent } from '#/services/watching/positions';
import { store } from '#/store';
import { selectSubscriber } from '#/store/selectors';
import { within } from '#/utils/timing';

/**
 * Removes the viewer's data from this device and opens the home page. `signOut` also ends the session at the service.
 * `engagementEvent` is false after an account was deleted: CleverTap must not count that as a sign-out.
 */
export function signOutLocally({ engagementEvent = true, hideDialog = true } = {}) {
  const { email = '', phoneNumber = '' } = selectSubscriber(store.getState()) ?? {};
  const who = { email, mobile_number: phoneNumber };
  try {
    logGAEvent(gaEvents.LOGOUT_SUCCESS, who);
    if (engagementEvent) recordCTSignOutEvent();
    endSession();
    // Pending orders would show the next user of this device what the viewer wanted to buy.
    LocalStorageService.removeItem(AsyncStorageKey.PAYMENTS);
    if (hideDialog) CommonModal.hide();
    ResetStack(routeNames.HOME_SCREEN);
  } catch (error) {
    logGAEvent(gaEvents.LOGOUT_FAILURE, {
      ...who,
      error: error instanceof Error ? error.message : '',
    });
  }
}

const LONGEST_WAIT = 1500;

export async function signOut(onRefusal: (failure: unknown) => void = () => {}) {
  // `endSession` deletes the positions in films and episodes that the service hasn't received yet.
  await within(LONGEST_WAIT, sendUnsent()).catch(() => {});
  await within(LONGEST_WAIT, fetchLogOut()).catch(onRefusal);
  signOutLocally();
}

export const confirmSignOut = () =>
  CommonModal.show({
    title: 'signOut',
    description: 'are_you_sure_you_want_to_logout_now',
    confirmButtonText: 'yes',
    onPressConfirm: () => signOut(),
    closeButtonText: 'cancel',
  });

const choices = [
  AsyncStorageKey.SELECTED_LANGUAGE,
  AsyncStorageKey.SELECTED_SUBTITLE_LANGUAGE,
  AsyncStorageKey.SELECTED_VIDEO_QUALITY,
  AsyncStorageKey.LAST_SELECTED_VIDEO_QUALITY,
];

/** Other people may use the television next, so this also removes the chosen language and quality. */
export async function signOutOfTelevision() {
  choices.forEach(LocalStorageService.removeItem);
  await signOut(failureToast);
  reloadConfiguration().catch(() => {});
}

export const confirmTelevisionSignOut = (onPressConfirm = signOutOfTelevision) =>
  CommonModal.show({
    title: 'are_you_sure_you_want_to_logout',
    confirmButtonText: 'ok',
    onPressConfirm,
    closeButtonText: 'cancel',
  });

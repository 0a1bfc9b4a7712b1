import { gaEvents, logGAEvent, recordCTSignOutEvent } from '#/analytics';
import { CommonModal, failureToast } from '#/components';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { LocalStorageService } from '#/platform/storage';
import { reloadConfiguration } from '#/services/configuration';
import { endSession } from '#/services/session';
import { fetchLogOut } from '#/services/signIn';
import { store } from '#/store';
import { selectSubscriber } from '#/store/selectors';
import { within } from '#/utils/timing';

/**
 * Forgets the viewer on this device and shows the home page to a guest. The service is not told: see
 * `signOut`. An account that was deleted did not sign out, so it leaves out the `engagementEvent`.
 */
export function signOutLocally({ engagementEvent = true, hideDialog = true } = {}) {
  const { email = '', phoneNumber = '' } = selectSubscriber(store.getState()) ?? {};
  const who = { email, mobile_number: phoneNumber };
  try {
    logGAEvent(gaEvents.LOGOUT_SUCCESS, who);
    if (engagementEvent) recordCTSignOutEvent();
    endSession();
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

/** Whoever wants to be signed out is, whatever the service makes of it and however long it takes. */
export async function signOut(onRefusal: (failure: unknown) => void = () => {}) {
  await within(LONGEST_WAIT, fetchLogOut()).catch(onRefusal);
  signOutLocally();
}

const choices = [
  AsyncStorageKey.SELECTED_LANGUAGE,
  AsyncStorageKey.SELECTED_SUBTITLE_LANGUAGE,
  AsyncStorageKey.SELECTED_VIDEO_QUALITY,
  AsyncStorageKey.LAST_SELECTED_VIDEO_QUALITY,
];

/** A television is left to others: what the viewer chose for it goes with them, the language too. */
export async function signOutOfTelevision() {
  choices.forEach(LocalStorageService.removeItem);
  await signOut(failureToast);
  reloadConfiguration().catch(() => {});
}

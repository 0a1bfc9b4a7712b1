import { gaEvents, logGAEvent, recordCTSignOutEvent } from '#/analytics';
import { CommonModal } from '#/components';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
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

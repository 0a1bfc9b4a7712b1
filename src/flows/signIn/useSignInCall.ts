import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { deviceLimitOf, holdSignIn } from '#/services/deviceLimit';
import { usePageCall } from '#/services/fetching/oneCall';
import type { SessionRecord } from '#/store/types';
import { handleSignInSuccess } from './handleSignInSuccess';

/** Sends the requests of a page where viewers sign in, one at a time. */
export function useSignInCall() {
  const navigation = useAppNavigation();
  const { run, cancel, isBusy } = usePageCall();

  /**
   * Signs the viewer in and resolves with the session. If the account has reached its device limit, opens the page for
   * removing a device, which then completes the sign-in.
   */
  const signInBy = async (call: () => Promise<SessionRecord>) => {
    try {
      const session = await run(call);
      handleSignInSuccess(session);
      return session;
    } catch (failure) {
      const limit = deviceLimitOf(failure);
      if (!limit) throw failure;
      holdSignIn({ ...limit, onSignedIn: handleSignInSuccess });
      navigation.replace(routeNames.MANAGE_DEVICES, { fromLimitReached: true });
    }
  };

  return { run, cancel, isBusy, signInBy };
}

export type SignInCall = ReturnType<typeof useSignInCall>;

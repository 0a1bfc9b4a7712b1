import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { deviceLimitOf, holdSignIn } from '#/services/deviceLimit';
import { usePageCall } from '#/services/fetching/oneCall';
import type { SessionRecord } from '#/store/records';
import { handleSignInSuccess } from './handleSignInSuccess';

/** The one call under way on a page that signs in. */
export function useSignInCall() {
  const navigation = useAppNavigation();
  const { run, cancel, isBusy } = usePageCall();

  /**
   * Ends every way of signing in. An account at its device limit is not signed in: the viewer removes a device
   * first, which then ends the same way. Resolves with the session, if there is one.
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

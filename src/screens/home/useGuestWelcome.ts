import { useEffect } from 'react';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

let isFirstVisit = true;

/** Opens sign-in above the first home page that a guest sees in a run, unless a link led elsewhere. */
export function useGuestWelcome(fromScreen?: string) {
  const navigation = useAppNavigation();
  useEffect(() => {
    const state = store.getState();
    if (!isFirstVisit || state.auth.isDeepLinkTriggered) return;
    isFirstVisit = false;
    // Not through the shared reference: it does not reach pages that are just being mounted.
    if (!selectIsSignedIn(state)) navigation.navigate(routeNames.SIGN_IN_COMPONENT, { fromScreen });
  }, [fromScreen, navigation]);
}

import { useEffect } from 'react';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

let isFirstVisit = true;

/** Opens sign-in when a guest first sees a home page after the app's start, unless a link opened the app. */
export function useGuestWelcome(fromScreen?: string) {
  const navigation = useAppNavigation();
  useEffect(() => {
    const state = store.getState();
    if (!isFirstVisit || state.auth.isDeepLinkTriggered) return;
    isFirstVisit = false;
    // The shared `navigationRef` would fail here: it finds no pages in a navigator that is still being mounted.
    if (!selectIsSignedIn(state)) navigation.navigate(routeNames.SIGN_IN_COMPONENT, { fromScreen });
  }, [fromScreen, navigation]);
}

import { useEffect } from 'react';
import { AsyncStorageKey } from '#/constants/storageKeys';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { LocalStorageService } from '#/platform/storage';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

/** Opens sign-in above the first home page that a guest ever sees, unless a link led elsewhere. */
export function useGuestWelcome(fromScreen?: string) {
  const navigation = useAppNavigation();
  useEffect(() => {
    const state = store.getState();
    const isKnown = LocalStorageService.getItem<boolean>(AsyncStorageKey.IS_FIRST_LOAD);
    if (isKnown || state.auth.isDeepLinkTriggered) return;
    LocalStorageService.setItem(AsyncStorageKey.IS_FIRST_LOAD, true);
    // Not through the shared reference: it does not reach pages that are just being mounted.
    if (!selectIsSignedIn(state)) navigation.navigate(routeNames.SIGN_IN_COMPONENT, { fromScreen });
  }, [fromScreen, navigation]);
}

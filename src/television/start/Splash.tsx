import { Linking } from 'react-native';
import { followLink } from '#/flows/followIntention';
import { StartScreen } from '#/flows/start/StartScreen';
import { readLink } from '#/navigation/links';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

async function leave() {
  const url = await Linking.getInitialURL().catch(() => null);
  const link = url ? readLink(url) : null;
  if (link) followLink(link);
  else
    ResetStack(selectIsSignedIn(store.getState()) ? routeNames.HOME_SCREEN : routeNames.MIVOLOGIN);
}

/**
 * Plays the intro, then opens the link that started the app. Without one it opens the home page, or the sign-in page
 * for guests.
 */
export const Splash = () => <StartScreen onReady={leave} />;

import { Linking } from 'react-native';
import { StartScreen } from '#/flows/start/StartScreen';
import { linkedPage, readLink } from '#/navigation/links';
import { openAboveHome, ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

async function leave() {
  const url = await Linking.getInitialURL().catch(() => null);
  const link = url ? readLink(url) : null;
  // A code is for the phone that signs a television in.
  if (link && !('code' in link)) {
    const { name, params } = linkedPage(link);
    openAboveHome(name, params);
  } else {
    ResetStack(selectIsSignedIn(store.getState()) ? routeNames.HOME_SCREEN : routeNames.MIVOLOGIN);
  }
}

/** Plays the intro and leads home, or to where guests choose whether to sign in. */
export const Start = () => <StartScreen onReady={leave} />;

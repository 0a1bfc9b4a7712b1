import { Linking } from 'react-native';
import { followLink } from '#/flows/followIntention';
import { StartScreen } from '#/flows/start/StartScreen';
import { readLink } from '#/navigation/links';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { setDeepLinkTriggered } from '#/store/auth';
import { selectIsSignedIn } from '#/store/selectors';

/** Leads on: to the link that opened the app, to the profile picker or home. */
async function leaveSplash() {
  const url = await Linking.getInitialURL().catch(() => null);
  const link = url ? readLink(url) : null;
  store.dispatch(setDeepLinkTriggered(link !== null));
  if (link) followLink(link);
  else
    ResetStack(selectIsSignedIn(store.getState()) ? routeNames.MYPROFILES : routeNames.HOME_SCREEN);
}

export const Splash = () => <StartScreen onReady={leaveSplash} />;

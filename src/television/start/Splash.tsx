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

export const Splash = () => <StartScreen onReady={leave} />;

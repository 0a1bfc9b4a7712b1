/*
 * Shows the start screen, then opens the link that came first, if there is one. Otherwise
 * signed-in viewers get the home page and others MIVOLOGIN.
 */
import { followLink } from '#/flows/followIntention';
import { takeFirstLink } from '#/flows/start/receiveLink';
import { StartScreen } from '#/flows/start/StartScreen';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

async function leave() {
  // Awaited before the store is read.
  const link = await takeFirstLink();
  if (link) followLink(link);
  else
    ResetStack(selectIsSignedIn(store.getState()) ? routeNames.HOME_SCREEN : routeNames.MIVOLOGIN);
}

export const Splash = () => <StartScreen onReady={leave} />;

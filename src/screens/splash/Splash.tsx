import { Linking } from 'react-native';
import { followLink } from '#/flows/followIntention';
import { StartScreen } from '#/flows/start/StartScreen';
import { readLink } from '#/navigation/links';
import { store } from '#/store';
import { setDeepLinkTriggered } from '#/store/auth';

/** Opens the link that started the app. If there is no link, opens the profile picker, or the home page for guests. */
async function leaveSplash() {
  const url = await Linking.getInitialURL().catch(() => null);
  const link = url ? readLink(url) : null;
  store.dispatch(setDeepLinkTriggered(link !== null));
  followLink(link);
}

export const Splash = () => <StartScreen onReady={leaveSplash} />;

import { StartScreen } from '#/flows/start/StartScreen';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

const leave = () =>
  ResetStack(selectIsSignedIn(store.getState()) ? routeNames.HOME_SCREEN : routeNames.MIVOLOGIN);

/** Plays the intro and leads home, or to where guests choose whether to sign in. */
export const Start = () => <StartScreen onReady={leave} />;

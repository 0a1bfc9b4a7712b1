import { StartScreen } from '#/flows/start/StartScreen';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';

const leave = () => ResetStack(routeNames.HOME_SCREEN);

export const Start = () => <StartScreen onReady={leave} />;

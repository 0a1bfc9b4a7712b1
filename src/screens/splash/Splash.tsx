import { followLink } from '#/flows/followIntention';
import { takeFirstLink } from '#/flows/start/receiveLink';
import { StartScreen } from '#/flows/start/StartScreen';

/** Opens the link that started the app. If there is no link, opens the profile picker, or the home page for guests. */
const leaveSplash = async () => followLink(await takeFirstLink());

export const Splash = () => <StartScreen onReady={leaveSplash} />;

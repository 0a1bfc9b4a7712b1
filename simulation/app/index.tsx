import { useEffect } from 'react';
import { Provider } from 'react-redux';
import { create } from 'react-test-renderer';
import { signOut } from '#/flows/signOut';
import { trailerOf } from '#/flows/title/trailerOf';
import { useTitlePage } from '#/flows/title/useTitlePage';
import { openPage, ResetStack } from '#/navigation/navigationRef';
import { openPlayer, playerRoute } from '#/navigation/openPlayer';
import { type RouteParams, useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { usePlaybackPosition } from '#/player/controls/usePlaybackPosition';
import { useSkipOffer } from '#/player/controls/useSkipOffer';
import { VodPlayerScreen } from '#/player/onDemand/VodPlayerScreen';
import { usePlayer } from '#/player/PlayerContext';
import type { Player, ShellProps } from '#/player/types';
import { makeProfileCurrent } from '#/screens/profiles/makeProfileCurrent';
import { fetchPlatformConfig } from '#/services/configuration';
import { useInFront } from '#/services/fetching/refresh';
import { installInterceptors } from '#/services/interceptors';
import { getProfileList } from '#/services/profiles';
import { keepSession, restoreSession } from '#/services/session';
import { fetchSignInWithPassword } from '#/services/signIn';
import { fetchContinueWatchingRailData } from '#/services/watching/positions';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { currentPage, PageContext, usePages } from './standIns/navigation';

/*
 * The app as it runs on the devices of the simulation: its real pages for titles, its real player and its real requests,
 * without anything that draws.
 */

/** What the viewer sees and can press now. */
const screen: {
  title?: ReturnType<typeof useTitlePage>;
  player?: Player;
  /** Nothing but "Back" can be pressed yet. */
  isCovered?: boolean;
  offer?: ReturnType<typeof useSkipOffer>;
} = {};

function HomePage() {
  useInFront(askForBegun);
  return null;
}
/**
 * Declared outside the component, so that the hook gets the same function at every render. A
 * failed request is dropped instead of becoming an unhandled rejection.
 */
const askForBegun = () => void fetchContinueWatchingRailData().catch(() => {});

function TitlePage() {
  const page = useTitlePage(useRouteParams<'DetailsPage'>() as RouteParams['DetailsPage']);
  // Has no dependency list, so `screen.title` follows the page's newest state after every render.
  // The removal is a separate effect, because a cleanup here would also run between renders.
  useEffect(() => {
    screen.title = page;
  });
  useEffect(() => () => void delete screen.title, []);
  return null;
}

/** The buttons over the picture. */
function Controls({ video, isCovered }: ShellProps) {
  usePlaybackPosition();
  const player = usePlayer();
  const offer = useSkipOffer();
  const next = offer.isShown ? offer.answers.find((one) => one.pressesItselfAfter) : undefined;
  // The countdown depends on this number and not on the offer. With 10, one timer of 10,000 ms
  // runs on through later renders, even if they bring new offer objects. When the offer is hidden,
  // this is undefined and the timer is cleared.
  const seconds = next?.pressesItselfAfter;
  useEffect(() => {
    Object.assign(screen, { player, offer, isCovered });
  });
  useEffect(() => () => void delete screen.player, []);
  useEffect(() => {
    if (!seconds) return;
    const timer = setTimeout(() => {
      // Looks the answer up when the time is over, so it presses the newest one and not that of
      // the render which set the timer.
      screen.offer?.answers.find((one) => one.pressesItselfAfter)?.press();
    }, seconds * 1000);
    return () => clearTimeout(timer);
  }, [seconds]);
  return video;
}

const PlayerPage = () => <VodPlayerScreen Shell={Controls} />;

const pages: Record<string, () => React.ReactNode> = {
  [routeNames.HOME_SCREEN]: HomePage,
  [routeNames.DETAILS_PAGE]: TitlePage,
  [playerRoute]: PlayerPage,
};

const App = () =>
  usePages().map((page) => {
    const Page = pages[page.name];
    return (
      <PageContext key={page.key} value={page}>
        {Page && <Page />}
      </PageContext>
    );
  });

/** Whether the player is open, and not just leaving the screen. */
export const isPlayerOpen = () => currentPage()?.name === playerRoute;

/** Starts the app. Rejects without a connection. */
export async function start() {
  restoreSession();
  installInterceptors();
  await fetchPlatformConfig();
}

export async function signIn(account: { email: string; password: string }) {
  // Skips the request if `start` restored a session, so `device.ts` can repeat all its steps after
  // a failure.
  if (!selectIsSignedIn(store.getState())) keepSession(await fetchSignInWithPassword(account));
}

/** Televisions have no profiles. */
export async function chooseProfile(name: string) {
  const profile = (await getProfileList()).find(({ profileName }) => profileName === name);
  // Thrown before the stack is reset, so an unknown name leaves the pages and the profile as they
  // were.
  if (!profile) throw new Error(`There is no profile "${name}"`);
  ResetStack(routeNames.HOME_SCREEN);
  makeProfileCurrent(profile);
}

export const openHome = () => ResetStack(routeNames.HOME_SCREEN);

export function show() {
  create(
    <Provider store={store}>
      <App />
    </Provider>,
  );
}

export const openTitle = (contentId: string, contentType: string) =>
  openPage(routeNames.DETAILS_PAGE, { contentId, contentType });

export function playTrailer() {
  const trailer = screen.title && trailerOf(screen.title.contentData);
  if (trailer) openPlayer(trailer);
}

/**
 * Reads only what the store holds and requests nothing, so the home page has to be opened and
 * given time first.
 */
export const begunIds = () =>
  store.getState().auth.continueWatchingData.map(({ contentEditorial }) => contentEditorial?.id);

/**
 * `screen` is changed in place, so callers have to read its properties anew each time.
 */
export { screen, signOut };

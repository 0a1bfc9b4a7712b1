/*
 * Runs the VOD player through whole viewing sessions against a demo platform in the same process.
 * `open` starts a player without a video view, so the tests act as the stream by calling
 * `videoEvents`, and as a second device by sending requests of their own. Results are read from
 * the player's observable state and from the positions stored in `platform.state`. The platform,
 * the store, the clock and the configuration are shared: the hooks sign in a new viewer before a
 * test, then close players, lift simulated trouble and restore mocks after it. Tests that alter
 * the configuration or a store setting put it back themselves.
 */
import platformFlags from '#/platform/flags';
import * as pageClose from '#/platform/pageClose';
import { reloadConfiguration } from '#/services/configuration';
import { apiConstants } from '#/services/endpoints';
import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import { initializePlaybackSession } from '#/services/playbackRights';
import { deleteRequestAuthenticated, postRequestAuthenticated } from '#/services/requests';
import { keepSession } from '#/services/session';
import { socialLogin } from '#/services/signIn';
import {
  fetchContinueWatchingRailData,
  fetchWatchHistory,
  lastPositionSent,
  primaryEntry,
  unsentPositions,
} from '#/services/watching/positions';
import { store } from '#/store';
import { setConfigInfo, setContinueWatchingData, setCurrentProfile } from '#/store/auth';
import { setUserSubscriptionDetails } from '#/store/home';
import { toggleInactivePlaybackPromptCheckbox } from '#/store/miscellaneous';
import { selectCurrentProfile } from '#/store/selectors';
import { allEpisodes } from '../../../demo/catalogue/contents';
import { sealContent } from '../../../demo/catalogue/fields';
import { createDemoPlatform } from '../../../demo/server';
import { createVodPlayer, type VodPlayerOptions } from './vodPlayer';

/**
 * The tests both read and change `platform.state`. Entries in `control.failures` and
 * `control.delays` are matched by a part of the request path, and a failure is used up after
 * `times` requests.
 */
const platform = createDemoPlatform();
/**
 * Tests pass this length to `onLoad`, so many positions below only make sense relative to 96: 80
 * is well inside, 95 is in the credits of an episode, and a finished title is saved as 96.
 */
const duration = 96;
const film = { contentId: 'harbour-lights', contentType: 'movies' };
const protectedFilm = { contentId: 'copper-vault', contentType: 'movies' };

/** An episode as the page of its series opens it. */
const episodeOf = (seriesId: string, contentId: string, isOpen = false) => ({
  contentId: `${seriesId}-${contentId}`,
  contentType: 'tv_show',
  episodeContext: { series: { contentId: seriesId, isOpen } },
});
const episode = episodeOf('dark-tides', 's1-e1');
const nextEpisodeId = 'dark-tides-s1-e2';

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Sets no limit of its own, so a condition that never becomes true shows up as a Jest timeout. The
 * condition runs again every 5 ms, so one with side effects must tolerate repetition.
 */
async function until(isTrue: () => unknown) {
  while (!isTrue()) await pause(5);
}

/** The positions that the demo platform has saved. */
const positions = () =>
  Object.fromEntries(
    [...platform.state.catalogue.viewers.values()].flatMap(({ progress }) =>
      [...progress.values()].map(({ contentId, seconds }) => [contentId, seconds]),
    ),
  );

/** Saves a position as another device would. */
const keepPosition = (contentId: string, watchDuration: number, choices: object = {}) =>
  postRequestAuthenticated(apiConstants.UPDATE_CONTINUE_WATCHING_DATA, {
    contentId,
    watchDuration,
    ...choices,
  });

/** Removes the position, as another device does when a film is finished there. */
const finish = (contentId: string) =>
  deleteRequestAuthenticated(apiConstants.REMOVE_CONTINUE_WATCHING, {
    contentId,
    contentType: 'VOD',
  });

/**
 * Takes up the viewer's playback session on a second device. While the player under test holds the
 * session this call rejects, and once the tablet holds it the player is refused with the
 * `CONCURRENCY` prompt.
 */
const watchOnTablet = () =>
  initializePlaybackSession({ deviceId: 'tablet', contentDtl: sealContent(film.contentId) });

/**
 * Keeps the genuine clock before a test can replace `Date.now`. The mock in `wait` has to call
 * this reference, because calling `Date.now` there would call the mock itself without end.
 */
const { now } = Date;

/** Puts the clock forward, as if the device had slept or the viewer had waited. */
function wait(seconds: number) {
  // `Date.now()` may already be shifted, so waits add up: after `wait(60)`, `wait(5)` computes a
  // shift of 65,000 ms from the genuine clock. The shifted clock keeps running, and a negative
  // number sets it back.
  const time = Date.now() + seconds * 1000 - now();
  jest.spyOn(Date, 'now').mockImplementation(() => now() + time);
}

/**
 * Holds opened players until `afterEach` closes them, so a test that fails halfway leaves none
 * running.
 */
const players: ReturnType<typeof createVodPlayer>[] = [];

/** Opens a player without a video view: the tests call `videoEvents` themselves. */
function open(title: Omit<VodPlayerOptions, 'onLeave'>) {
  const onLeave = jest.fn();
  const player = createVodPlayer({ onLeave, ...title });
  // Registered before the start, so that the player is closed after the test even if starting it
  // throws.
  players.push(player);
  player.start();
  const { control$ } = player.operations;
  // A function and not a value, because the player replaces its metadata when a title or stream
  // changes. A copy taken here would go stale.
  const metaData = () => player.playing.get('metaData');
  return {
    ...player,
    ...player.operations,
    onLeave,
    metaData,
    /** Resolves with the open prompt once the stream is known or playback has failed. */
    outcome: async () => {
      // Waiting for the URL alone would hang when playback fails, and waiting for the error alone
      // would hang when it succeeds. A result of `NONE` therefore means that the stream is known
      // and no prompt is open.
      await until(() => metaData().playbackUrl || control$.get('error'));
      return control$.get('selectedModal');
    },
    /** Plays from the beginning to a position. */
    async playTo(currentTime: number) {
      // Each call announces the stream as loaded again and then jumps to the position with a
      // single progress event. No time passes on the clock, so rules that depend on how long the
      // viewer has watched need `playFor` instead.
      await until(() => metaData().playbackUrl);
      player.videoEvents.onLoad({ duration });
      player.videoEvents.onProgress({ currentTime });
    },
    /** Plays for some seconds, and ends at a position. */
    playFor(seconds: number, currentTime: number) {
      // Advances the clock in steps of five seconds with one progress event each, all at the same
      // position. `playFor(15, 45)` sends three events at 45, and a number that is no multiple of
      // five is rounded up.
      for (let left = seconds; left > 0; left -= 5) {
        wait(5);
        player.videoEvents.onProgress({ currentTime });
      }
    },
  };
}

beforeAll(async () => {
  // The address must be known before the configuration is requested from it in the last step.
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  await reloadConfiguration();
});

/** Waits for the last reports of closed players, which would otherwise arrive during the next test. */
async function reported() {
  // Lets work that a closing player has just scheduled run first. Otherwise the list of unsent
  // positions could still be empty because the last report has not been queued yet.
  await pause(0);
  await until(() => unsentPositions().length === 0);
}

/** Each test signs in another viewer, for whom the device has no positions yet. */
let viewers = 0;

// The demo platform forgets all viewers and running sessions, while the app keeps its own memory
// of positions between tests. The counter makes a new token, such as `viewer 7`, for each test, so
// that memory belongs to somebody else.
beforeEach(async () => {
  platform.state.catalogue.playing.clear();
  platform.state.catalogue.viewers.clear();
  viewers += 1;
  const socialLoginAccessToken = `viewer ${viewers}`;
  keepSession(await socialLogin({ socialLoginAccessToken, socialLoginType: 'GOOGLE' }));
});

afterEach(async () => {
  // `splice(0)` empties the list while handing out its players, so none of them is closed again
  // after a later test. Many tests have closed their player already, so `close` has to tolerate a
  // second call.
  for (const player of players.splice(0)) player.close();
  // Simulated trouble ends before the wait below, as the last reports could otherwise keep failing
  // or arrive late. Mocks are restored last, so the reports still see the clock of their test.
  Object.assign(platform.state.control, { failures: [], delays: [] });
  await reported();
  jest.restoreAllMocks();
});
afterAll(() => platform.close());

// The last column is the prompt that is open once the outcome is known. A series exists in the
// catalogue but has no stream of its own, so it ends like a missing title.
test.each([
  ['a film', film, 'NONE'],
  ['a protected film', protectedFilm, 'NONE'],
  ['an episode', episode, 'NONE'],
  ['a trailer', { contentId: 'harbour-lights-trailer', contentType: 'trailer' }, 'NONE'],
  ['a title that is gone', { ...film, contentId: 'gone' }, 'PLAYBACK_ERROR'],
  ['a whole series', { contentId: 'dark-tides', contentType: 'series' }, 'PLAYBACK_ERROR'],
])('plays %s, or shows an error if that is impossible', async (_, title, prompt) => {
  await expect(open(title).outcome()).resolves.toBe(prompt);
});

test.each([
  ['the trailer of a protected film plays', true, 'NONE'],
  ['a protected film does not play', false, 'PLAYBACK_ERROR'],
])('without a licence token %s', async (_, playTrailer, prompt) => {
  // Only the token request is refused. The trailer of the same protected title has to play
  // regardless, which shows that it does not depend on that token.
  platform.state.control.failures.push({ path: 'auth-token', times: 1, with: 400 });
  await expect(open({ ...protectedFilm, playTrailer }).outcome()).resolves.toBe(prompt);
});

test('without a connection the player shows the network error', async () => {
  // Nine unanswered requests leave room for automatic retries, so the prompt reflects a lasting
  // loss of connection and not a single lost request.
  platform.state.control.failures.push({ path: 'content-detail', times: 9, with: 'nothing' });
  await expect(open(film).outcome()).resolves.toBe('NETWORK_ERROR');
});

test('a refused playback session stops the player, even if the licence token arrives later', async () => {
  await watchOnTablet();
  // Makes the refusal of the session arrive before the token.
  platform.state.control.delays.push({ path: 'auth-token', milliseconds: 100 });
  const player = open(protectedFilm);
  await expect(player.outcome()).resolves.toBe('CONCURRENCY');
  // Longer than the delay of 100 ms, so the token has arrived by now. It must not bring back the
  // stream of a player that has already been stopped.
  await pause(200);
  expect(player.metaData().playbackUrl).toBeUndefined();
});

// A failing session service is treated differently from a refusal: only the answer that another
// device is playing stops the film, while 401, 500 or silence lets it go on.
test.each([401, 500, 'nothing'] as const)(
  'playback continues if the session service fails (%s)',
  async (manner) => {
    platform.state.control.failures.push({ path: 'playback-session', times: 9, with: manner });
    const player = open(film);
    await player.playTo(5);
    // Gives the failures time to reach the player. Without this wait the checks could pass before
    // it has noticed any of them.
    await pause(100);
    expect(player.control$.get('selectedModal')).toBe('NONE');
    expect(player.metaData().playbackUrl).toBeDefined();
  },
);

test('a seek to the end stops before it, so that the player stays open', async () => {
  const player = open(film);
  await player.playTo(80);
  player.seekTo(110);
  // The target of 110 lies beyond the film and is limited to 96 - 5 = 91.
  expect(player.control$.get('currentTime')).toBe(duration - 5);
  await player.playTo(duration - 2);
  player.seekTo(duration);
  // From 94, the limit of 91 would move the viewer backwards. A seek forward then leaves the
  // position as it is.
  expect(player.control$.get('currentTime')).toBe(duration - 2);
});

test('after three hours without a touch the still-watching prompt opens, unless it is switched off', async () => {
  const player = open(film);
  await player.playTo(1);
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now');
  // Minutes count from `start` and not from the previous call. Since the mocked clock stands still
  // between calls, each check happens at an exact minute.
  const promptAfter = async (minutes: number) => {
    clock.mockReturnValue(start + minutes * 60_000);
    await player.playTo(2);
    return player.control$.get('selectedModal');
  };
  await expect(promptAfter(179)).resolves.toBe('NONE');
  // A touch at minute 179 starts the three hours again, so the prompt is due at 359. It is still
  // absent at 358 and open at 360.
  player.viewerActed();
  await expect(promptAfter(358)).resolves.toBe('NONE');
  await expect(promptAfter(360)).resolves.toBe('INACTIVE_PLAYBACK');
  expect(player.control$.get('isPaused')).toBe(true);

  player.closePanel();
  await expect(promptAfter(361)).resolves.toBe('NONE');
  // An open list must not delay the prompt: on televisions, playback continues behind the list.
  player.openPanel('PLAYBACK_SPEED');
  // Three hours after the prompt was closed at minute 360 would be 540, and three hours after the
  // list was opened at 361 would be 541. By either count the prompt is due now.
  await expect(promptAfter(541)).resolves.toBe('INACTIVE_PLAYBACK');
  player.closePanel();
  store.dispatch(toggleInactivePlaybackPromptCheckbox());
  // Nearly six hours after the last prompt was closed, nothing opens, because the checkbox has
  // switched the prompt off.
  await expect(promptAfter(900)).resolves.toBe('NONE');
  // The store outlives the test, so the setting is toggled back for the tests that follow.
  store.dispatch(toggleInactivePlaybackPromptCheckbox());
  clock.mockRestore();
});

// Positions close to either end count as not begun or as finished: 5 and 94 of 96 seconds start
// over, while 6 and 92 are resumed exactly.
test.each([
  [5, 0],
  [6, 6],
  [92, 92],
  [94, 0],
])('a film left at %i seconds resumes at %i', async (left, startPosition) => {
  await keepPosition(film.contentId, left, { savedAudioLanguage: 'swa', savedVideoQuality: 240 });
  const player = open(film);
  await player.outcome();
  expect(player.metaData().startPosition).toBe(startPosition);
  // For a film that starts over, `startPosition && 240` is 0, so the saved quality is expected
  // only together with a resumed position.
  expect(player.control$.get('selectedVideoTrack').height).toBe(startPosition && 240);
});

describe('the position in a film is kept', () => {
  const history = 'continue-watch/content/recent';
  const reports = 'subscriber-continue-watch';
  // `times` is the number of matching requests that fail. By default the service answers with 503,
  // while `'nothing'` leaves the request without a response.
  const fail = (path: string, times: number, manner: 503 | 'nothing' | 'cut' = 503) =>
    platform.state.control.failures.push({ path, times, with: manner });

  /** Waits until the simulated failures have reached the app. */
  async function failed() {
    // An entry leaves the list when its last failure has been handed out, which happens on the
    // server's side. The short pause lets the app receive that failure as well.
    await until(() => platform.state.control.failures.length === 0);
    await pause(50);
  }

  test('when the watch history can not be fetched at the start', async () => {
    await keepPosition(film.contentId, 80);
    // The device knows nothing of the saved 80, because this viewer has just signed in and the
    // history request fails. Closing at 30 must then not replace a position that the player could
    // not see.
    fail(history, 1);
    const player = open(film);
    await player.playTo(30);
    player.close();
    await reported();
    expect(positions()[film.contentId]).toBe(80);

    // After three minutes the viewer seems to be content with this position.
    fail(history, 1);
    const again = open(film);
    await again.playTo(30);
    // 185 seconds are 37 progress events, just beyond the three minutes after which the new
    // position wins over the unknown one.
    again.playFor(185, 45);
    again.close();
    await until(() => positions()[film.contentId] === 45);
  });

  test('when its last report has failed', async () => {
    await keepPosition(film.contentId, 60);
    const player = open(film);
    await player.playTo(40);
    // Closing leads to two failed requests, so position 40 remains on the device while the service
    // still holds 60.
    fail(reports, 2);
    player.close();
    await failed();
    expect(positions()[film.contentId]).toBe(60);

    // The service still fails when the viewer comes back.
    fail(reports, 1);
    const again = open(film);
    await again.outcome();
    await failed();
    // The position that has not been sent is newer than the 60 in the service's history, so it
    // decides where the film resumes.
    expect(again.metaData().startPosition).toBe(40);
    // Asking for the history first delivers what is still unsent, so 40 is saved without any
    // further playback.
    await fetchWatchHistory({ contentId: film.contentId });
    expect(positions()[film.contentId]).toBe(40);
  });

  test('when no report of a new film gets a response until the player has closed', async () => {
    const player = open(film);
    await player.playTo(40);
    fail(reports, 2, 'nothing');
    player.close();
    await failed();
    // Nothing may have been saved yet. This proves that the position checked below was delivered
    // by the history request and not by the player.
    expect(positions()).toEqual({});
    await fetchWatchHistory({ contentId: film.contentId });
    expect(positions()[film.contentId]).toBe(40);
  });

  describe('when the viewer continues on another device', () => {
    // Pausing and going to the background makes the player report 30 while it stays open. The wait
    // ensures that this report is saved before the other device writes a newer one.
    const leaveAt30 = async () => {
      const player = open(film);
      await player.playTo(30);
      player.control$.set('isPaused', true);
      player.appStateChanged('background');
      await until(() => positions()[film.contentId] === 30);
      return player;
    };

    // The last column is the position that must survive. Closing, seeking, or playing for 15
    // seconds is not enough to replace the 70 of the other device, but 30 seconds of playback are.
    test.each([
      ['is closed', async () => {}, 70],
      ['seeks', async ({ seekTo }: ReturnType<typeof open>) => seekTo(80), 70],
      [
        'plays on for a moment',
        async ({ control$, playFor }: ReturnType<typeof open>) => {
          control$.set('isPaused', false);
          playFor(15, 45);
        },
        70,
      ],
      [
        'plays on',
        async ({ control$, playFor }: ReturnType<typeof open>) => {
          control$.set('isPaused', false);
          playFor(30, 60);
        },
        60,
      ],
      [
        'plays on after its clock was set back',
        async ({ control$, playFor }: ReturnType<typeof open>) => {
          // Together with the minute added before, the clock is now 3,540 seconds behind. The 30
          // seconds of playback must still count, although this device's time lies before that of
          // the other device's report.
          wait(-3600);
          control$.set('isPaused', false);
          playFor(30, 60);
        },
        60,
      ],
      [
        'is restarted after an error',
        async ({ tryAgain, videoEvents, metaData, playTo }: ReturnType<typeof open>) => {
          // The retry resumes at 30, where this device stopped. Loading the stream again and
          // jumping to 45 is no sustained playback, so the 70 stays.
          videoEvents.onError({ errorCode: '', errorString: '' });
          tryAgain();
          await until(() => metaData().startPosition === 30);
          await playTo(45);
        },
        70,
      ],
    ])('and the paused player %s', async (_, act, kept) => {
      const player = await leaveAt30();
      await keepPosition(film.contentId, 70);
      wait(60);
      await act(player);
      player.close();
      await reported();
      expect(positions()[film.contentId]).toBe(kept);
    });

    test.each([
      ['at once', async () => {}],
      [
        'after playing on',
        async ({ control$, playTo }: ReturnType<typeof open>) => {
          control$.set('isPaused', false);
          await playTo(94);
        },
      ],
      [
        'after the connection was back',
        async ({ control$, playFor }: ReturnType<typeof open>) => {
          // Cuts off one request for the next episode, so that the player has to get through a
          // lost connection before the viewer moves on.
          fail('NEXT', 1, 'cut');
          control$.set('isPaused', false);
          playFor(5, 94);
          await failed();
        },
      ],
    ])('the next episode starts where they left it, if it is chosen %s', async (_, act) => {
      const player = open(episode);
      await player.playTo(50);
      // Gives the player time to learn which episode comes next before the credits are reached at
      // 93.
      await pause(100);
      await player.playTo(93);
      player.control$.set('isPaused', true);
      player.appStateChanged('background');
      // Going to the background during the credits also saves an entry for the next episode. That
      // entry is older than the 72 written below and must not win over it.
      await until(() => positions()[nextEpisodeId]);
      await keepPosition(nextEpisodeId, 72);
      wait(60);
      await act(player);
      await player.playNextEpisode();
      expect(player.metaData()).toMatchObject({ contentId: nextEpisodeId, startPosition: 72 });
      player.close();
      await reported();
      // The first episode counts as finished and is saved with its full length of 96. The next one
      // keeps 72, although the player has opened it without playing.
      expect(positions()).toEqual({ [episode.contentId]: duration, [nextEpisodeId]: 72 });
    });

    test('the next episode also plays if the service then answers with an error', async () => {
      const player = open(episode);
      await player.playTo(93);
      player.control$.set('isPaused', true);
      // The next episode may not be known yet when the credits begin. Going to the background is
      // therefore repeated until a report includes it.
      await until(() => {
        player.appStateChanged('background');
        return positions()[nextEpisodeId];
      });
      // The error comes after the player has learned the next episode, so what it already knows is
      // enough to go on.
      platform.state.control.failures.push({ path: 'NEXT', times: 1, with: 500 });
      await player.playNextEpisode();
      expect(player.metaData().contentId).toBe(nextEpisodeId);
    });

    test.each([
      ['and gets further', () => keepPosition(film.contentId, 70), 70],
      ['and finishes the film', () => finish(film.contentId), undefined],
    ])('%s before this device can send its last report', async (_, goOnElsewhere, kept) => {
      // Taken before the spy replaces it, because the mock has to pass requests on to the genuine
      // function.
      const { fetch } = globalThis;
      // Slows down responses, so that the first report is still pending when the second one fails.
      const answer = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
        const response = await fetch(...request);
        await pause(20);
        return response;
      });
      const player = await leaveAt30();
      await player.playTo(50);
      fail(reports, 2);
      player.close();
      await failed();
      // The other device's requests and the late report below run at normal speed again.
      answer.mockRestore();
      await goOnElsewhere();
      // This request delivers the pending position 50, which is older than what happened
      // elsewhere. It must neither lower 70 nor bring back the entry of a finished film.
      await fetchWatchHistory({ contentId: film.contentId });
      expect(positions()[film.contentId]).toBe(kept);
    });

    test('and this device can not fetch the watch history', async () => {
      (await leaveAt30()).close();
      await keepPosition(film.contentId, 70);
      // With the history out of reach, the device falls back on its own 30. It can't know of the
      // 70, so a short stretch of playback up to 45 must not overwrite it.
      fail(history, 1);
      const player = open(film);
      await player.playTo(45);
      expect(player.metaData().startPosition).toBe(30);
      player.close();
      await reported();
      expect(positions()[film.contentId]).toBe(70);
    });
  });

  test('when the service answers with an error as long as there is none', async () => {
    // Every history request in this test fails, as with a service that has no history to give for
    // a new viewer. The first position has to be saved nevertheless, or such a viewer would never
    // get a history.
    fail(history, 99);
    const player = open(film);
    await player.playTo(40);
    player.close();
    await until(() => positions()[film.contentId] === 40);
  });

  test('when the service can not save that of an earlier episode', async () => {
    const { fetch } = globalThis;
    const service = jest.spyOn(globalThis, 'fetch');
    service.mockImplementation(async (address, request) => {
      // Refuses only reports that mention the first episode. The template strings also cope with a
      // missing request or body, which simply doesn't match.
      const isRefused = `${address}`.includes(reports) && `${request?.body}`.includes('s1-e1');
      return isRefused ? new Response('', { status: 503 }) : fetch(address, request);
    });
    const player = open(episode);
    await player.playTo(50);
    await player.playNextEpisode();
    await player.playTo(20);
    player.close();
    // Both requests for the history first send the positions that the service hasn't saved yet.
    const askForHistory = () => fetchWatchHistory({ contentId: 'dark-tides', isSeries: true });
    // The first request runs while the service still refuses the old episode, and the second one
    // after it has recovered.
    await askForHistory();
    service.mockRestore();
    await askForHistory();
    // The refused position must not hold up that of the next episode. It is not delivered
    // afterwards either: the exact comparison allows no entry for the first episode.
    expect(positions()).toEqual({ [nextEpisodeId]: 20 });
  });

  test('for its profile, if another one is chosen before it could be sent', async () => {
    // Each report takes at least 100 ms. After the pause of 50 ms below, 40 is still on its way
    // and 60 is waiting, which is when the profile changes.
    platform.state.control.delays.push({ path: reports, milliseconds: 100 });
    const player = open(film);
    for (const position of [40, 60]) {
      await player.playTo(position);
      player.appStateChanged('background');
    }
    // The second report waits for the response to the first one.
    await pause(50);
    const chosen = selectCurrentProfile(store.getState());
    store.dispatch(setCurrentProfile({ profileId: 'another' }));
    // Long enough for both delayed reports, while the other profile is selected. The report of 60
    // has to carry the profile under which the film was watched.
    await pause(300);
    store.dispatch(setCurrentProfile(chosen));
    player.close();
    await reported();
    expect(positions()).toEqual({ [film.contentId]: 60 });
  });

  test('and pages wait for it, even if a former player is still sending its own', async () => {
    const former = open(episode);
    await former.playTo(50);
    const player = open(film);
    await player.playTo(40);
    former.close();
    player.close();
    // Both players have just closed, and pages wait for nothing but this promise. It must
    // therefore cover the report of the former player as well as that of the latest.
    await lastPositionSent();
    expect(positions()).toEqual({ [episode.contentId]: 50, [film.contentId]: 40 });
  });

  test('when the answers are slow and the film was opened by “Resume” on the home page', async () => {
    await keepPosition(film.contentId, 70);
    // The list for the home page tells the device the saved position in advance, so the film can
    // start at 70 without the history, which takes three seconds.
    await fetchContinueWatchingRailData();
    platform.state.control.delays.push({ path: history, milliseconds: 3000 });
    const player = open(film);
    await player.outcome();
    expect(player.metaData().startPosition).toBe(70);
    // Clears the list in the store, which would otherwise stay for the following tests.
    store.dispatch(setContinueWatchingData([]));
  });

  test('and a slow watch history delays the start by less than four seconds', async () => {
    // The delay is twice the limit checked below, so the test can only pass if the player stops
    // waiting for the history.
    platform.state.control.delays.push({ path: history, milliseconds: 8000 });
    const player = open(film);
    const start = Date.now();
    await player.outcome();
    expect(Date.now() - start).toBeLessThan(4000);
  });
});

test('a position is removed when the film is finished', async () => {
  const player = open(film);
  await player.playTo(40);
  player.close();
  // The entry must exist first. Otherwise the check at the end of the test would succeed at once
  // without any removal.
  await until(() => positions()[film.contentId] === 40);

  const again = open(film);
  await again.playTo(duration - 1);
  again.close();
  await until(() => !(film.contentId in positions()));
});

describe('at the end of a series', () => {
  const lastButOne = episodeOf('dark-tides', 's2-e7');
  const last = episodeOf('dark-tides', 's2-e8');

  test.each([
    ['ended', ({ videoEvents }: ReturnType<typeof open>) => videoEvents.onEnd()],
    [
      'was left during its credits',
      ({ playNextEpisode }: ReturnType<typeof open>) => playNextEpisode(),
    ],
  ])('no episode has a position left, also if the last but one %s', async (_, goOn) => {
    // A position left in an early episode, which has to disappear when the viewer finishes the
    // series.
    await keepPosition(episode.contentId, 40);
    const player = open(lastButOne);
    // The last progress event may come long before the end.
    await player.playTo(84);
    goOn(player);
    await until(() => player.metaData().contentId === last.contentId);
    await reported();
    // The episode is saved with its full length although the last progress was at 84: both its end
    // and the move to the next episode count as finishing it. The entry of the first episode still
    // exists, so this comparison is a partial one.
    expect(positions()).toMatchObject({ [lastButOne.contentId]: duration });
    await player.playTo(84);
    // The player has to know that nothing follows before the stream ends, as this decides between
    // closing and playing on.
    await until(() => player.metaData().isLastEpisode);
    player.videoEvents.onEnd();
    await until(() => player.onLeave.mock.calls.length);
    await reported();
    expect(positions()).toEqual({});
  });

  test('the other episodes keep their positions if it will continue tomorrow', async () => {
    // The series is marked as open, so its latest episode is the last one only for now. Finishing
    // it keeps all positions, and the episode itself is saved as finished instead of being
    // removed.
    const daily = episodeOf('daily-kitchen', 'e1', true);
    const today = {
      ...daily,
      contentId: allEpisodes.findLast(({ title }) => title.id === 'daily-kitchen')?.id ?? '',
    };
    await keepPosition(daily.contentId, 40);
    const player = open(today);
    await player.playTo(duration);
    await until(() => player.metaData().isLastEpisode);
    player.videoEvents.onEnd();
    await until(() => player.onLeave.mock.calls.length);
    await reported();
    expect(positions()).toEqual({ [daily.contentId]: 40, [today.contentId]: duration });
  });

  test('another profile that is chosen while they are removed keeps its own positions', async () => {
    const removals = apiConstants.REMOVE_CONTINUE_WATCHING;
    const { profiles = [] } = platform.state.accounts.accounts.at(-1) ?? {};
    // The last account belongs to the viewer who has just signed in. The copy gets a second
    // profile with the number 77, which the app selects below as a string.
    profiles.push({ ...profiles[0], id: 77 } as (typeof profiles)[0]);
    const chosen = selectCurrentProfile(store.getState());
    await keepPosition(episode.contentId, 40);
    await keepPosition(nextEpisodeId, 30);
    const player = open(last);
    await player.playTo(duration);
    await until(() => player.metaData().isLastEpisode);
    // Keeps the removals under way long enough for the profile to change in between.
    platform.state.control.delays.push({ path: removals, milliseconds: 100 });
    const sent = jest.spyOn(globalThis, 'fetch');
    player.videoEvents.onEnd();
    // The profile may only change after the first removal has left the device. Switching earlier
    // would not test removals that are already running.
    await until(() => sent.mock.calls.some(([address]) => `${address}`.endsWith(removals)));
    sent.mockRestore();
    store.dispatch(setCurrentProfile({ profileId: '77' }));
    await keepPosition(nextEpisodeId, 50);
    await pause(300);
    // The removals were begun for the first profile, so the 50 that the second one has saved for
    // the same episode must survive them.
    expect(positions()).toMatchObject({ [nextEpisodeId]: 50 });
    store.dispatch(setCurrentProfile(chosen));
    await fetchWatchHistory({ contentId: 'dark-tides', isSeries: true });
  });

  test('the player closes if the service answers with an error, and keeps the positions', async () => {
    // Without an answer the player can't tell whether the series is over. It closes all the same,
    // but saves the episode as finished instead of removing the positions of the series.
    platform.state.control.failures.push({ path: 'NEXT', times: 9, with: 500 });
    const player = open(last);
    await player.playTo(duration);
    player.videoEvents.onEnd();
    await until(() => player.onLeave.mock.calls.length);
    await reported();
    expect(positions()).toEqual({ [last.contentId]: duration });
  });
});

test.each([
  [29, undefined],
  [30, 30],
])(
  'with reports every 30 seconds, a film left at second %i has the saved position %s',
  async (seconds, kept) => {
    const [config] = store.getState().auth.configInfo;
    // For phones, both are in milliseconds, and `start_threshold` is ignored.
    const movie = { start_threshold: 60_000, polling_time_interval: 30_000 };
    // Replaces the first entry by a copy with other intervals. With 30,000 ms, second 29 is too
    // early for a saved position and second 30 is enough, while a threshold of 60,000 would have
    // prevented both.
    store.dispatch(setConfigInfo([{ ...config, continueWatching: { movie } }]));
    const player = open(film);
    await player.playTo(seconds);
    player.close();
    await reported();
    expect(positions()[film.contentId]).toBe(kept);
    // Loads the regular intervals again, because the configuration in the store is shared with the
    // other tests.
    await reloadConfiguration();
  },
);

test('the position of a cast receiver is reported while it plays', async () => {
  const [config] = store.getState().auth.configInfo;
  const movie = { polling_time_interval: 50 };
  store.dispatch(setConfigInfo([{ ...config, continueWatching: { movie } }]));
  const player = open(film);
  await player.playTo(5);
  player.control$.set('googleCastConnected', true);
  await pause(100);
  // Sets the position directly and sends no progress event, since the video plays on the receiver.
  // The following 200 ms cover several intervals of 50 ms, so only the regular reports can have
  // saved it.
  player.control$.set('currentTime', 40);
  await pause(200);
  expect(positions()[film.contentId]).toBe(40);
  await reloadConfiguration();
});

test('the configured interval between reports is in seconds for televisions', async () => {
  const flags = [
    jest.replaceProperty(platformFlags, 'isTV', true),
    jest.replaceProperty(platformFlags, 'platform', 'ANDROID_TV'),
  ];
  // The configuration is loaded after the platform has been replaced, so that the player works
  // with the intervals for televisions.
  await reloadConfiguration();
  const player = open(film);
  await player.playTo(12);
  await pause(100);
  // The pause leaves room for a report that would come too early if seconds were mistaken for
  // milliseconds. The position is sent only when the player closes.
  expect(positions()).toEqual({});
  player.close();
  await until(() => positions()[film.contentId] === 12);
  // The platform has to be reset before the configuration is loaded again, or the next tests would
  // get the one for televisions.
  for (const flag of flags) flag.restore();
  await reloadConfiguration();
});

test('a paused player releases its playback session, and requests it again afterwards', async () => {
  const player = open(film);
  await player.playTo(20);
  await until(() => platform.state.catalogue.playing.size === 1);
  // Shows that the player really holds the session. Without this check, the tablet's success
  // further down would prove nothing about the release.
  await expect(watchOnTablet()).rejects.toThrow();
  player.control$.set('isPaused', true);
  player.appStateChanged('background');
  await until(() => platform.state.catalogue.playing.size === 0);
  await watchOnTablet();
  player.control$.set('isPaused', false);
  // Progress after the pause makes the player ask for its session again. The tablet has it by now,
  // so the stream is taken away.
  player.videoEvents.onProgress({ currentTime: 21 });
  await until(() => player.control$.get('selectedModal') === 'CONCURRENCY');
  expect(player.metaData().playbackUrl).toBeUndefined();
});

test.each([
  ['at its saved position', 30, 30],
  ['at the beginning', 0, 5],
])(
  'a viewer who leaves when the next episode has started %s resumes there',
  async (_, own, kept) => {
    // For 0 no position is saved, so the episode is new to the viewer. Leaving it at once saves 5,
    // which marks it as begun.
    if (own) await keepPosition(nextEpisodeId, own);
    const player = open(episode);
    await player.playTo(50);
    player.control$.set('muted', true);
    await player.playNextEpisode();
    expect(player.metaData()).toMatchObject({ contentId: nextEpisodeId, startPosition: own });
    player.videoEvents.onLoad({ duration });
    // Loading the next episode must not reset what the viewer has chosen for the player, such as
    // silence.
    expect(player.control$.get('muted')).toBe(true);
    player.close();
    await reported();
    expect(positions()).toEqual({ [episode.contentId]: 50, [nextEpisodeId]: kept });
    const history = await fetchWatchHistory({ contentId: 'dark-tides', isSeries: true });
    // The next episode has to be the one that the series page offers, even though the episode
    // before it has the higher position in the first case, 50 against 30.
    expect(primaryEntry(history)?.contentId).toBe(nextEpisodeId);
  },
);

test('a begun episode plays in the languages of the last one if the service has saved none for it', async () => {
  await keepPosition(nextEpisodeId, 30);
  const player = open(episode);
  await player.playTo(50);
  // The viewer's choice during the first episode. The saved entry of the next one names no
  // language, so this choice has to fill the gap.
  player.control$.set('selectedAudioTrack', { type: 'language', value: 'swa' });
  await player.playNextEpisode();
  await until(() => player.metaData().playbackUrl);
  expect(player.metaData().startPosition).toBe(30);
  expect(player.control$.get('selectedAudioTrack').value).toBe('swa');
});

test.each([
  ['a trailer', { ...film, playTrailer: true }],
  ['an episode', episode],
])('%s without the wanted languages doesn’t change them for what plays next', async (_, title) => {
  const audio = ['eng', 'swa'].map((language, index) => ({ index, language }));
  const profile = { audioLanguage: 'swa', subtitleLanguage: 'eng', videoQuality: '480P' };
  store.dispatch(setCurrentProfile({ ...selectCurrentProfile(store.getState()), ...profile }));
  const player = open(title);
  await player.outcome();
  // Offers only the first track, `eng`, although the profile asks for `swa`. The player has to
  // make do with it for this title without taking it for a new preference.
  player.videoEvents.onLoad({ duration, audioTracks: audio.slice(0, 1) });
  expect(player.control$.get('selectedAudioTrack').value).toBe('eng');
  await player.playNextEpisode();
  await player.outcome();
  const videoTracks = [{ height: 240 }, { height: 480 }];
  player.videoEvents.onLoad({ duration, audioTracks: audio, textTracks: audio, videoTracks });
  // With both languages on offer, the profile's wishes apply again: audio in `swa`, subtitles in
  // `eng`, and 480 out of the heights 240 and 480.
  expect(player.control$.get('selectedAudioTrack').value).toBe('swa');
  expect(player.control$.get('selectedTextTrack').value).toBe('eng');
  expect(player.control$.get('selectedVideoTrack').height).toBe(480);
});

describe('during the credits', () => {
  async function openCredits(meanwhile: () => unknown = () => {}) {
    const player = open(episode);
    await player.playTo(50);
    // The strict comparison matters: the value is undefined until the player has learned whether
    // another episode follows.
    await until(() => player.metaData().isLastEpisode === false);
    await pause(100);
    // Runs after the next episode is known and before the credits begin, so whatever is saved here
    // is newer than what the player has fetched.
    await meanwhile();
    await player.playTo(95);
    return player;
  }

  test('the next episode keeps its saved position if the viewer leaves', async () => {
    await keepPosition(nextEpisodeId, 30);
    const player = await openCredits();
    player.close();
    await reported();
    expect(positions()).toEqual({ [episode.contentId]: duration, [nextEpisodeId]: 30 });
  });

  test('the next episode keeps the position at which another device has left it meanwhile', async () => {
    const player = await openCredits(() => keepPosition(nextEpisodeId, 72));
    player.close();
    await reported();
    expect(positions()).toEqual({ [episode.contentId]: duration, [nextEpisodeId]: 72 });
  });

  test('a browser tab that closes first reports the finished episode', async () => {
    // The spy has to be in place before the player opens, because it catches the callback that the
    // player registers.
    const onPageClose = jest.spyOn(pageClose, 'onPageClose');
    await openCredits();
    const [[closePage] = []] = onPageClose.mock.calls;
    // Begins to record only now, so the first recorded call is the first request that closing the
    // page causes.
    const sent = jest.spyOn(globalThis, 'fetch');
    closePage?.();
    await until(() => sent.mock.calls.length);
    const body = expect.stringContaining(episode.contentId);
    // A closing tab may not live to send a second request, so the finished episode goes first.
    // `keepalive` lets the request outlast the page.
    expect(sent.mock.calls[0]?.[1]).toMatchObject({ body, keepalive: true });
    sent.mockRestore();
  });
});

test('the next episode keeps its saved position if the viewer leaves while it loads', async () => {
  await keepPosition(nextEpisodeId, 30);
  const player = open(episode);
  await player.playTo(50);
  // Closes the player in the very moment when its metadata changes to the next episode, before the
  // stream of that episode can load. The late 60 belongs to the old stream and must not be saved
  // for the new episode.
  const hasClosed = new Promise<void>((resolve) => {
    player.playing.onChange('metaData', ({ contentId }) => {
      if (contentId !== nextEpisodeId) return;
      // The stream of the last episode may still report its position.
      player.videoEvents.onProgress({ currentTime: 60 });
      resolve(player.close());
    });
  });
  // Not awaited, because the player is closed while this call is still running.
  player.playNextEpisode();
  await hasClosed;
  await reported();
  expect(positions()[nextEpisodeId]).toBe(30);
});

test('controls and the next episode wait until an open form is closed', async () => {
  const player = open(episode);
  await player.playTo(50);
  player.openPanel('TROUBLESHOOT');
  player.videoEvents.onProgress({ currentTime: 95 });
  // The credits are recognised behind the form, but the controls stay hidden. The end of the
  // stream is likewise remembered and acted on when the form closes.
  expect(player.control$.get('skipInfoMode')).toBe('CREDIT');
  expect(player.stage.overlay.visibility.get('isShown')).toBe(false);
  player.videoEvents.onEnd();
  await pause(50);
  expect(player.metaData().contentId).toBe(episode.contentId);
  player.closePanel();
  await until(() => player.metaData().contentId === nextEpisodeId);
});

test('a second press on "Next Episode" does not count while the episode loads', async () => {
  const player = open(episode);
  await player.playTo(30);
  await player.playNextEpisode();
  // The stream of the next episode has not reported `onLoad` yet, so this press is ignored. If it
  // counted, the viewer would skip an episode.
  await player.playNextEpisode();
  expect(player.metaData().contentId).toBe(nextEpisodeId);
});

test('a failed request for the next episode is retried', async () => {
  const player = open(episode);
  platform.state.control.failures.push({ path: 'NEXT', times: 2, with: 'nothing' });
  await player.playTo(duration);
  // The first of two failures has been used up by the early request for the next episode. The
  // second one then meets the attempt at the end of the stream, which opens the prompt.
  await until(() => platform.state.control.failures[0]?.times === 1);
  player.videoEvents.onEnd();
  await until(() => player.control$.get('selectedModal') === 'NETWORK_ERROR');
  player.tryAgain();
  await until(() => player.metaData().playbackUrl);
  expect(player.metaData().contentId).toBe(nextEpisodeId);
  expect(player.onLeave).not.toHaveBeenCalled();
});

test('a retry plays the episode that could not be fetched', async () => {
  const player = open(episode);
  await player.playTo(30);
  platform.state.control.failures.push({ path: 'content-detail', times: 9, with: 'nothing' });
  await player.playEpisode({ contentId: nextEpisodeId });
  platform.state.control.failures = [];
  // Starting again has to keep the episode that was asked for, not fall back on the one that
  // played before the failure.
  player.start();
  await until(() => player.metaData().playbackUrl);
  expect(player.metaData().contentId).toBe(nextEpisodeId);
});

/** Opens an episode while the viewer has a pack for it. The pack ends before the next episode begins. */
async function openWithPack() {
  const { profileId = '' } = selectCurrentProfile(store.getState()) ?? {};
  const pack = { state: 'ACTIVE', entitlements: ['MIVO_PLUS'], applicableProfiles: [profileId] };
  store.dispatch(setUserSubscriptionDetails({ subscriptions: [pack] }));
  const player = open(episodeOf('house-of-indigo', 's1-e1'));
  await player.outcome();
  // The first episode has its stream by now, so losing the pack affects only what is requested
  // later. It also clears the store for other tests.
  store.dispatch(setUserSubscriptionDetails(null));
  return player;
}

test('an episode that the viewer may not watch closes the player and says why', async () => {
  const player = await openWithPack();
  await player.playTo(duration);
  player.videoEvents.onEnd();
  await until(() => player.onLeave.mock.calls.length);
  // The page receives the season and the episode that could not be played, so it can offer exactly
  // these to the viewer.
  expect(player.onLeave).toHaveBeenCalledWith({
    access: 'subscribe',
    seasonId: 'house-of-indigo-s1',
    episodeId: 'house-of-indigo-s1-e2',
  });
});

const unreachable = { failures: [{ path: 'NEXT', times: 9, with: 'nothing' }] };

test.each([
  ['has to be paid for', openWithPack, {}, 50],
  ['can not be fetched', () => open(episode), unreachable, 50],
  // Second 50 is in the middle of an advertisement.
  ['can not be fetched either', () => open(episodeOf('ward-nine', 's1-e1')), unreachable, 44],
  ['is still loading', () => open(episode), { delays: [{ path: 'NEXT', milliseconds: 300 }] }, 50],
])('an episode keeps its position if the next one %s', async (_, begin, trouble, kept) => {
  // The platform counts `times` down in the entries it is given, and two rows share the same
  // object. A copy keeps the second row from starting with used-up failures.
  Object.assign(platform.state.control, structuredClone(trouble));
  const player = await begin();
  await player.playTo(50);
  await pause(100);
  // Not awaited, because in one row the answer takes 300 ms. The two pauses of 100 ms make sure
  // that the player closes while that request is still open.
  player.playNextEpisode();
  await pause(100);
  player.close();
  await reported();
  // There must be exactly one entry: the current episode is not counted as finished, and the next
  // one is not marked as begun.
  expect(Object.values(positions())).toEqual([kept]);
});

test('a late answer about the former episode does not decide what plays after the current one', async () => {
  // Delays only the answer for the first episode. It arrives while another one is playing and
  // would name `dark-tides-s1-e2` as the next.
  platform.state.control.delays.push({ path: `${episode.contentId}/NEXT`, milliseconds: 200 });
  const player = open(episode);
  await player.playTo(30);
  await player.playEpisode({ contentId: 'dark-tides-s2-e1' });
  await player.playTo(30);
  await pause(300);
  await player.playNextEpisode();
  expect(player.metaData().contentId).toBe('dark-tides-s2-e2');
});

test('the film plays after its trailer', async () => {
  const player = open({ ...film, playTrailer: true });
  await player.playTo(10);
  expect(player.metaData().contentType).toBe('trailer');
  player.videoEvents.onEnd();
  await until(() => player.metaData().contentType === 'movies' && player.metaData().playbackUrl);
  player.close();
  await reported();
  // Ten seconds of a trailer are not a position in the film, and the film itself has not played
  // yet, so nothing may be saved.
  expect(positions()).toEqual({});
});

test('a film that has to be paid for does not play after its trailer while the subscriptions are unknown', async () => {
  store.dispatch(setUserSubscriptionDetails(null));
  // Both refusals have to be used up before the app learns that the viewer has no purchase. Until
  // then the player shows an error and neither plays the film nor leaves.
  platform.state.control.failures.push({ path: 'currentSubscription', times: 2, with: 503 });
  const player = open({ contentId: 'glass-mountain', contentType: 'movies', playTrailer: true });
  await player.playTo(10);
  player.videoEvents.onEnd();
  await until(() => player.control$.get('selectedModal') === 'ERROR');
  player.tryAgain();
  await until(() => platform.state.control.failures.length === 0);
  player.tryAgain();
  await until(() => player.onLeave.mock.calls.length);
  expect(player.onLeave).toHaveBeenCalledWith(expect.objectContaining({ access: 'buyTitle' }));
  expect(player.metaData().contentType).toBe('trailer');
});

test('the player closes after the trailer of a series', async () => {
  const player = open({ contentId: 'dark-tides', contentType: 'series', playTrailer: true });
  await player.playTo(10);
  player.videoEvents.onEnd();
  await until(() => player.onLeave.mock.calls.length);
  // Called without a reason, since no access is missing: a series has no film that could follow
  // its trailer.
  expect(player.onLeave).toHaveBeenCalledWith(undefined);
});

test('a stream that loads after the player was left does not start it again', async () => {
  const player = open(film);
  await player.playTo(30);
  player.onBackPress();
  // Late events of a stream that was still loading. They must not replace the saved 30 with 60,
  // and the second press must not report leaving twice.
  player.videoEvents.onLoad({ duration });
  player.videoEvents.onProgress({ currentTime: 60 });
  player.onBackPress();
  await reported();
  expect(player.onLeave).toHaveBeenCalledTimes(1);
  expect(positions()[film.contentId]).toBe(30);
});

describe('advertisements in the stream', () => {
  /** Has breaks at 0, 44 and 109 seconds, and ends 4 seconds after the last one. */
  const sponsored = { contentId: 'kite-season', contentType: 'movies' };

  /** Plays the film with a simulated video view, which follows seeks and moves on in `playOn`. */
  async function watch(options: { playsEveryBreak?: boolean } = {}) {
    const player = open({ ...sponsored, ...options });
    const ad = () => player.adBreaks.server.get('serverAdsData')?.adId;
    let place = 0;
    const seek = (position: number) => {
      place = position;
    };
    // Puts a minimal view in place of the real one. A seek by the player changes `place`, so the
    // next step of `playOn` goes on from there.
    Object.assign(player.video, { current: { seek, exitPictureInPicture() {} } });

    /** Returns the ids of the advertisements that were shown. */
    function playOn(seconds: number) {
      const seen = new Set<string>();
      // Moves in half seconds and looks for an advertisement after each event. If the player skips
      // a break during an event, the ids of that break are never collected.
      for (let step = 0; step < seconds * 2; step += 1) {
        place += 0.5;
        player.control$.set('currentTime', place);
        player.videoEvents.onProgress({ currentTime: place });
        const shown = ad();
        if (shown) seen.add(shown);
      }
      return [...seen];
    }
    await until(() => player.metaData().playbackUrl);
    // Starts at the beginning, even if another test has left a resume point.
    player.playing.set('metaData', { ...player.metaData(), startPosition: 0 });
    player.videoEvents.onLoad({ duration: 119 });
    // The film starts with an advertisement.
    await until(() => !player.stage.shown.get('isCovered'));
    expect(ad()).toBe('1-moonjar');
    expect(playOn(10)).toEqual(['1-moonjar']);
    return { ...player, playOn, getPlace: () => place };
  }

  test('do not uncover the video when their schedule arrives after a retry', async () => {
    const { metaData, videoEvents, operations, stage } = open(sponsored);
    await until(() => metaData().playbackUrl);
    platform.state.control.delays.push({ path: 'sponsored/ads', milliseconds: 100 });
    videoEvents.onLoad({ duration: 119 });
    operations.tryAgain();
    await pause(300);
    // The schedule belongs to the stream before the retry. The new stream has not loaded, so there
    // is nothing to show yet.
    expect(stage.shown.get('isCovered')).toBe(true);
  });

  test('are shown once', async () => {
    const { seekTo, jump, landJump, playOn, getPlace } = await watch();
    seekTo(40);
    // From 40 to 60 the film passes the whole break at 44, with both of its advertisements. The
    // exact position of 60 shows that nothing was skipped.
    expect(playOn(20)).toEqual(['2-hushclock', '2-moonjar']);
    expect(getPlace()).toBe(60);
    jump(-1);
    landJump();
    expect(getPlace()).toBeLessThan(44);
    expect(playOn(10)).toEqual([]);
    // Ten seconds from a point before 44 would normally end below 55. Being further proves that
    // the player jumped over the watched break.
    expect(getPlace()).toBeGreaterThan(55);

    seekTo(105);
    expect(playOn(11)).toEqual(['3-hushclock']);
    // A watched break is skipped even if only the last seconds of the film follow.
    seekTo(107);
    expect(playOn(3)).toEqual([]);
    // Three seconds from 107 lead only to 110, so a position above 115 means that the break at 109
    // was skipped.
    expect(getPlace()).toBeGreaterThan(115);
    seekTo(0);
    expect(playOn(1)).toEqual([]);
  });

  // With `playsEveryBreak`, a seek to 70 first lands at 44.16, at the start of the unseen break.
  // After its 11.52 seconds the player goes on to 70. For a target of 50, which lies inside the
  // break, playback simply continues behind it.
  test.each([
    ['past a break', false, 70, 70, []],
    ['past a break', true, 70, 44.16, ['2-hushclock', '2-moonjar']],
    ['into a break', true, 50, 44.16, ['2-hushclock', '2-moonjar']],
  ])('a seek %s with `playsEveryBreak: %s`', async (_, playsEveryBreak, target, lands, seen) => {
    const { seekTo, playOn, getPlace } = await watch({ playsEveryBreak });
    seekTo(target);
    expect(getPlace()).toBeCloseTo(lands);
    expect(playOn(12)).toEqual(seen);
    expect(getPlace()).toBeGreaterThanOrEqual(target);
  });

  describe('that fail are left out', () => {
    const failure = { errorCode: '', errorString: '' };
    // A stream without a tracking address is the one without advertisements.
    const isBare = ({ metaData }: ReturnType<typeof open>) =>
      !!metaData().playbackUrl && !metaData().trackingUrl;

    test('and the film resumes at the same position, also after another failure', async () => {
      const player = await watch();
      player.seekTo(40);
      player.control$.set('isPaused', true);
      player.videoEvents.onError(failure);
      // Without advertisements the film lacks the first break, so the same scene has a lower position.
      await until(() => isBare(player));
      expect(player.metaData().startPosition).toBeCloseTo(40 - 5.76);
      expect([player.control$.get('selectedModal'), player.control$.get('isPaused')]).toEqual([
        'NONE',
        true,
      ]);

      await player.playTo(50);
      player.appStateChanged('background');
      // In the watch history, positions count the advertisements.
      await until(() => positions()[sponsored.contentId] === Math.floor(50 + 5.76 + 11.52));
      player.videoEvents.onError(failure);
      expect(player.control$.get('selectedModal')).toBe('PLAYBACK_ERROR');
      player.tryAgain();
      // The retry stays with the stream without advertisements, so the position is compared in its
      // own time and must not be converted a second time.
      await until(() => Math.round(player.metaData().startPosition ?? 0) === 50);
      expect(isBare(player)).toBe(true);
    });

    test('also when the film would have resumed at a break', async () => {
      await keepPosition(sponsored.contentId, 44);
      const player = open(sponsored);
      await until(() => player.metaData().playbackUrl);
      player.videoEvents.onError(failure);
      await until(() => isBare(player));
      // The saved 44 is where the second break begins. Without the first break of 5.76 seconds,
      // the same scene is at 38.24.
      expect(player.metaData().startPosition).toBeCloseTo(44 - 5.76);
    });

    test('also when their stream never loads', async () => {
      const player = open(sponsored);
      await until(() => player.metaData().playbackUrl);
      // Fake timers surround only the start of loading, so the player's time limit is created
      // under them and ten seconds pass at once. `until` needs genuine timers and would hang
      // otherwise.
      jest.useFakeTimers();
      player.videoEvents.onLoadStart();
      jest.advanceTimersByTime(10_000);
      jest.useRealTimers();
      await until(() => isBare(player));
    });

    test('but come back if the film fails without them, too', async () => {
      const player = await watch();
      player.seekTo(40);
      player.videoEvents.onError({ ...failure, trouble: 'connection' });
      await until(() => isBare(player));
      player.videoEvents.onError({ ...failure, trouble: 'connection' });
      expect(player.control$.get('selectedModal')).toBe('NETWORK_ERROR');
      player.tryAgain();
      await until(() => player.metaData().trackingUrl);
      // The film without advertisements failed as well, so they were not the cause. The position
      // returns to the time that includes them: 34.24 + 5.76 = 40.
      expect(player.metaData().startPosition).toBe(40);
    });
  });

  test('delay the offer to skip the credits', async () => {
    const player = open(episodeOf('ward-nine', 's1-e1'));
    await player.playTo(84);
    await until(() => player.metaData().isLastEpisode === false);
    // The credits begin at 82 without advertisements. When the schedule arrives, their start moves
    // back, so 84 is still part of the episode and 102 is in the credits.
    await until(() => player.metaData().skipInfo?.skipCredit?.startTime !== 82);
    player.videoEvents.onProgress({ currentTime: 84 });
    expect(player.control$.get('skipInfoMode')).toBe('NONE');
    player.videoEvents.onProgress({ currentTime: 102 });
    expect(player.control$.get('skipInfoMode')).toBe('CREDIT');
  });

  test('delay a film by three seconds at most', async () => {
    platform.state.control.delays.push({ path: 'media/v1/feature', milliseconds: 20_000 });
    const player = open(sponsored);
    const start = Date.now();
    await player.outcome();
    // The limit leaves some room beyond the three seconds for the other requests. The film then
    // plays without tracking, as the stream with advertisements has not been prepared in time.
    expect(Date.now() - start).toBeLessThan(6000);
    expect(player.metaData().trackingUrl).toBeUndefined();
  });

  test.each([
    ['reached by playing', 42, 44],
    ['caused by a seek', 70, 70],
  ])(
    'do not change the resume position of a viewer who leaves during a break %s',
    async (_, target, kept) => {
      const { seekTo, playOn, onBackPress } = await watch({ playsEveryBreak: true });
      seekTo(target);
      // Three seconds show only the first advertisement of the break, so the viewer leaves in the
      // middle of it. Playing from 42 has reached 45, yet the start of the break at 44 is kept.
      // After a seek, the target of 70 is kept.
      expect(playOn(3)).toHaveLength(1);
      onBackPress();
      await until(() => positions()[sponsored.contentId] === kept);
    },
  );
});

test('an error prompt waits until the report form is closed', async () => {
  const player = open(film);
  const { control$, videoEvents } = player;
  const fail = () => videoEvents.onError({ errorCode: '', errorString: '', trouble: 'connection' });
  await player.playTo(20);
  player.openPanel('TROUBLESHOOT');
  fail();
  expect(control$.get('selectedModal')).toBe('TROUBLESHOOT');
  player.closePanel();
  // The failure behind the form was not lost; its prompt appears as soon as the form closes.
  expect(control$.get('selectedModal')).toBe('NETWORK_ERROR');

  videoEvents.onLoad({ duration });
  player.openPanel('TROUBLESHOOT');
  fail();
  // The stream recovers while the form is still open. The waiting prompt is then out of date and
  // must not appear afterwards.
  videoEvents.onLoad({ duration });
  expect(control$.get('selectedModal')).toBe('TROUBLESHOOT');
  player.closePanel();
  expect(control$.get('selectedModal')).toBe('NONE');
});

test.each([
  ['connection', 'NETWORK_ERROR'],
  [undefined, 'PLAYBACK_ERROR'],
] as const)(
  'after an error (trouble: %s) a film resumes at the same second',
  async (trouble, prompt) => {
    const player = open(film);
    const { control$ } = player;
    await player.playTo(20);
    // No progress event follows this seek, so the film has to resume at the target of 70 and not
    // at the last reported 20.
    player.seekTo(70);
    player.videoEvents.onError({ errorCode: '', errorString: '', trouble });
    expect(control$.get('selectedModal')).toBe(prompt);
    // Connection errors are retried automatically. After all others, the viewer has to retry.
    if (!trouble) player.tryAgain();
    // The retry is under way and has taken over the position, but the prompt goes away only when
    // the stream loads.
    await until(() => control$.get('isRetrying') && player.metaData().startPosition === 70);
    player.videoEvents.onLoad({ duration });
    expect([control$.get('selectedModal'), control$.get('isPaused')]).toEqual(['NONE', false]);
  },
);

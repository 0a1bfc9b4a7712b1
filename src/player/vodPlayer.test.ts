/*
 * Runs `createVodPlayer` against a demo platform that listens as a real server, so requests,
 * session, store and position reports take part. The test itself plays the video view: `open`
 * starts a player, waits for its stream and then feeds it load, progress, end and error events.
 * Results are read from the player's stores and from the positions that the platform holds. Tests
 * order failures and delays through `platform.state.control`. The platform, the app's store and
 * the device's unsent positions are shared, so each test signs in a new viewer, and afterwards its
 * players are closed and their reports awaited.
 */
import platformFlags from '#/platform/flags';
import { reloadConfiguration } from '#/services/configuration';
import { apiConstants } from '#/services/endpoints';
import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import { initializePlaybackSession } from '#/services/playbackRights';
import { deleteRequestAuthenticated, postRequestAuthenticated } from '#/services/requests';
import { keepSession } from '#/services/session';
import { socialLogin } from '#/services/signIn';
import { fetchWatchHistory, primaryEntry, unsentPositions } from '#/services/watching/positions';
import { store } from '#/store';
import { setConfigInfo } from '#/store/auth';
import { toggleInactivePlaybackPromptCheckbox } from '#/store/miscellaneous';
import { sealContent } from '../../demo/catalogue/fields';
import { createDemoPlatform } from '../../demo/server';
import { createVodPlayer, type VodPlayerOptions } from './vodPlayer';

const platform = createDemoPlatform();
/**
 * Seconds. Seeks stop at 91, five before the end, unless the film is already beyond that.
 */
const duration = 96;
const film = { contentId: 'harbour-lights', contentType: 'movies' };
const protectedFilm = { contentId: 'copper-vault', contentType: 'movies' };
const episode = { contentId: 'dark-tides-s1-e1', contentType: 'tv_show' };
const nextEpisodeId = 'dark-tides-s1-e2';

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Polls without a limit of its own, so a condition that never comes true shows up as Jest's
 * timeout.
 */
async function until(isTrue: () => unknown) {
  while (!isTrue()) await pause(5);
}

/** The positions that the platform keeps. */
const positions = () =>
  Object.fromEntries(
    [...platform.state.catalogue.viewers.values()].flatMap(({ progress }) =>
      [...progress.values()].map(({ contentId, seconds }) => [contentId, seconds]),
    ),
  );

/** On another device. */
const keepPosition = (contentId: string, watchDuration: number, choices: object = {}) =>
  postRequestAuthenticated(apiConstants.UPDATE_CONTINUE_WATCHING_DATA, {
    contentId,
    watchDuration,
    ...choices,
  });

/** On another device. */
const finish = (contentId: string) =>
  deleteRequestAuthenticated(apiConstants.REMOVE_CONTINUE_WATCHING, {
    contentId,
    contentType: 'VOD',
  });

/**
 * Takes the viewer's place for playing. It rejects while another device holds that place.
 */
const watchOnTablet = () =>
  initializePlaybackSession({ deviceId: 'tablet', contentDtl: sealContent(film.contentId) });

/**
 * Collected so that `afterEach` can close them even when a test fails halfway.
 */
const players: ReturnType<typeof createVodPlayer>[] = [];

/** A player whose video view is this test. */
function open(title: Omit<VodPlayerOptions, 'onLeave'>) {
  const onLeave = jest.fn();
  const player = createVodPlayer({ onLeave, ...title });
  players.push(player);
  player.start();
  const { control$ } = player.operations;
  const metaData = () => player.playing.get('metaData');
  return {
    ...player,
    ...player.operations,
    onLeave,
    metaData,
    /** The prompt that ended it, if one did. */
    outcome: async () => {
      // An opening ends either with a stream or with an error. With a stream and no prompt, the
      // result is `NONE`.
      await until(() => metaData().playbackUrl || control$.get('error'));
      return control$.get('selectedModal');
    },
    /** Plays from the beginning to a position. */
    async playTo(currentTime: number) {
      await until(() => metaData().playbackUrl);
      // Events of progress are ignored until a stream has loaded, so each call loads first. This
      // also makes an ended or restarted player play again.
      player.videoEvents.onLoad({ duration });
      player.videoEvents.onProgress({ currentTime });
    },
  };
}

beforeAll(async () => {
  // The address exists only once the server listens, and the configuration is fetched from it, so
  // the order matters.
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  await reloadConfiguration();
});

/** The last reports of closed players are out, and would otherwise reach the next test. */
async function reported() {
  // Gives reports that closing has just started a turn to be noted as unsent. Checked at once, the
  // list might still be empty.
  await pause(0);
  await until(() => unsentPositions().length === 0);
}

/** Each test has a viewer of its own, of whom the device knows nothing yet. */
let viewers = 0;

beforeEach(async () => {
  platform.state.catalogue.playing.clear();
  platform.state.catalogue.viewers.clear();
  viewers += 1;
  const socialLoginAccessToken = `viewer ${viewers}`;
  keepSession(await socialLogin({ socialLoginAccessToken, socialLoginType: 'GOOGLE' }));
});

afterEach(async () => {
  // `splice` empties the list for the next test. A player that the test has closed already doesn't
  // report its position again, because its phase is `left`.
  for (const player of players.splice(0)) player.close();
  // Cleared before the wait, since a failure that is still on order could otherwise hit the
  // closing reports.
  Object.assign(platform.state.control, { failures: [], delays: [] });
  await reported();
});
afterAll(() => platform.close());

// A title that can't be played still settles, because `outcome` also ends on an error. A whole
// series has no stream of its own and needs `playTrailer`.
test.each([
  ['a film', film, 'NONE'],
  ['a protected film', protectedFilm, 'NONE'],
  ['an episode', episode, 'NONE'],
  ['a trailer', { contentId: 'harbour-lights-trailer', contentType: 'trailer' }, 'NONE'],
  ['a title that is gone', { ...film, contentId: 'gone' }, 'PLAYBACK_ERROR'],
  ['a whole series', { contentId: 'dark-tides', contentType: 'series' }, 'PLAYBACK_ERROR'],
])('opening %s', async (_, title, prompt) => {
  await expect(open(title).outcome()).resolves.toBe(prompt);
});

test('without a connection the prompt says so', async () => {
  platform.state.control.failures.push({ path: 'content-detail', times: 9, with: 'nothing' });
  await expect(open(film).outcome()).resolves.toBe('NETWORK_ERROR');
});

test('a refused session is final, whatever answers after it', async () => {
  await watchOnTablet();
  // Holds the answer for the protected film back until the refusal of the session has arrived. The
  // pause of 200 milliseconds below outlasts it, so a late answer would have had time to set a
  // stream.
  platform.state.control.delays.push({ path: 'auth-token', milliseconds: 100 });
  const player = open(protectedFilm);
  await expect(player.outcome()).resolves.toBe('CONCURRENCY');
  await pause(200);
  expect(player.metaData().playbackUrl).toBeUndefined();
});

test.each([401, 500, 'nothing'] as const)(
  'a session service that is out of order (%s) stops nobody',
  async (manner) => {
    platform.state.control.failures.push({ path: 'playback-session', times: 9, with: manner });
    const player = open(film);
    await player.playTo(5);
    // Leaves the failed session request time to stop the player, if it were going to.
    await pause(100);
    expect(player.control$.get('selectedModal')).toBe('NONE');
    expect(player.metaData().playbackUrl).toBeDefined();
  },
);

test('somebody who looks for a place is not thrown out at the end', async () => {
  const player = open(film);
  await player.playTo(80);
  player.seekTo(110);
  // The film is at 80, so the limit is the larger of 80 and 96 - 5: 110 becomes 91.
  expect(player.control$.get('currentTime')).toBe(duration - 5);
  await player.playTo(duration - 2);
  player.seekTo(duration);
  // At 94 the film is already beyond 91, so its own position is the limit. The seek to 96 stays at
  // 94 instead of going back or ending the film.
  expect(player.control$.get('currentTime')).toBe(duration - 2);
});

test('a player that nobody touches for three hours asks, unless told not to', async () => {
  const player = open(film);
  await player.playTo(1);
  // Only `Date.now` is replaced. Real timers go on, which `until` needs, and hours pass in an
  // instant.
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now');
  const promptAfter = async (minutes: number) => {
    clock.mockReturnValue(start + minutes * 60_000);
    // The idle check runs on progress, so the new time has no effect until the player hears of
    // some.
    await player.playTo(2);
    return player.control$.get('selectedModal');
  };
  await expect(promptAfter(179)).resolves.toBe('NONE');
  // Counting starts anew at minute 179. Minute 358 is again 179 minutes later and stays quiet,
  // while 360 is 181 minutes later and asks.
  player.viewerActed();
  await expect(promptAfter(358)).resolves.toBe('NONE');
  await expect(promptAfter(360)).resolves.toBe('INACTIVE_PLAYBACK');
  expect(player.control$.get('isPaused')).toBe(true);

  player.closePanel();
  await expect(promptAfter(361)).resolves.toBe('NONE');
  // A television's picture goes on behind an open list.
  player.openPanel('PLAYBACK_SPEED');
  // Three hours after the list was opened at 361. The prompt takes the place of the open list.
  await expect(promptAfter(541)).resolves.toBe('INACTIVE_PLAYBACK');
  player.closePanel();
  store.dispatch(toggleInactivePlaybackPromptCheckbox());
  await expect(promptAfter(900)).resolves.toBe('NONE');
  // The setting lives in the app's store, which later tests share, so it is switched back.
  store.dispatch(toggleInactivePlaybackPromptCheckbox());
  clock.mockRestore();
});

// Five seconds are too few to return to, six are enough.
test.each([
  [5, 0],
  [6, 6],
])('a title left at %i seconds begins at %i', async (left, startPosition) => {
  await keepPosition(film.contentId, left, { savedAudioLanguage: 'swa', savedVideoQuality: 240 });
  const player = open(film);
  await player.outcome();
  expect(player.metaData().startPosition).toBe(startPosition);
  // With a start at 0 the expected height is 0 as well, which means automatic quality: the saved
  // quality of 240 comes back only together with the saved place.
  expect(player.control$.get('selectedVideoTrack').height).toBe(startPosition && 240);
});

describe('a place is not lost', () => {
  const history = 'continue-watch/content/recent';
  const reports = 'subscriber-continue-watch';
  const fail = (path: string, times: number) =>
    platform.state.control.failures.push({ path, times, with: 503 });

  /** The ordered failure has come, and the app knows of it. */
  async function failed() {
    // An order leaves the list once it has failed as often as asked, so an empty list means that
    // the requests have been made.
    await until(() => platform.state.control.failures.length === 0);
    await pause(50);
  }

  test('when nobody knows it as the film begins', async () => {
    await keepPosition(film.contentId, 80);
    // The player can't learn of the 80 seconds. Its own 30 lie before them and must not replace
    // them, whereas the 85 of the second round lie beyond and do.
    fail(history, 1);
    const player = open(film);
    await player.playTo(30);
    player.close();
    await reported();
    expect(positions()[film.contentId]).toBe(80);

    fail(history, 1);
    const again = open(film);
    await again.playTo(85);
    again.close();
    await until(() => positions()[film.contentId] === 85);
  });

  test('when the device knows it better than the service', async () => {
    await keepPosition(film.contentId, 60);
    const player = open(film);
    await player.playTo(40);
    // The device keeps 40 while the service still has 60. Here the lower position is right,
    // because this player knew of the 60 when it began.
    fail(reports, 2);
    player.close();
    await failed();
    expect(positions()[film.contentId]).toBe(60);

    // Still out of order as the viewer comes back.
    fail(reports, 1);
    const again = open(film);
    await again.outcome();
    await failed();
    expect(again.metaData().startPosition).toBe(40);
    // Fetching the history also delivers what the device couldn't send before, so the service ends
    // up with 40.
    await fetchWatchHistory({ contentId: film.contentId });
    expect(positions()[film.contentId]).toBe(40);
  });

  describe('when the viewer goes on elsewhere', () => {
    const leaveAt30 = async () => {
      const player = open(film);
      await player.playTo(30);
      // Paused first, so that going to the background leaves the film to other devices. The same
      // step reports the position, which the wait below confirms.
      player.control$.set('isPaused', true);
      player.appStateChanged('background');
      await until(() => positions()[film.contentId] === 30);
      return player;
    };

    // Whatever the paused player does next, its 30 or 45 seconds must not overwrite the 70 from
    // the other device.
    test.each([
      ['is closed', async () => {}],
      [
        'plays on behind it',
        async ({ control$, playTo }: ReturnType<typeof open>) => {
          control$.set('isPaused', false);
          await playTo(45);
        },
      ],
      [
        'begins anew',
        async ({ tryAgain, videoEvents, metaData, playTo }: ReturnType<typeof open>) => {
          videoEvents.onError({ errorCode: '', errorString: '' });
          tryAgain();
          // The first start was at 0, so a start position of 30 shows that the second one has been
          // prepared.
          await until(() => metaData().startPosition === 30);
          await playTo(45);
        },
      ],
    ])('and the paused player %s', async (_, act) => {
      const player = await leaveAt30();
      await keepPosition(film.contentId, 70);
      await act(player);
      player.close();
      await reported();
      expect(positions()[film.contentId]).toBe(70);
    });

    // The 50 seconds that couldn't be sent are older than what happened elsewhere. They must
    // neither replace 70 nor bring back a film that was finished there, for which the platform
    // keeps no position.
    test.each([
      ['further on', () => keepPosition(film.contentId, 70), 70],
      ['to the end', () => finish(film.contentId), undefined],
    ])('%s, and this device finds its connection later', async (_, goOnElsewhere, kept) => {
      // Taken before the spy is installed: the replacement calls the real `fetch`, and would call
      // itself otherwise.
      const { fetch } = globalThis;
      // The report of the first place is still under way when the second one fails.
      const answer = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
        const response = await fetch(...request);
        await pause(20);
        return response;
      });
      // The platform already has 30 at this point, but the answer reaches the app 20 milliseconds
      // later.
      const player = await leaveAt30();
      await player.playTo(50);
      fail(reports, 2);
      player.close();
      await failed();
      answer.mockRestore();
      await goOnElsewhere();
      await fetchWatchHistory({ contentId: film.contentId });
      expect(positions()[film.contentId]).toBe(kept);
    });

    test('and the history comes too late here', async () => {
      (await leaveAt30()).close();
      await keepPosition(film.contentId, 70);
      // The device knows only its own 30 and begins there, although the service has 70. The 45
      // reached from there is not sent over the 70.
      fail(history, 1);
      const player = open(film);
      await player.playTo(45);
      expect(player.metaData().startPosition).toBe(30);
      player.close();
      await reported();
      expect(positions()[film.contentId]).toBe(70);
    });
  });

  test('and holds nobody up', async () => {
    platform.state.control.delays.push({ path: history, milliseconds: 8000 });
    const player = open(film);
    const start = Date.now();
    await player.outcome();
    // Half the delay of the history, so the film must have begun without waiting for the answer.
    expect(Date.now() - start).toBeLessThan(4000);
  });
});

test('what was watched is kept until it is finished', async () => {
  const player = open(film);
  await player.playTo(40);
  player.close();
  await until(() => positions()[film.contentId] === 40);

  const again = open(film);
  await again.playTo(duration - 1);
  again.close();
  // One second before the end counts as finished, and the platform then drops the entry instead of
  // keeping 95.
  await until(() => !(film.contentId in positions()));
});

describe('a series that was watched to its end is over', () => {
  const [lastButOne, last] = ['dark-tides-s2-e7', 'dark-tides-s2-e8'];

  // Both ways set the position to the full duration before it is reported. At 84 of 96 seconds
  // `playNextEpisode` does so only because the skip mode is `CREDIT` by then.
  test.each([
    ['ended', ({ videoEvents }: ReturnType<typeof open>) => videoEvents.onEnd()],
    [
      'was left from its credits',
      ({ playNextEpisode }: ReturnType<typeof open>) => playNextEpisode(),
    ],
  ])('when the last episode but one %s', async (_, goOn) => {
    const player = open({ contentId: lastButOne, contentType: 'tv_show' });
    // The last that a player hears before the end may lie well before it.
    await player.playTo(84);
    goOn(player);
    await until(() => player.metaData().contentId === last);
    await player.playTo(84);
    // An end that comes before this is known would make the player look for another episode
    // instead of leaving.
    await until(() => player.metaData().isLastEpisode);
    player.videoEvents.onEnd();
    await until(() => player.onLeave.mock.calls.length);
    await reported();
    // Neither episode is left behind, since both count as watched to the end.
    expect(positions()).toEqual({});
  });
});

// The interval between reports is also the least that is worth keeping. The 30 seconds are kept
// although `start_threshold` says 60, which shows that it has no say here.
test.each([
  [29, undefined],
  [30, 30],
])(
  'with reports every 30 seconds, a film left after %i has the position %s',
  async (seconds, kept) => {
    const [config] = store.getState().auth.configInfo;
    // Phones get both in milliseconds, and don't use the threshold.
    const movie = { start_threshold: 60_000, polling_time_interval: 30_000 };
    store.dispatch(setConfigInfo([{ ...config, continueWatching: { movie } }]));
    const player = open(film);
    await player.playTo(seconds);
    player.close();
    await reported();
    expect(positions()[film.contentId]).toBe(kept);
    // Puts the platform's own configuration back into the shared store.
    await reloadConfiguration();
  },
);

test('a television, which counts in seconds, reports the place every ten of them', async () => {
  // Replaced before the configuration is loaded again, so that it is loaded as for a television.
  const flags = [
    jest.replaceProperty(platformFlags, 'isTV', true),
    jest.replaceProperty(platformFlags, 'platform', 'ANDROID_TV'),
  ];
  await reloadConfiguration();
  const player = open(film);
  await player.playTo(12);
  // An interval of ten taken for milliseconds would have sent a report by now. Closing reports the
  // place without waiting for the interval.
  await pause(100);
  expect(positions()).toEqual({});
  player.close();
  await until(() => positions()[film.contentId] === 12);
  // Restored before the last reload, or later tests would run with a television's configuration.
  for (const flag of flags) flag.restore();
  await reloadConfiguration();
});

test('a paused player leaves its place to others, and asks for it again', async () => {
  const player = open(film);
  await player.playTo(20);
  // The session is registered on the platform in its own time. Asking from the tablet earlier
  // could succeed.
  await until(() => platform.state.catalogue.playing.size === 1);
  await expect(watchOnTablet()).rejects.toThrow();
  player.control$.set('isPaused', true);
  player.appStateChanged('background');
  await until(() => platform.state.catalogue.playing.size === 0);
  await watchOnTablet();
  // Playing on asks for a place again. The tablet has it now, so the stream is taken away and the
  // prompt appears.
  player.control$.set('isPaused', false);
  await until(() => player.control$.get('selectedModal') === 'CONCURRENCY');
  expect(player.metaData().playbackUrl).toBeUndefined();
});

// Left at its very beginning, the next episode is kept with 5 seconds. That marks it as the one to
// go on with, and a title left at 5 still begins at 0.
test.each([
  ['at its own place', 30, 30],
  ['at the beginning', 0, 5],
])('who leaves as the next episode begins %s goes on there', async (_, own, kept) => {
  if (own) await keepPosition(nextEpisodeId, own);
  const player = open(episode);
  await player.playTo(50);
  player.control$.set('muted', true);
  await player.playNextEpisode();
  expect(player.metaData()).toMatchObject({ contentId: nextEpisodeId, startPosition: own });
  player.videoEvents.onLoad({ duration });
  // What the viewer has set for sound lasts from one episode to the next.
  expect(player.control$.get('muted')).toBe(true);
  player.close();
  await reported();
  expect(positions()).toEqual({ [episode.contentId]: 50, [nextEpisodeId]: kept });
  // Both episodes have a position now, and the series must continue with the later one.
  const history = await fetchWatchHistory({ contentId: 'dark-tides', isSeries: true });
  expect(primaryEntry(history)?.contentId).toBe(nextEpisodeId);
});

test('who leaves while the next episode loads finds it at its place', async () => {
  await keepPosition(nextEpisodeId, 30);
  const player = open(episode);
  await player.playTo(50);
  // Listens before the episode is changed, because the player has to close in the middle of that
  // change, before the new stream loads.
  const hasClosed = new Promise<void>((resolve) => {
    player.playing.onChange('metaData', ({ contentId }) => {
      if (contentId === nextEpisodeId) resolve(player.close());
    });
  });
  player.playNextEpisode();
  await hasClosed;
  await reported();
  // The player's position is still 0 at that moment and must not replace the 30.
  expect(positions()[nextEpisodeId]).toBe(30);
});

test('an episode that ends behind a form waits for it', async () => {
  const player = open(episode);
  await player.playTo(90);
  // At the end `followEnd` sees an open panel and does nothing. Closing the panel changes
  // `selectedModal`, which calls it again.
  player.control$.set('selectedModal', 'TROUBLESHOOT');
  player.videoEvents.onEnd();
  await pause(50);
  expect(player.metaData().contentId).toBe(episode.contentId);
  player.closePanel();
  await until(() => player.metaData().contentId === nextEpisodeId);
});

test('a service that does not say which episode follows is asked again', async () => {
  const player = open(episode);
  platform.state.control.failures.push({ path: 'NEXT', times: 2, with: 503 });
  await player.playTo(duration);
  // The first failure is used up while the episode plays, the second when it ends. Only then does
  // the viewer see a prompt.
  await until(() => platform.state.control.failures[0]?.times === 1);
  player.videoEvents.onEnd();
  await until(() => player.control$.get('selectedModal') === 'ERROR');
  player.tryAgain();
  await until(() => player.metaData().playbackUrl);
  expect(player.metaData().contentId).toBe(nextEpisodeId);
  expect(player.onLeave).not.toHaveBeenCalled();
});

// The failed request leaves the chosen episode as the current title, so a new start asks for it
// and not for the one that played before.
test('an episode that could not be fetched is what another try plays', async () => {
  const player = open(episode);
  await player.playTo(30);
  platform.state.control.failures.push({ path: 'content-detail', times: 9, with: 'nothing' });
  await player.playEpisode({ contentId: nextEpisodeId });
  platform.state.control.failures = [];
  player.start();
  await until(() => player.metaData().playbackUrl);
  expect(player.metaData().contentId).toBe(nextEpisodeId);
});

test('an episode that the viewer may not watch closes the player and says why', async () => {
  const player = open({ contentId: 'house-of-indigo-s1-e1', contentType: 'tv_show' });
  await player.playTo(duration);
  player.videoEvents.onEnd();
  await until(() => player.onLeave.mock.calls.length);
  // The ending is handed to `onLeave` as it is, so the page behind the player can tell the viewer
  // about the access and the season.
  expect(player.onLeave).toHaveBeenCalledWith({
    access: 'subscribe',
    seasonId: 'house-of-indigo-s1',
  });
});

test('a trailer leads on to its title', async () => {
  const player = open({ ...film, playTrailer: true });
  await player.playTo(10);
  expect(player.metaData().contentType).toBe('trailer');
  player.videoEvents.onEnd();
  // The type alone isn't enough to wait for, as the stream may follow later.
  await until(() => player.metaData().contentType === 'movies' && player.metaData().playbackUrl);
  player.close();
  await reported();
  // Neither the trailer nor a film that was closed before it played leaves a position.
  expect(positions()).toEqual({});
});

test('the trailer of a series leads back to its page', async () => {
  const player = open({ contentId: 'dark-tides', contentType: 'series', playTrailer: true });
  await player.playTo(10);
  player.videoEvents.onEnd();
  await until(() => player.onLeave.mock.calls.length);
  // A series can't be played itself, so nothing follows its trailer and the player leaves without
  // a result.
  expect(player.onLeave).toHaveBeenCalledWith(undefined);
});

describe('advertisements in the stream', () => {
  /** Has breaks at 0, 44 and 109 seconds, and ends 4 seconds after the last one. */
  const sponsored = { contentId: 'kite-season', contentType: 'movies' };

  /** Its picture moves on by itself, and goes where the player sends it. */
  async function watch(options: { playsEveryBreak?: boolean } = {}) {
    const player = open({ ...sponsored, ...options });
    const ad = () => player.adBreaks.server.get('serverAdsData')?.adId;
    let place = 0;
    const seek = (position: number) => {
      place = position;
    };
    // Stands in for the video view, with the two methods that the player calls on it.
    Object.assign(player.video, { current: { seek, exitPictureInPicture() {} } });

    /** Tells which advertisements were seen on the way. */
    function playOn(seconds: number) {
      const seen = new Set<string>();
      // Half a second a step. The player may seek during a step, for example past a break already
      // seen, and `place` then goes on from there. So `playOn(10)` can cover more than ten seconds
      // of the stream.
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
    // Not where another test has left it.
    player.playing.set('metaData', { ...player.metaData(), startPosition: 0 });
    player.videoEvents.onLoad({ duration: 119 });
    // The controls of the title aren't for what comes first.
    await until(() => !player.stage.shown.get('isCovered'));
    // The cover goes only after the schedule has been checked at position 0, so the first
    // advertisement is already showing.
    expect(ad()).toBe('1-moonjar');
    expect(playOn(10)).toEqual(['1-moonjar']);
    return { ...player, playOn, getPlace: () => place };
  }

  test('a schedule that comes after a new start leaves the player covered', async () => {
    const { metaData, videoEvents, operations, stage } = open(sponsored);
    await until(() => metaData().playbackUrl);
    platform.state.control.delays.push({ path: 'sponsored/ads', milliseconds: 100 });
    videoEvents.onLoad({ duration: 119 });
    // The new start sets the phase back to `loading`. When the delayed schedule of the first
    // stream arrives, the player must see this and not uncover.
    operations.tryAgain();
    await pause(300);
    expect(stage.shown.get('isCovered')).toBe(true);
  });

  test('are seen once', async () => {
    const { seekTo, jump, landJump, playOn, getPlace } = await watch();
    seekTo(40);
    expect(playOn(20)).toEqual(['2-hushclock', '2-moonjar']);
    // The break between 40 and 60 was played in full, without a jump.
    expect(getPlace()).toBe(60);
    jump(-1);
    landJump();
    expect(getPlace()).toBeLessThan(44);
    expect(playOn(10)).toEqual([]);
    // Ten seconds from a place before 44 end before 54. Being beyond 55 proves that the player
    // stepped over the break.
    expect(getPlace()).toBeGreaterThan(55);

    seekTo(105);
    expect(playOn(11)).toEqual(['3-hushclock']);
    // Nothing but the last seconds is left behind it.
    seekTo(107);
    expect(playOn(3)).toEqual([]);
    // The last break ends four seconds before 119, at 115. Played through from 107, three seconds
    // would only reach 110.
    expect(getPlace()).toBeGreaterThan(115);
    seekTo(0);
    expect(playOn(1)).toEqual([]);
  });

  // With `playsEveryBreak` a jump lands on the start of the break, at 44.16. Twelve seconds from
  // there reach only about 56, so the row for 70 also shows that the player moves on to the wanted
  // place afterwards.
  test.each([
    ['over them', false, 70, 70, []],
    ['over them', true, 70, 44.16, ['2-hushclock', '2-moonjar']],
    ['into them', true, 50, 44.16, ['2-hushclock', '2-moonjar']],
  ])('a jump %s (seen first: %s)', async (_, playsEveryBreak, target, lands, seen) => {
    const { seekTo, playOn, getPlace } = await watch({ playsEveryBreak });
    seekTo(target);
    expect(getPlace()).toBeCloseTo(lands);
    expect(playOn(12)).toEqual(seen);
    expect(getPlace()).toBeGreaterThanOrEqual(target);
  });

  describe('that break leave the film to the viewer', () => {
    const failure = { errorCode: '', errorString: '' };
    const isBare = ({ metaData }: ReturnType<typeof open>) =>
      !!metaData().playbackUrl && !metaData().trackingUrl;

    test("where they are, and don't come back", async () => {
      const player = await watch();
      player.seekTo(40);
      player.control$.set('isPaused', true);
      player.videoEvents.onError(failure);
      // The first break took six seconds of the stream.
      await until(() => isBare(player));
      // Positions count the advertisements in, so the film without them has to start at 34.24 to
      // show the same picture.
      expect(player.metaData().startPosition).toBeCloseTo(40 - 5.76);
      expect([player.control$.get('selectedModal'), player.control$.get('isPaused')]).toEqual([
        'NONE',
        true,
      ]);

      // The film without advertisements has played before it fails, so the retry stays with it.
      // Its position needs no conversion any more and remains 50.
      await player.playTo(50);
      player.videoEvents.onError(failure);
      expect(player.control$.get('selectedModal')).toBe('PLAYBACK_ERROR');
      player.tryAgain();
      await until(() => player.metaData().startPosition === 50);
      expect(isBare(player)).toBe(true);
    });

    test('also where it would have gone on with one', async () => {
      await keepPosition(sponsored.contentId, 44);
      const player = open(sponsored);
      await until(() => player.metaData().playbackUrl);
      // The error comes before anything has loaded. The player's own position is 0, so it takes
      // the start position and fetches the schedule to convert 44 into 38.24.
      player.videoEvents.onError(failure);
      await until(() => isBare(player));
      expect(player.metaData().startPosition).toBeCloseTo(44 - 5.76);
    });

    test('also when their stream never comes', async () => {
      const player = open(sponsored);
      await until(() => player.metaData().playbackUrl);
      // Faked before `onLoadStart`, which sets the timer of ten seconds, and made real again for
      // the requests that follow.
      jest.useFakeTimers();
      player.videoEvents.onLoadStart();
      jest.advanceTimersByTime(10_000);
      jest.useRealTimers();
      await until(() => isBare(player));
    });

    test('unless the film fails without them, too', async () => {
      const player = await watch();
      player.seekTo(40);
      player.videoEvents.onError({ ...failure, trouble: 'connection' });
      await until(() => isBare(player));
      // This stream fails before it has played, so the advertisements weren't the cause. The next
      // try uses them again and returns to 40, counted with them.
      player.videoEvents.onError({ ...failure, trouble: 'connection' });
      expect(player.control$.get('selectedModal')).toBe('NETWORK_ERROR');
      player.tryAgain();
      await until(() => player.metaData().trackingUrl);
      expect(player.metaData().startPosition).toBe(40);
    });
  });

  test('hold a film up for three seconds at most', async () => {
    platform.state.control.delays.push({ path: 'media/v1/feature', milliseconds: 20_000 });
    const player = open(sponsored);
    const start = Date.now();
    await player.outcome();
    // The limit of three seconds plus some time for the other requests, far below the delay of
    // twenty.
    expect(Date.now() - start).toBeLessThan(6000);
    expect(player.metaData().trackingUrl).toBeUndefined();
  });

  // Leaving during a break that came by itself keeps its beginning, 44. During a break that stands
  // before a jump, the destination of 70 is kept.
  test.each([
    ['come by themselves', 42, 44],
    ['were jumped over', 70, 70],
  ])('lose no place when they %s', async (_, target, kept) => {
    const { seekTo, playOn, onBackPress } = await watch({ playsEveryBreak: true });
    seekTo(target);
    expect(playOn(3)).toHaveLength(1);
    onBackPress();
    await until(() => positions()[sponsored.contentId] === kept);
  });
});

test('a viewer who reports trouble is not interrupted by it', async () => {
  const player = open(film);
  const { control$, videoEvents } = player;
  const fail = () => videoEvents.onError({ errorCode: '', errorString: '', trouble: 'connection' });
  await player.playTo(20);
  player.openPanel('TROUBLESHOOT');
  fail();
  expect(control$.get('selectedModal')).toBe('TROUBLESHOOT');
  // The error was held back behind the form and shows once the form is closed.
  player.closePanel();
  expect(control$.get('selectedModal')).toBe('NETWORK_ERROR');

  videoEvents.onLoad({ duration });
  player.openPanel('TROUBLESHOOT');
  fail();
  // The stream recovers while the form is still open, so closing it reveals no prompt.
  videoEvents.onLoad({ duration });
  expect(control$.get('selectedModal')).toBe('TROUBLESHOOT');
  player.closePanel();
  expect(control$.get('selectedModal')).toBe('NONE');
});

test.each([
  ['connection', 'NETWORK_ERROR'],
  [undefined, 'PLAYBACK_ERROR'],
] as const)(
  'after an error (trouble: %s) a film goes on at the same second',
  async (trouble, prompt) => {
    const player = open(film);
    const { control$ } = player;
    await player.playTo(20);
    // No progress follows the seek, so the start at 70 shows that the target counts from the
    // moment of seeking.
    player.seekTo(70);
    player.videoEvents.onError({ errorCode: '', errorString: '', trouble });
    expect(control$.get('selectedModal')).toBe(prompt);
    // What passes is over by itself; the rest waits for the viewer.
    if (!trouble) player.tryAgain();
    await until(() => control$.get('isRetrying') && player.metaData().startPosition === 70);
    player.videoEvents.onLoad({ duration });
    expect([control$.get('selectedModal'), control$.get('isPaused')]).toEqual(['NONE', false]);
  },
);

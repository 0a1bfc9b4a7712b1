import { intercept } from '#/services/client';
import { ServiceFailure } from '#/services/failures';
import { keepSession } from '#/services/session';
import { store } from '#/store';
import { setCurrentProfile } from '#/store/auth';
import { selectCurrentProfile } from '#/store/selectors';
import * as contents from '../../../demo/catalogue/contents';
import { viewerRoutes } from '../../../demo/catalogue/viewer';
import { type Answer, createRouter, type SignedInCall } from '../../../demo/routes';
import { createState } from '../../../demo/state';
import { createOnDemandControl } from '../controlStore';
import type { PlayerContent } from '../types';

/*
 * Simulates evenings on which a family watches a film and a series on two devices. Random numbers decide what they do
 * and which requests fail. In the end all devices are opened once more, and then the watch history of the service must
 * have the position that was watched last. If it hasn't, the test prints the events of that evening.
 *
 * EVENINGS=5000 simulates more of them.
 */

const EVENINGS = Number(process.env.EVENINGS ?? 200);

/** Seconds between two reports of a player. */
const INTERVAL = 10;
/** Seconds of the film and of every episode. */
const DURATION = 400;
const CREDITS = DURATION * 0.95;
/** What the resume point depends on in the details of the film and of every episode. */
const details = { contentId: '', contentType: '', timespan: DURATION };
/** The position in the watch history may be wrong by this many seconds. */
const TOLERANCE = 45;

const film = 'harbour-lights';
const series = 'dark-tides';
const episodes = [1, 2, 3, 4, 5, 6, 7, 8].map((number) => `${series}-s2-e${number}`);
const profiles = ['501', '502'];

const isFilm = (contentId: string) => contentId === film;
const titleOf = (contentId: string) => (isFilm(contentId) ? film : series);
const nextOf = (contentId: string) =>
  isFilm(contentId) ? undefined : episodes[episodes.indexOf(contentId) + 1];

const episodeContextOf = (contentId: string) =>
  isFilm(contentId)
    ? undefined
    : {
        series: { contentId: series },
        seasonId: `${series}-s2`,
        seasonNumber: 2,
        episodeNumber: episodes.indexOf(contentId) + 1,
      };

const currentProfile = () => selectCurrentProfile(store.getState())?.profileId;

/** Lets all code run that isn't waiting for an answer of the service. */
const settle = () => new Promise(setImmediate);
const never = new Promise<never>(() => {});

/** Returns the same random numbers for the same seed, so that a failed evening can be repeated. */
function createDice(seed: number) {
  let state = seed;
  const roll = () => {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), 1 | state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    chance: (share: number) => roll() < share,
    upTo: (most: number) => Math.floor(roll() * (most + 1)),
    of: <Value>(values: Value[]) => values[Math.floor(roll() * values.length)] as Value,
  };
}

/** The demo platform's watch history, called directly: thousands of evenings would take too long over HTTP. */
function createHistoryService() {
  const state = createState();
  const [account] = state.accounts.accounts;
  const findRoute = createRouter(viewerRoutes);
  intercept(async ({ method, url, params = {}, data = {} }) => {
    const query = Object.entries(params).map(([name, value]) => [name, `${value}`]);
    const found = findRoute(method, url);
    const answer = (await found?.route.handler({
      path: url,
      params: found.params,
      query: Object.fromEntries(query),
      body: data,
      headers: { profileid: currentProfile() },
      session: { account, deviceId: '' },
      state,
    } as unknown as SignedInCall)) as Answer;
    return { status: answer.httpStatus, data: structuredClone(answer.body) };
  });
  const reportsOf = (profileId = currentProfile()) =>
    [...state.catalogue.viewers].flatMap(([{ id }, { progress }]) =>
      `${id}` === profileId ? [...progress.values()] : [],
    );
  return {
    secondsOf: (id: string) => reportsOf().find(({ contentId }) => contentId === id)?.seconds ?? 0,
    /** Returns the last report for the film, or for any episode of the series. */
    lastOf: (profileId: string, title: string) =>
      reportsOf(profileId)
        .filter(({ contentId }) => titleOf(contentId) === title)
        .sort((one, other) => other.order - one.order)[0],
  };
}

type Modules = typeof import('./resumePoints') & typeof import('#/services/watching/positions');

/** All starts of the app share these modules, because loading them again for each start would take too long. */
const sharedModules = Object.fromEntries(
  [
    '#/store',
    '#/store/auth',
    '#/store/miscellaneous',
    '#/store/selectors',
    '#/platform/flags',
    '#/services/failures',
    '#/utils/timing',
    '#/constants/content',
    '#/constants/storageKeys',
    '../tracks/offerTracks',
  ].map((name) => [name, jest.requireActual(name)]),
);

/** Loads the tested modules again, as a start of the app does, so that they keep no state except `storage`. */
function loadModules(storage: Map<string, string>, connect: <F>(call: F) => F): Modules {
  const calls = Object.entries(jest.requireActual('#/services/watching/calls'));
  let modules = {} as Modules;
  jest.isolateModules(() => {
    for (const [name, module] of Object.entries(sharedModules)) jest.doMock(name, () => module);
    jest.doMock('#/services/watching/calls', () =>
      Object.fromEntries(calls.map(([name, call]) => [name, connect(call)])),
    );
    jest.doMock('#/platform/storage', () => ({
      LocalStorageService: {
        getItem: (key: string) => JSON.parse(storage.get(key) ?? 'null'),
        setItem: (key: string, value: unknown) => storage.set(key, JSON.stringify(value ?? null)),
      },
    }));
    modules = { ...require('./resumePoints'), ...require('#/services/watching/positions') };
  });
  return modules;
}

/** Probabilities of what can go wrong between a device and the service. */
interface Connection {
  slowAnswer: number;
  lostRequest: number;
  lostAnswer: number;
  /** The connection ends before the viewer stops watching. */
  end: number;
}

const good: Connection = { slowAnswer: 0.1, lostRequest: 0, lostAnswer: 0, end: 0 };
const bad: Connection = { slowAnswer: 0.1, lostRequest: 0.05, lostAnswer: 0.05, end: 0.2 };

interface Evening {
  dice: ReturnType<typeof createDice>;
  connection: Connection;
  service: ReturnType<typeof createHistoryService>;
  tell: (event: string) => void;
  /** What the history should contain, by profile and title. `position` is missing after the end of the last episode. */
  latest: Map<string, { contentId: string; position?: number }>;
}

/** Simulates the app on a device, from its start until it is closed. */
function startApp(storage: Map<string, string>, { dice, connection }: Evening) {
  let isConnected = true;
  let isClosing = false;
  let isClosed = false;
  let slowAnswers: (() => void)[] = [];

  const connect = <F>(call: F) =>
    (async (...details: unknown[]) => {
      if (isClosed) return never;
      if (!isConnected || dice.chance(connection.lostRequest)) throw new ServiceFailure();
      const isLost = dice.chance(connection.lostAnswer);
      const isSlow = dice.chance(connection.slowAnswer);
      const answer = (call as (...all: unknown[]) => Promise<unknown>)(...details);
      await answer.catch(() => {});
      if (isSlow) await new Promise<void>((resolve) => slowAnswers.push(resolve));
      if (isClosing) return never;
      if (isLost) throw new ServiceFailure();
      return answer;
    }) as F;

  /** Delivers the slow answers, as if some seconds had passed. */
  async function pass() {
    for (const arrive of slowAnswers.splice(0)) arrive();
    await settle();
  }

  return {
    ...loadModules(storage, connect),
    pass,
    endConnection() {
      isConnected = false;
    },
    async waitFor<Value>(promise: Promise<Value>) {
      let isSettled = false;
      const stop = () => {
        isSettled = true;
      };
      promise.then(stop, stop);
      while (!isSettled) await pass();
      return promise;
    },
    /** Closes the browser's tab. Requests that `report` sends at once reach the service, but no answer comes back. */
    async close(report: () => void) {
      isClosing = true;
      report();
      await settle();
      isClosed = true;
      slowAnswers = [];
    },
  };
}

type App = ReturnType<typeof startApp>;

/** Simulates a player by the requests that it sends, without a video. */
async function openPlayer(app: App, evening: Evening, firstId: string) {
  const { dice, latest, service, tell } = evening;
  const resumePoints = app.createResumePoints(createOnDemandControl());
  let contentId = firstId;
  let position = 0;
  let startPosition = 0;
  let isContinuation = false;
  let next: Parameters<typeof resumePoints.report>[0]['next'];
  /** The viewer got further on another device, which this player doesn't know. */
  let isBehind = false;

  /** 0 for a finished episode, which starts from the beginning. */
  const resumeSecond = (id: string) => service.secondsOf(id) % DURATION;

  async function findNext() {
    const nextId = nextOf(contentId);
    if (!nextId) return undefined;
    const resume = await app.waitFor(app.fetchResumePoint(nextId, details));
    return { meta: { contentId: nextId }, episodeContext: episodeContextOf(nextId), resume };
  }

  async function begin(id: string, from: number) {
    contentId = id;
    startPosition = from;
    position = from;
    isBehind = resumeSecond(id) > from;
    tell(`plays ${contentId} from ${position}`);
    next = await findNext();
  }

  const report = ({ isPageClosing = false } = {}) =>
    resumePoints.report({
      content: {
        contentId,
        contentType: isFilm(contentId) ? 'movies' : 'tv_show',
        episodeContext: episodeContextOf(contentId),
        startPosition,
        isContinuation,
        isLastEpisode: !nextOf(contentId),
      } as PlayerContent,
      position,
      duration: DURATION,
      next,
      isPageClosing,
    });

  function moveTo(target: number) {
    position = target;
    if (isBehind && position < service.secondsOf(contentId)) return;
    isBehind = false;
    const key = `${currentProfile()} ${titleOf(contentId)}`;
    const nextId = next?.meta.contentId;
    // The viewer has already watched the next episode on another device.
    if (position >= CREDITS && nextId && latest.get(key)?.contentId === nextId) return;
    const newest =
      position < CREDITS
        ? { contentId, position }
        : {
            contentId: nextId ?? contentId,
            position: nextId ? resumeSecond(nextId) : undefined,
          };
    latest.set(key, newest);
  }

  async function goOnWithNext() {
    if (!next) return false;
    isContinuation = true;
    await begin(next.meta.contentId, next.resume.position);
    return true;
  }

  await begin(firstId, (await app.waitFor(app.fetchResumePoint(firstId, details))).position);
  return {
    report,
    isInCredits: () => position >= CREDITS,
    /** Resolves with false when the player has closed at the end of the last title. */
    async watch(intervals: number) {
      for (let count = 0; count < intervals; count += 1) {
        const jumps = dice.chance(0.04);
        moveTo(jumps ? dice.upTo(DURATION - INTERVAL) : Math.min(DURATION, position + INTERVAL));
        if (jumps) tell(`jumps to ${position}`);
        report();
        await app.pass();
        if (next?.resume.isGuess) next = await findNext();
        if (position < DURATION) continue;
        if (!(await goOnWithNext())) return false;
      }
      moveTo(Math.min(DURATION - 1, position + dice.upTo(INTERVAL - 1)));
      tell(`is at ${contentId} ${position}`);
      return true;
    },
    /** The first press in a player that was paused for a while. */
    async wake(press: 'play' | 'jump' | 'next') {
      tell(`wakes its paused player: ${press}`);
      app.forgetKnownAtService();
      isBehind = service.secondsOf(contentId) > position;
      const isFinished = !service.secondsOf(contentId);
      if (press === 'jump') {
        const target = dice.upTo(DURATION - INTERVAL);
        // A jump alone doesn't count if the episode was finished on another device.
        if (isFinished) position = target;
        else moveTo(target);
      }
      if (press === 'next' && position >= CREDITS) position = DURATION;
      if (press !== 'play') report();
      await app.pass();
      next = await findNext();
      if (press === 'next') await goOnWithNext();
    },
  };
}

function createDevice(name: string, family: Evening) {
  const { dice, connection } = family;
  const tell = (event: string) => family.tell(`${name} ${event}`);
  const evening = { ...family, tell };
  const storage = new Map<string, string>();
  let profileId = profiles[0];
  let app: App | undefined;
  let player: Awaited<ReturnType<typeof openPlayer>> | undefined;

  async function openPage(title: string) {
    app ??= startApp(storage, evening);
    const history = await app
      .waitFor(app.fetchWatchHistory({ contentId: title, isSeries: !isFilm(title) }))
      .catch(() => app?.knownHistory(title) ?? []);
    return { app, lastId: app.lastEntry(history)?.contentId };
  }

  function leavePlayer() {
    if (!player || !app) return;
    player.report();
    player = undefined;
    return app.playerLeft();
  }

  async function watchSomething() {
    const title = dice.chance(0.25) ? film : series;
    const page = await openPage(title);
    const isChosen = !page.lastId || dice.chance(0.25);
    const contentId = isFilm(title) ? film : isChosen ? dice.of(episodes) : page.lastId;
    player = await openPlayer(page.app, evening, contentId ?? film);
    return player.watch(1 + dice.upTo(30));
  }

  async function goOnAfterPause() {
    const press = dice.of(['play', 'jump', 'next'] as const);
    await player?.wake(press);
    if (press === 'jump' && dice.chance(0.5)) return true;
    // Watches for at least 30 seconds, because fewer don't count if the episode was finished on another device.
    return player?.watch(3 + dice.upTo(30));
  }

  function choose(profile = profileId) {
    profileId = profile;
    store.dispatch(setCurrentProfile({ profileId }));
  }

  return {
    async use() {
      choose();
      if (dice.chance(0.2)) {
        // Doesn't wait for `leavePlayer`, so that its last report is still pending when another profile is chosen.
        leavePlayer();
        await settle();
        choose(dice.of(profiles));
        tell(`is used by ${profileId}`);
      }
      if (player && dice.chance(0.5)) await app?.waitFor(leavePlayer() ?? never);
      let isOpen = await (player ? goOnAfterPause() : watchSomething());
      const isCutOff = dice.chance(connection.end);
      if (isOpen && isCutOff) {
        tell('loses its connection');
        app?.endConnection();
        isOpen = await player?.watch(1 + dice.upTo(2));
      }
      const ending = dice.of(isOpen ? ['leaves', 'pauses', 'closes', 'closes'] : ['leaves']);
      tell(ending);
      if (ending === 'pauses') {
        player?.report();
        await app?.pass();
      }
      if (ending === 'leaves' || player?.isInCredits()) await app?.waitFor(leavePlayer() ?? never);
      if (ending === 'closes' || isCutOff) {
        await app?.close(() => player?.report({ isPageClosing: true }));
        app = undefined;
        player = undefined;
      }
    },
    async lookIn() {
      choose();
      if (player) await app?.waitFor(leavePlayer() ?? never);
      for (const profile of profiles) {
        choose(profile);
        for (const title of [film, series]) await openPage(title);
      }
    },
  };
}

/** Resolves with the events of the evening if the service has a wrong position in the end. */
async function spendEvening(seed: number, connection: Connection) {
  const events = [`Evening ${seed}`];
  const evening: Evening = {
    dice: createDice(seed),
    connection: { ...connection },
    service: createHistoryService(),
    tell: (event) => events.push(event),
    latest: new Map(),
  };
  const devices = ['phone', 'tablet'].map((name) => createDevice(name, evening));
  for (let turn = 0; turn < 6; turn += 1) await devices[turn % 2]?.use();
  Object.assign(evening.connection, good);
  for (const device of devices) await device.lookIn();

  for (const [key, { contentId, position }] of evening.latest) {
    const [profileId = '', title = ''] = key.split(' ');
    const last = evening.service.lastOf(profileId, title);
    const isThere = last?.contentId === contentId;
    const isRight =
      position === undefined
        ? !last
        : (isThere && Math.abs(last.seconds - position) <= TOLERANCE) ||
          // Players don't report positions below `INTERVAL`.
          (!last && position < INTERVAL);
    if (isRight) continue;
    const found = last ? `${last.contentId} ${last.seconds}` : 'nothing';
    return [...events, `${key}: expected ${contentId} ${position}, found ${found}`].join('\n');
  }
  return undefined;
}

beforeAll(() => {
  jest.spyOn(contents, 'playingSeconds').mockReturnValue(DURATION);
  keepSession({ tokenDetails: { accessToken: 'token' }, subscriber: { customerId: '1' } });
});

test.each([
  // If both devices happen to stop at the same second, the app takes the other device's position for its own.
  ['with a good connection', good, 0.001],
  // If the service misses the last positions of both devices, the app can't know which one is newer.
  ['with answers that get lost and connections that end', bad, 0.006],
])(
  'the watch history ends up with the newest position, %s',
  async (_, connection, tolerated) => {
    const wrong: string[] = [];
    for (let seed = 1; seed <= EVENINGS; seed += 1) {
      const events = await spendEvening(seed, connection);
      if (events) wrong.push(events);
    }
    if (wrong.length > EVENINGS * tolerated) {
      throw new Error(`${wrong.length} evenings went wrong:\n\n${wrong.slice(0, 5).join('\n\n')}`);
    }
  },
  60_000 + EVENINGS * 100,
);

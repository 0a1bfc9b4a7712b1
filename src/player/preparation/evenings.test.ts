import { ServiceFailure } from '#/services/failures';
import { keepSession } from '#/services/session';
import { viewerRoutes } from '../../../demo/catalogue/viewer';
import { createRouter, type SignedInCall } from '../../../demo/routes';
import { createState } from '../../../demo/state';
import { createOnDemandControl } from '../controlStore';
import type { PlayerContent } from '../types';

/*
 * Drives the reports of players through many evenings of one viewer with several devices, a film and a series. Dice decide
 * what the viewer does and what fails. At the end of an evening all devices are opened once more, and then the service
 * has to know what was watched last. The test prints the story of an evening that ends otherwise.
 */

/** Seconds between two reports. */
const INTERVAL = 10;
/** Of the film and of every episode, in seconds. */
const DURATION = 400;
const CREDITS = DURATION * 0.95;
/** By so many seconds the service may be wrong. */
const TOLERANCE = 45;

const film = 'harbour-lights';
const series = 'dark-tides';
const episodes = [1, 2, 3, 4, 5, 6, 7, 8].map((number) => `${series}-s2-e${number}`);
const titleOf = (contentId: string) => (contentId === film ? film : series);
const nextOf = (contentId: string) =>
  contentId === film ? undefined : episodes[episodes.indexOf(contentId) + 1];

/** Lets everything run that waits for no answer. */
const settle = () => new Promise(setImmediate);
const never = new Promise<never>(() => {});

/** The same seed always gives the same numbers. */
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

type Dice = ReturnType<typeof createDice>;

/** The watch history of the demo platform, without a server between. */
function createHistoryService() {
  const state = createState();
  const [account] = state.accounts.accounts;
  const findRoute = createRouter(viewerRoutes);
  const stub: typeof fetch = async (input, { method = 'GET', headers, body } = {}) => {
    const { pathname, searchParams } = new URL(String(input), 'http://demo');
    const found = findRoute(method, pathname);
    const answer = await found?.route.handler({
      path: pathname.slice(1),
      params: found.params,
      query: Object.fromEntries(searchParams),
      body: body ? JSON.parse(String(body)) : {},
      headers: Object.fromEntries(
        [...new Headers(headers)].map(([name, value]) => [name.toLowerCase(), value]),
      ),
      session: { account, deviceId: '' },
      state,
    } as unknown as SignedInCall);
    const { body: envelope, httpStatus } = answer as { body: object; httpStatus: number };
    return new Response(JSON.stringify(envelope), { status: httpStatus });
  };
  const reports = () =>
    [...state.catalogue.viewers.values()].flatMap(({ progress }) => [...progress.values()]);
  return {
    fetch: stub,
    /** What was reported last of a title. */
    lastOf: (title: string) =>
      reports()
        .filter(({ contentId }) => titleOf(contentId) === title)
        .sort((one, other) => other.order - one.order)[0],
    secondsOf: (id: string) => reports().find(({ contentId }) => contentId === id)?.seconds ?? 0,
  };
}

type Modules = typeof import('./resumePoints') & typeof import('#/services/watching/positions');

/** The module that is tested, with a memory of its own. All other modules are shared: loading them takes long. */
function loadModules(storage: Map<string, string>, connect: <F>(call: F) => F): Modules {
  let modules = {} as Modules;
  const calls = jest.requireActual('#/services/watching/calls');
  const connected = Object.entries(calls).map(([name, call]) => [name, connect(call)]);
  jest.isolateModules(() => {
    for (const name of shared) jest.doMock(name, () => actual[name]);
    jest.doMock('#/services/watching/calls', () => Object.fromEntries(connected));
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

const shared = [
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
];
const actual = Object.fromEntries(shared.map((name) => [name, jest.requireActual(name)]));

/** Shares of what can go wrong between a device and the service. */
interface Weather {
  slowAnswers: number;
  lostRequests: number;
  lostAnswers: number;
  /** Of all viewings. */
  brokenConnections: number;
}

const good: Weather = { slowAnswers: 0.1, lostRequests: 0, lostAnswers: 0, brokenConnections: 0 };
const bad: Weather = {
  slowAnswers: 0.1,
  lostRequests: 0.05,
  lostAnswers: 0.05,
  brokenConnections: 0.2,
};

interface Evening {
  dice: Dice;
  weather: Weather;
  tell: (line: string) => void;
  /** What was watched last of a title. Without a position it was watched to its end. */
  latest: Map<string, { contentId: string; position?: number }>;
  service: ReturnType<typeof createHistoryService>;
}

/** An app that was opened. When it is closed, it hears no more answers. */
function openApp(storage: Map<string, string>, { dice, weather }: Evening) {
  const app = { isConnected: true, isClosing: false, isClosed: false };
  let slow: (() => void)[] = [];
  const connect = <F>(call: F) =>
    (async (...details: unknown[]) => {
      if (app.isClosed) return never;
      if (!app.isConnected || dice.chance(weather.lostRequests)) throw new ServiceFailure();
      const isLost = dice.chance(weather.lostAnswers);
      const isSlow = dice.chance(weather.slowAnswers);
      const outcome = await Promise.allSettled([
        (call as (...all: unknown[]) => Promise<unknown>)(...details),
      ]);
      if (isSlow) await new Promise<void>((resolve) => slow.push(resolve));
      if (app.isClosing) return never;
      if (isLost) throw new ServiceFailure();
      if (outcome[0].status === 'rejected') throw outcome[0].reason;
      return outcome[0].value;
    }) as F;
  /** Time goes by: what was slow arrives. */
  const pass = async () => {
    for (const arrive of slow.splice(0)) arrive();
    await settle();
  };
  return {
    ...loadModules(storage, connect),
    pass,
    breakConnection: () => {
      app.isConnected = false;
    },
    async waitFor<Value>(promise: Promise<Value>) {
      let isDone = false;
      promise
        .finally(() => {
          isDone = true;
        })
        .catch(() => {});
      while (!isDone) await pass();
      return promise;
    },
    /** Requests that leave at once still reach the service. */
    async close(lastWords: () => void) {
      app.isClosing = true;
      lastWords();
      await settle();
      app.isClosed = true;
      slow = [];
    },
  };
}

type App = ReturnType<typeof openApp>;

const placeOf = (contentId: string) => {
  const episodeNumber = episodes.indexOf(contentId) + 1;
  return contentId === film
    ? undefined
    : { series: { contentId: series }, seasonId: `${series}-s2`, seasonNumber: 2, episodeNumber };
};

/** As much of a player as the service notices. */
async function openPlayer(app: App, evening: Evening, firstId: string) {
  const { dice, latest, service, tell } = evening;
  const { report } = app.createResumePoints(createOnDemandControl());
  let contentId = firstId;
  let position = 0;
  let isContinuation = false;
  let next: Parameters<typeof report>[0]['next'];
  /** Somebody got further on another device, and this player doesn't know. */
  let isBehind = false;

  const noteBehind = () => {
    isBehind = service.secondsOf(contentId) > position + TOLERANCE;
  };

  async function begin(id: string, from?: number) {
    contentId = id;
    position = from ?? (await app.waitFor(app.fetchResumePoint(id))).position;
    startPosition = position;
    noteBehind();
    next = undefined;
    const nextId = nextOf(id);
    if (!nextId) return;
    const resume = await app.waitFor(app.fetchResumePoint(nextId)).catch(() => ({ position: 0 }));
    next = { meta: { contentId: nextId }, place: placeOf(nextId), resume };
  }
  let startPosition = 0;

  const tellService = () =>
    report({
      content: {
        contentId,
        contentType: contentId === film ? 'movies' : 'tv_show',
        place: placeOf(contentId),
        startPosition,
        isContinuation,
        isLastEpisode: !nextOf(contentId),
      } as PlayerContent,
      position,
      duration: DURATION,
      next,
    });

  function note() {
    if (isBehind && position < service.secondsOf(contentId)) return;
    isBehind = false;
    if (position < CREDITS) latest.set(titleOf(contentId), { contentId, position });
    else if (next) {
      const { meta, resume } = next;
      latest.set(titleOf(contentId), { contentId: meta.contentId, position: resume.position });
    } else latest.set(titleOf(contentId), { contentId });
  }

  await begin(firstId);
  tell(`  plays ${contentId} from ${position}`);
  return {
    /** Watches for some intervals; false when the player has closed at the end. */
    async watch(intervals: number) {
      for (let count = 0; count < intervals; count += 1) {
        position = Math.min(DURATION, position + INTERVAL);
        if (dice.chance(0.04)) {
          position = dice.upTo(DURATION - INTERVAL);
          tell(`  jumps to ${position}`);
        }
        note();
        tellService();
        await app.pass();
        if (position < DURATION) continue;
        if (!next) return false;
        isContinuation = true;
        await begin(next.meta.contentId, next.resume.position);
        tell(`  goes on with ${contentId} from ${position}`);
      }
      position = Math.min(DURATION - 1, position + dice.upTo(INTERVAL - 1));
      note();
      tell(`  is at ${contentId} ${position}`);
      return true;
    },
    tellService,
    isInCredits: () => position >= CREDITS,
    comeBack() {
      app.viewerWasAway(contentId);
      noteBehind();
    },
  };
}

function createDevice(name: string, evening: Evening) {
  const { dice, weather, latest } = evening;
  const tell = (line: string) => evening.tell(`${name} ${line}`);
  const storage = new Map<string, string>();
  let app: App | undefined;
  let player: Awaited<ReturnType<typeof openPlayer>> | undefined;

  const openPage = async (title: string) => {
    app ??= openApp(storage, evening);
    const { fetchWatchHistory, knownHistory, waitFor } = app;
    const history = await waitFor(
      fetchWatchHistory({ contentId: title, isSeries: title === series }),
    ).catch(() => knownHistory(title));
    return { app, last: (app.primaryEntry(history) ?? history.at(-1))?.contentId };
  };

  const leavePlayer = async () => {
    if (!player || !app) return;
    player.tellService();
    player = undefined;
    await app.waitFor(app.playerLeft());
  };

  return {
    async watch() {
      // A few seconds more of an episode that was finished on another device don't count.
      let least = 1;
      if (player && dice.chance(0.5)) {
        tell('goes on with its paused player');
        player.comeBack();
        least = 3;
      } else {
        await leavePlayer();
        const title = dice.chance(0.25) ? film : series;
        const page = await openPage(title);
        const chosen = title === series && dice.chance(0.25) ? dice.of(episodes) : page.last;
        player = await openPlayer(
          page.app,
          { ...evening, tell },
          chosen ?? (title === film ? film : 'dark-tides-s2-e1'),
        );
      }
      const isCutOff = dice.chance(weather.brokenConnections);
      let isOpen = await player.watch(least + dice.upTo(30));
      if (isOpen && isCutOff) {
        tell('loses its connection');
        app?.breakConnection();
        isOpen = await player.watch(1 + dice.upTo(2));
      }
      const ending = dice.of(isOpen ? ['leave', 'pause', 'close', 'close'] : ['leave']);
      tell(ending);
      if (ending === 'leave') await leavePlayer();
      if (ending === 'pause' && player?.isInCredits()) await leavePlayer();
      else if (ending === 'pause') {
        player?.tellService();
        await app?.pass();
      }
      if (ending === 'close' || isCutOff) {
        await app?.close(() => player?.tellService());
        app = undefined;
        player = undefined;
      }
    },
    /** Opens the app and looks at what has been watched. */
    async lookIn() {
      await leavePlayer();
      for (const title of latest.keys()) await openPage(title);
    },
  };
}

/** Resolves with the story of the evening if it ends with a wrong position. */
async function spend(seed: number, weather: Weather) {
  const story: string[] = [];
  const service = createHistoryService();
  globalThis.fetch = service.fetch;
  const evening: Evening = {
    dice: createDice(seed),
    weather: { ...weather },
    tell: (line) => story.push(line),
    latest: new Map(),
    service,
  };
  const devices = ['phone', 'tablet'].map((name) => createDevice(name, evening));
  for (let turn = 0; turn < 6; turn += 1) await devices[turn % 2]?.watch();
  Object.assign(evening.weather, good);
  for (const device of devices) await device.lookIn();
  for (const [title, { contentId, position }] of evening.latest) {
    const last = service.lastOf(title);
    const isRight =
      position === undefined
        ? last?.contentId !== contentId
        : position <= TOLERANCE && !last
          ? true
          : last?.contentId === contentId && Math.abs(last.seconds - position) <= TOLERANCE;
    if (isRight) continue;
    const found = last ? `${last.contentId} ${last.seconds}` : 'nothing';
    return [
      `Evening ${seed}`,
      ...story,
      `watched last: ${contentId} ${position}`,
      `the service has: ${found}`,
    ].join('\n');
  }
  return undefined;
}

beforeAll(() =>
  keepSession({ tokenDetails: { accessToken: 'token' }, subscriber: { customerId: '1' } }),
);

test.each([
  ['good', good, 0],
  ['bad', bad, 0.01],
])('with a %s connection the newest position counts', async (_, weather, tolerated) => {
  const count = Number(process.env.EVENINGS ?? 300);
  const wrong: string[] = [];
  for (let seed = 1; seed <= count; seed += 1) {
    const story = await spend(seed, weather);
    if (story) wrong.push(story);
  }
  console.log(wrong.length, wrong.slice(0, 3).join('\n\n'));
  expect(wrong.length).toBeLessThanOrEqual(count * tolerated);
});

import type { Hardware } from './app/hardware';
import { bundleApp } from './bundle';
import { createNetwork } from './network';
import type { Platform } from './platform';
import { idOf, lengthOf, type Part, partShownAs, partWithId, type TitleName } from './programme';
import { createClock, currentTime, pass, until, wait } from './time';

type App = typeof import('./app');

export const deviceNames = ['laptop', 'phone', 'television'] as const;
export type DeviceName = (typeof deviceNames)[number];

const account = { email: 'viewer@example.com', password: 'Mivo1234' };
/** Televisions have no profiles. What is watched there belongs to the first one. */
export const profileNames = ['Amani', 'Zuri'] as const;
export type ProfileName = (typeof profileNames)[number];

/** Learns what the screens show, except trailers. */
export interface Onlooker {
  begins(device: Device, part: Part, position: number): void;
  sees(device: Device, part: Part, position: number): void;
}

/** The names of the globals that an app finds on its device. */
const globalNames = [
  // Libraries keep what all their copies share in it, and would never let go of an app.
  'globalThis',
  'hardware',
  'window',
  'document',
  'navigator',
  'fetch',
  'setTimeout',
  'clearTimeout',
  'setInterval',
  'clearInterval',
  'performance',
  'crypto',
  'process',
  // React would use these instead of the device's timers.
  'setImmediate',
  'MessageChannel',
];

let startCode: ((...globals: unknown[]) => App) | undefined;

/** Has to be called before the first evening. */
export async function prepareDevices() {
  startCode ??= new Function(...globalNames, await bundleApp()) as unknown as typeof startCode;
}

function createStorage() {
  const texts = new Map<string, string>();
  return {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem: (key: string, text: string) => void texts.set(key, text),
    removeItem: (key: string) => void texts.delete(key),
  };
}

/** Loads a copy of the app, which knows nothing but what is in the storage. */
function launch(
  name: DeviceName,
  {
    localStorage,
    network,
    ...screen
  }: Pick<Hardware, 'begins' | 'shows'> & {
    localStorage: ReturnType<typeof createStorage>;
    network: ReturnType<typeof createNetwork>;
  },
) {
  const clock = createClock();
  const listeners = new Map<string, Set<(event: object) => void>>();
  let isRunning = true;
  const hardware: Hardware = {
    kind: name,
    isOnline: () => network.isOnline,
    lengthOf,
    ...screen,
    appState: 'active',
    appStateListeners: new Set(),
  };
  const window = {
    localStorage,
    location: { origin: 'http://service', search: name === 'television' ? '?device=tv' : '' },
    addEventListener(event: string, listener: (event: object) => void) {
      const known = listeners.get(event) ?? new Set();
      listeners.set(event, known.add(listener));
    },
    removeEventListener: (event: string, listener: (event: object) => void) =>
      void listeners.get(event)?.delete(listener),
  };
  const globals: Record<string, unknown> = {
    globalThis: {},
    hardware,
    window,
    document: { documentElement: { removeAttribute() {} } },
    navigator: {
      userAgent: '',
      get onLine() {
        return network.isOnline;
      },
    },
    fetch: network.fetchOn(clock, () => isRunning),
    setTimeout: clock.setTimeout,
    clearTimeout: clock.clear,
    setInterval: clock.setInterval,
    clearInterval: clock.clear,
    performance: { now: currentTime },
    crypto: { getRandomValues: (bytes: Uint8Array) => bytes.map(() => Math.random() * 256) },
    process: { env: {} },
  };
  if (!startCode) throw new Error('Call prepareDevices first');
  return {
    clock,
    app: startCode(...globalNames.map((global) => globals[global])),
    send(event: string) {
      for (const listener of [...(listeners.get(event) ?? [])]) listener({});
    },
    setState(state: Hardware['appState']) {
      hardware.appState = state;
      for (const listener of [...hardware.appStateListeners]) listener(state);
    },
    isInFront: () => hardware.appState === 'active',
    end() {
      isRunning = false;
      clock.remove();
    },
  };
}

/** A device in the hands of a viewer. */
export function createDevice(name: DeviceName, platform: Platform, onlooker: Onlooker) {
  const localStorage = createStorage();
  const network = createNetwork(platform);
  let running: ReturnType<typeof launch> | undefined;
  let profile: ProfileName = profileNames[0];
  const screen = () => running?.app.screen ?? {};
  const player = () => (running?.app.isPlayerOpen() ? screen().player : undefined);

  /** Starts the app if it is closed. Returns undefined if that is impossible without a connection. */
  async function open() {
    if (running) return running.app;
    const tell = (event: keyof Onlooker) => (title: string, position: number) => {
      const part = partShownAs(title);
      // Nobody looks at a page that is just leaving the screen.
      if (part && player()) onlooker[event](device, part, position);
    };
    running = launch(name, {
      localStorage,
      network,
      begins: tell('begins'),
      shows: tell('sees'),
    });
    const { app } = running;
    const attempt = async () => {
      await app.start();
      await app.signIn(account);
      if (name !== 'television') await app.chooseProfile(profile);
      return true;
    };
    for (let tries = 0; tries < 3; tries += 1) {
      if (await wait(attempt().catch(() => false))) {
        app.show();
        await pass(1);
        return app;
      }
      await pass(2);
    }
    device.kill();
    return undefined;
  }

  async function openTitle(title: TitleName) {
    const app = await open();
    if (!app) return undefined;
    if (screen().title?.contentData.contentId !== idOf(title)) {
      app.openHome();
      app.openTitle(idOf(title), title === 'the film' ? 'movies' : 'series');
    }
    // The page offers to try again if it can't be loaded.
    for (let tries = 0; tries < 3; tries += 1) {
      await until(() => !!screen().title?.isLoaded || !!screen().title?.failure);
      if (screen().title?.isLoaded) return screen().title;
      await pass(2);
      screen().title?.reload();
      await pass(0.1);
    }
    return undefined;
  }

  /** Looks for an episode in the list of the title's page. */
  async function findEpisode({ id }: Part) {
    const page = screen().title;
    for (const season of page?.seasons ?? []) {
      const episodes = await wait(season.fetchAll().catch(() => []));
      const found = episodes.find(({ contentId }) => contentId === id);
      if (found) return found;
    }
    return undefined;
  }

  const device = {
    name,
    network,
    get profile() {
      return profile;
    },
    get player() {
      return player();
    },
    isCovered: () => !!screen().isCovered,
    isOpen: () => !!running,
    isAsleep: () => !!running?.clock.isStopped(),
    isInFront: () => !!running?.isInFront(),
    isPlaying: () =>
      !!running && !device.isAsleep() && player()?.control$.get('isPaused') === false,
    open,
    openTitle,
    async watch(title: TitleName) {
      (await openTitle(title))?.watch();
      await until(() => !!player(), 15);
    },
    async choose(part: Part) {
      const page = await openTitle(part.title);
      const episode = await findEpisode(part);
      if (episode) page?.play(episode);
      await until(() => !!player(), 15);
    },
    async chooseInPlayer(part: Part) {
      const episode = await findEpisode(part);
      if (episode) player()?.playEpisode?.(episode);
    },
    /** The titles under "Continue Watching". */
    async begunTitles() {
      (await open())?.openHome();
      await pass(5);
      return running?.app.begunIds().map((id) => partWithId(id ?? '')?.title) ?? [];
    },
    /** The percentages watched, by the id of the episode. */
    bars: () => screen().title?.resume.progressOf ?? {},
    async playTrailer() {
      await openTitle('the film');
      running?.app.playTrailer();
    },
    pressOffer(label: string) {
      screen()
        .offer?.answers.find((one) => one.label === label)
        ?.press();
    },
    closeLid: () => running?.clock.stop(),
    openLid: () => running?.clock.resume(),
    setState: (state: 'active' | 'background') => running?.setState(state),
    setOnline(isOnline: boolean) {
      if (network.isOnline !== isOnline) network.troubledAt = currentTime();
      network.isOnline = isOnline;
      running?.send(isOnline ? 'online' : 'offline');
    },
    /** Impossible without a connection. */
    async changeProfile(next: ProfileName) {
      const change = async () => {
        await running?.app.chooseProfile(next);
        return true;
      };
      if (await wait(change().catch(() => false))) profile = next;
    },
    async signOut() {
      if (running) await wait(running.app.signOut());
      await device.kill();
    },
    /** Browsers tell the page of a closing tab. Other systems only say that the app isn't in front any more. */
    async close() {
      if (name === 'laptop') {
        running?.clock.stop();
        running?.send('beforeunload');
        running?.send('pagehide');
      } else if (running?.isInFront()) running.setState('background');
      await pass(name === 'laptop' ? 0 : 2);
      device.kill();
    },
    kill() {
      running?.end();
      running = undefined;
    },
  };
  return device;
}

export type Device = ReturnType<typeof createDevice>;

import {
  type Browser,
  type BrowserContext,
  chromium,
  type Locator,
  type Page,
} from 'playwright-core';
import { createDemoPlatform, type DemoPlatform } from '../demo/server';
import { closeWelcome, signedIn as storageOf } from './visitors';

// Plain JavaScript without types, because the npm scripts use it before anything is compiled.
const { findBrowser } = require('../scripts/findBrowser');

/** `LATENESS=1000` delays each response by up to a second. This finds tests that only pass on a fast machine. */
const lateness = {
  milliseconds: Number(process.env.LATENESS ?? 0),
  seed: process.env.SEED ?? '',
};

// Runs a failed test once more, because a busy machine can make one fail. Errors of both runs are printed, and
// `npm test` names the test at its end.
if (!lateness.milliseconds) jest.retryTimes(1, { logErrorsBeforeRetry: true });

const windows = {
  phone: { width: 390, height: 844 },
  turnedPhone: { width: 844, height: 390 },
  smallPhone: { width: 360, height: 640 },
  tablet: { width: 800, height: 1180 },
  television: { width: 1920, height: 1080 },
  /** Has a mouse and no touch screen. */
  laptop: { width: 1366, height: 768 },
};

/**
 * A name for the demo platform that isn't `localhost`. On such addresses, browsers offer fewer features to pages
 * without `https`.
 */
const otherMachine = 'demo.example';

type Visit = {
  window?: keyof typeof windows;
  /** Path and query of the address, relative to the start page. */
  at?: string;
  /** The content of the browser's storage at the start. */
  storage?: Record<string, unknown>;
  withIntro?: boolean;
  /** The time of the page at the start. */
  clock?: Date;
  /** Pattern of addresses whose requests fail. */
  lacks?: string;
  /** Doesn't close the sign-in page that opens for guests at the start. */
  keepsWelcome?: boolean;
};

/** Starts one browser and one demo platform for all tests of a file. Each test begins with the initial state. */
export function openBrowser() {
  let browser: Browser;
  let platform: DemoPlatform;
  let contexts: BrowserContext[] = [];
  const forbidden: string[] = [];

  beforeAll(async () => {
    platform = createDemoPlatform({ appFolder: process.env.APP_FOLDER });
    await platform.listen();
    browser = await chromium.launch({
      executablePath: findBrowser(),
      args: [`--host-resolver-rules=MAP ${otherMachine} 127.0.0.1`],
    });
  });
  // No programme ends by itself during a test, at whatever time it runs.
  beforeEach(() => control({ startOver: true, lateness, programmeEndsIn: 300 }));
  afterEach(async () => {
    // Handlers of `route` that are still waiting for a response would otherwise make the next test fail.
    const pages = contexts.flatMap((context) => context.pages());
    await Promise.all(pages.map((page) => page.unrouteAll({ behavior: 'ignoreErrors' })));
    await Promise.all(contexts.map((context) => context.close()));
    contexts = [];
    // Fails the test if the page's security headers have blocked something.
    expect(forbidden.splice(0)).toEqual([]);
  });
  afterAll(async () => {
    await browser?.close();
    await platform?.close();
  });

  /**
   * Orders failures or changes of state from the demo platform. See `demo/control.ts`. On televisions, some features need
   * fields that only phones are promised: `control({ answersFor: 'phone' })` sends them to televisions, too.
   */
  const control = (order: object) => platform.control(order);

  /**
   * Returns the storage of a viewer who has signed in before: `openApp({ storage: await signedIn() })`. The account
   * family@example.com has packs, a rental, a history, a profile with a PIN and one of a child.
   */
  const signedIn = (email?: string) => storageOf(platform.url, email);

  /** Opens the app in a new browser context, which counts as another device. */
  async function openApp({
    window = 'phone',
    at = '',
    storage = {},
    withIntro = false,
    clock,
    lacks,
    keepsWelcome = false,
  }: Visit = {}) {
    const context = await browser.newContext({
      viewport: windows[window],
      reducedMotion: withIntro ? 'no-preference' : 'reduce',
      hasTouch: window !== 'laptop',
    });
    contexts.push(context);
    context.on('page', countRequests);
    context.on('console', (message) => {
      if (message.text().includes('Content Security Policy')) forbidden.push(message.text());
    });
    context.setDefaultTimeout(20_000);
    const isTelevision = window === 'television';
    // The television app adds a prefix to its stored keys.
    const kept = Object.fromEntries(
      Object.entries({ SELECTED_LANGUAGE: 'eng', ...storage }).map(([key, value]) => [
        isTelevision ? `tv.${key}` : key,
        value,
      ]),
    );
    await context.addInitScript((entries) => {
      if (sessionStorage.getItem('prepared')) return;
      sessionStorage.setItem('prepared', 'yes');
      for (const [key, value] of Object.entries(entries)) {
        localStorage.setItem(key, JSON.stringify(value));
      }
    }, kept);
    const page = await context.newPage();
    if (clock) await page.clock.install({ time: clock });
    if (lacks) await page.route(lacks, (request) => request.abort());
    await page.goto(`${platform.url}app/${at}${isTelevision ? '?device=tv' : ''}`);
    const isGuestAtHome = !('TOKEN_DETAILS' in storage) && !at && !isTelevision;
    if (isGuestAtHome && !keepsWelcome) await closeWelcome(page);
    return page;
  }

  /**
   * Opens a title by its link, as a viewer who has signed in before. The first profile of family@example.com is
   * "Rehema".
   */
  async function openTitle(link: string, visit: Omit<Visit, 'at'> = {}, profile = 'Amani') {
    const storage = visit.storage ?? (await signedIn());
    const page = await openApp({ ...visit, storage, at: `details/${link}` });
    await page.getByRole('button', { name: profile, exact: true }).click();
    return page;
  }

  /**
   * Ends the current programmes on the demo platform, and moves the clock of the page on to when every device has noticed
   * that.
   */
  async function endProgrammes(page: Page) {
    const answer = await fetch(`${platform.url}homescreen-service/pub/v1/rail/on-now?limit=1`);
    const [{ endDate }] = (await answer.json()).data.results.contentList;
    await control({ programmeEndsIn: 0 });
    await page.clock.fastForward(endDate - Date.now() + 70_000);
  }

  const url = () => platform.url;
  const urlForOthers = () => url().replace('127.0.0.1', otherMachine);

  return { control, endProgrammes, openApp, openTitle, signedIn, url, urlForOthers };
}

const unanswered = new WeakMap<Page, Set<unknown>>();

function countRequests(page: Page) {
  const requests = new Set<unknown>();
  unanswered.set(page, requests);
  page.on('request', (request) => requests.add(request));
  page.on('requestfinished', (request) => requests.delete(request));
  page.on('requestfailed', (request) => requests.delete(request));
}

/** Waits until the page has loaded everything that it wants to: all requests are answered, and no others follow. */
export async function hasSettled(page: Page) {
  for (let quiet = 0; quiet < 5; quiet += 1) {
    await page.waitForTimeout(100);
    if (unanswered.get(page)?.size) quiet = -1;
  }
}

/** Waits for the next frame, and then for the given time. Only needed where a test can't wait for something visible. */
export const drawn = (page: Page, milliseconds = 0) =>
  page.evaluate(
    (more) => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve, more))),
    milliseconds,
  );

/** Scrolls down until an element is visible. */
export async function scrollTo(page: Page, target: Locator) {
  await page.mouse.move(200, 500);
  for (let step = 0; step < 300 && !(await target.first().isVisible()); step += 1) {
    await page.mouse.wheel(0, 400);
    await drawn(page);
  }
  await target.first().waitFor();
}

/** Waits until an element is in the visible part of the page. */
export async function inSight(page: Page, target: Locator) {
  await page.waitForFunction(
    (element) => {
      const { top = -1, bottom = 0 } = element?.getBoundingClientRect() ?? {};
      return top >= 0 && bottom <= window.innerHeight;
    },
    await target.elementHandle(),
  );
}

/** Waits until an element has the focus. That is when a screen reader reads it out. */
export const hasFocus = (target: Locator) => target.and(target.page().locator(':focus')).waitFor();

/** Waits until the video is playing, within 20 seconds after a position. */
export const reach = (page: Page, second = 0) =>
  page.waitForFunction((wanted) => {
    const { currentTime = 0, seeking, paused } = document.querySelector('video') ?? {};
    return !seeking && !paused && currentTime > wanted && currentTime < wanted + 20;
  }, second);

/**
 * Waits until the page reacts to "Back". Directly after it appears, it ignores the press, which could be an accidental
 * second one.
 */
export const mayGoBack = (page: Page) => drawn(page, 400);

type VideoState = Partial<Pick<HTMLVideoElement, 'paused' | 'playbackRate' | 'volume' | 'muted'>>;

/** Waits until the video element has the given properties. */
export const becomes = (page: Page, wanted: VideoState) =>
  page.waitForFunction((states) => {
    const video = document.querySelector('video');
    return Object.entries(states).every(
      ([name, value]) => Math.abs(Number(video?.[name as 'volume']) - Number(value)) < 0.01,
    );
  }, wanted);

/** Waits until a video is playing. */
export const playing = (page: Page) =>
  page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0.5);

export type { Page };

import {
  type Browser,
  type BrowserContext,
  chromium,
  type Locator,
  type Page,
} from 'playwright-core';
import { createDemoPlatform, type DemoPlatform } from '../demo/server';
import { closeWelcome, signedIn as storageOf } from './visitors';

// The scripts look for the browser before anything is compiled, so theirs is plain JavaScript.
const { findBrowser } = require('../scripts/findBrowser');

// A beat missed there is printed and tried again; what fails twice is a fault.
jest.retryTimes(1, { logErrorsBeforeRetry: true });

const windows = {
  phone: { width: 390, height: 844 },
  turnedPhone: { width: 844, height: 390 },
  smallPhone: { width: 360, height: 640 },
  tablet: { width: 800, height: 1180 },
  television: { width: 1920, height: 1080 },
  /** Has a mouse and no touch screen. */
  laptop: { width: 1366, height: 768 },
};

/** The demo platform under a name that is not this machine's own: there browsers offer less to pages without `https`. */
const otherMachine = 'demo.example';

type Visit = {
  window?: keyof typeof windows;
  /** The address below the app's own. */
  at?: string;
  /** What the browser's storage holds before the app starts. */
  storage?: Record<string, unknown>;
  withIntro?: boolean;
  /** What the app's clock says when it starts. */
  clock?: Date;
  /** Files that don't arrive. */
  lacks?: string;
  /** Leaves sign-in open that greets a guest at home. */
  keepsWelcome?: boolean;
};

/** One browser and one demo platform for the journeys of a file; each journey starts clean. */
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
  beforeEach(() => control({ startOver: true }));
  afterEach(async () => {
    await Promise.all(contexts.map((context) => context.close()));
    contexts = [];
    // What the app needs has to be allowed by the headers that it is served with.
    expect(forbidden.splice(0)).toEqual([]);
  });
  afterAll(async () => {
    await browser?.close();
    await platform?.close();
  });

  /** Orders from the demo platform what a bad day brings. */
  const control = (order: object) => platform.control(order);

  /**
   * The storage of a viewer who signed in before: `openApp({ storage: await signedIn() })`. The account of
   * family@example.com has lived: packs, a rental, a history, a locked profile and one of a child.
   */
  const signedIn = (email?: string) => storageOf(platform.url, email);

  /** Each call is another device, with a storage of its own. */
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
    context.on('console', (message) => {
      if (message.text().includes('Content Security Policy')) forbidden.push(message.text());
    });
    context.setDefaultTimeout(20_000);
    const isTelevision = window === 'television';
    // A television keeps its own things, beside those of a phone in the same browser.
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

  /** Opens a title by its link, as a viewer who signed in before. The account that has lived: 'Rehema'. */
  async function openTitle(link: string, visit: Omit<Visit, 'at'> = {}, profile = 'Amani') {
    const storage = visit.storage ?? (await signedIn());
    const page = await openApp({ ...visit, storage, at: `details/${link}` });
    await page.getByRole('button', { name: profile, exact: true }).click();
    return page;
  }

  /** The programmes on air end, for the platform and for a page with a clock. */
  async function endProgrammes(page: Page) {
    const answer = await fetch(`${platform.url}homescreen-service/pub/v1/rail/on-now?limit=1`);
    const [{ endDate }] = (await answer.json()).data.results.contentList;
    await control({ programmeEndsIn: 0 });
    await page.clock.fastForward(endDate - Date.now());
  }

  const url = () => platform.url;
  const urlForOthers = () => url().replace('127.0.0.1', otherMachine);

  return { control, endProgrammes, openApp, openTitle, signedIn, url, urlForOthers };
}

/** Until the page shows what it made of the last press, and so much longer, for what nobody can see coming. */
export const drawn = (page: Page, milliseconds = 0) =>
  page.evaluate(
    (more) => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve, more))),
    milliseconds,
  );

/** Moves the page on until something is in it. */
export async function scrollTo(page: Page, target: Locator) {
  await page.mouse.move(200, 500);
  for (let step = 0; step < 300 && !(await target.first().isVisible()); step += 1) {
    await page.mouse.wheel(0, 400);
    await drawn(page);
  }
  await target.first().waitFor();
}

/** Until something can be seen without scrolling. */
export async function inSight(page: Page, target: Locator) {
  await page.waitForFunction(
    (element) => {
      const { top = -1, bottom = 0 } = element?.getBoundingClientRect() ?? {};
      return top >= 0 && bottom <= window.innerHeight;
    },
    await target.elementHandle(),
  );
}

/** Until something has the focus: that is what a screen reader reads out. */
export const hasFocus = (target: Locator) => target.and(target.page().locator(':focus')).waitFor();

/** Until the picture moves, not long behind a second of the title. */
export const reach = (page: Page, second = 0) =>
  page.waitForFunction((wanted) => {
    const { currentTime = 0, seeking, paused } = document.querySelector('video') ?? {};
    return !seeking && !paused && currentTime > wanted && currentTime < wanted + 20;
  }, second);

/** A page that has just come back takes no press on its way out: that may be the second one of a hasty finger. */
export const mayGoBack = (page: Page) => drawn(page, 400);

type VideoState = Partial<Pick<HTMLVideoElement, 'paused' | 'playbackRate' | 'volume' | 'muted'>>;

/** Until the video does what a control told it. */
export const becomes = (page: Page, wanted: VideoState) =>
  page.waitForFunction((states) => {
    const video = document.querySelector('video');
    return Object.entries(states).every(
      ([name, value]) => Math.abs(Number(video?.[name as 'volume']) - Number(value)) < 0.01,
    );
  }, wanted);

/** Waits until the picture moves. */
export const playing = (page: Page) =>
  page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0.5);

export type { Page };

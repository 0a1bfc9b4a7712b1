import { type BrowserContext, chromium, type Page } from 'playwright-core';
import { streamAddresses } from '../demo/catalogue/streams/addresses';
import { createDemoPlatform } from '../demo/server';
import { closeWelcome, signedIn } from '../e2e/visitors';
import { findBrowser } from './findBrowser.js';

const playerLibrary = 'node_modules/shaka-player/dist/shaka-player.compiled-es2021.js';

const RUNS = 5;

/** Chromium's preset "Fast 4G". */
const phoneNetwork = {
  offline: false,
  latency: 165,
  downloadThroughput: 1_012_500,
  uploadThroughput: 168_750,
};
/** Factor by which the processor is slowed down, to be as slow as that of a phone. */
const PHONE_SLOWNESS = 4;

const platform = createDemoPlatform({ appFolder: process.env.APP_FOLDER });
const address = await platform.listen();
const browser = await chromium.launch({ executablePath: findBrowser() });

/** Returns the median of a few runs. Each run has a new browser context without a cache. */
async function median(
  run: (page: Page, context: BrowserContext) => Promise<number>,
  viewport = { width: 390, height: 844 },
) {
  const results: number[] = [];
  for (let count = 0; count < RUNS; count += 1) {
    const context = await browser.newContext({
      viewport,
      reducedMotion: 'reduce',
    });
    await context.addInitScript(() => {
      localStorage.setItem('SELECTED_LANGUAGE', '"eng"');
      localStorage.setItem('tv.SELECTED_LANGUAGE', '"eng"');
    });
    results.push(await run(await context.newPage(), context));
    await context.close();
  }
  return Math.round(results.sort((a, b) => a - b)[Math.floor(RUNS / 2)] as number);
}

/** Calls a function in the page before every frame, and returns its first result that is truthy. */
async function when(page: Page, find: () => unknown) {
  const found = await page.waitForFunction(find, null, { polling: 'raf' });
  return (await found.jsonValue()) as number;
}

async function openSlowly(page: Page, path: string) {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', phoneNetwork);
  await page.goto(address + path, { waitUntil: 'commit' });
}

/** Measures the time until the browser shows the logo, which is the first picture. */
async function timeToLogo(page: Page) {
  await openSlowly(page, 'app/');
  return when(page, () => performance.getEntriesByName('first-contentful-paint')[0]?.startTime);
}

/** Measures the time from opening an address until the tabs are shown. */
async function timeToTabs(page: Page, path: string) {
  await openSlowly(page, path);
  return when(page, () => document.querySelector('[role=tab]') && performance.now());
}

/** Measures the time until the tabs are shown on a later visit, when the browser has cached the scripts. */
async function timeToTabsAgain(page: Page) {
  for (const _ of ['first', 'second']) {
    await timeToTabs(page, 'app/');
    await page.waitForLoadState('networkidle');
  }
  return timeToTabs(page, 'app/');
}

/** Measures the time until guests see the sign-in page, which opens at the start. */
async function timeToSignIn(page: Page) {
  await openSlowly(page, 'app/');
  return when(page, () => document.querySelector('input') && performance.now());
}

/** Measures the time until signed-in viewers see their profiles. */
async function timeToProfiles(page: Page, context: BrowserContext) {
  await signIn(context);
  await openSlowly(page, 'app/');
  return when(page, () => document.body.textContent.includes('Amani') && performance.now());
}

/**
 * The page to compare with: it sends the same requests in the same order and shows the tabs, without an app around
 * them.
 */
const barePage = `<!DOCTYPE html><meta charset="utf-8"><script type="module">
  const get = async (path) => (await fetch('/' + path)).json();
  await get('config-service/pub/v1/platform-configs');
  const [menu] = await Promise.all([
    get('homescreen-service/pub/v2/menu/list/platformId'),
    get('config-service/pub/v1/dictionaries/mivo-demo'),
  ]);
  for (const { tabName } of menu.data.menuDataList) {
    document.body.insertAdjacentHTML('beforeend', '<button role="tab">' + tabName + '</button>');
  }
</script>`;

const servePage = (page: Page, path: string, body: string) =>
  page.route(address + path, (route) => route.fulfill({ contentType: 'text/html', body }));

async function startUp() {
  const app = await median((page) => timeToTabs(page, 'app/'));
  const floor = await median(async (page) => {
    await servePage(page, 'bare', barePage);
    return timeToTabs(page, 'bare');
  });
  const again = await median(timeToTabsAgain);
  const logo = await median(timeToLogo);
  const forGuests = await median(timeToSignIn);
  const profiles = await median(timeToProfiles);
  const times = (time: number) => `${time} ms (${(time / floor).toFixed(1)} times)`;
  return [
    `Start-up on a phone's network: ${times(app)} at the first visit, ${times(again)} later; a bare page takes ${floor} ms`,
    `First picture: the logo after ${logo} ms`,
    `First page: ${forGuests} ms until guests see sign-in, ${profiles} ms until others see their profiles`,
  ].join('\n');
}

async function openTab(page: Page, name: string) {
  await page.goto(`${address}app/`);
  await closeWelcome(page);
  const tab = page.getByRole('tab', { name });
  await tab.waitFor();
  await page.waitForLoadState('networkidle');
  return tab;
}

/** Measures the time from pressing a tab until three pictures of its rails are loaded. */
async function timeToPosters(page: Page) {
  const tab = await openTab(page, 'Movies');
  await tab.evaluate((element) => {
    for (const image of document.images) image.dataset.earlier = 'yes';
    performance.mark('pressed');
    (element as HTMLElement).click();
  });
  return when(page, () => {
    const pictures = [...document.images].filter(
      ({ src, complete, naturalWidth, dataset }) =>
        !dataset.earlier && /posters|covers/.test(src) && complete && naturalWidth > 0,
    );
    const [pressed] = performance.getEntriesByName('pressed');
    return pictures.length >= 3 && pressed && performance.now() - pressed.startTime;
  });
}

/** Adds a tab for the longest page of the demo platform, which has none. */
async function addLongTab(page: Page) {
  await page.route('**/menu/list/**', async (route) => {
    const response = await route.fetch();
    const menu = await response.json();
    const { menuDataList: tabs } = menu.data;
    tabs.push({ ...tabs[0], id: 'long', tabName: 'Long', linkToPage: 'long-page', position: 99 });
    await route.fulfill({ response, json: menu });
  });
}

/**
 * Returns the longest time, in milliseconds, that a script blocks the page while it is scrolled on a slow processor.
 */
async function longestTask(page: Page, move: () => Promise<void>) {
  await page.waitForLoadState('networkidle');
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: PHONE_SLOWNESS });
  await browser.startTracing(page, { categories: ['devtools.timeline'] });
  await page.mouse.move(200, 400);
  await move();
  const trace = JSON.parse((await browser.stopTracing()).toString());
  const scripts = trace.traceEvents.filter(({ name }: { name: string }) => name === 'FunctionCall');
  // CPU time, which doesn't include the time of other programs.
  return Math.max(...scripts.map(({ tdur = 0 }: { tdur?: number }) => tdur)) / 1000;
}

async function turnWheel(page: Page, steps: number, right: number, down: number) {
  for (let step = 0; step < steps; step += 1) {
    await page.mouse.wheel(right, down);
    await page.waitForTimeout(30);
  }
}

/** Scrolls through a page of 30 rails. */
async function scrollRails(page: Page) {
  await addLongTab(page);
  await (await openTab(page, 'Long')).click();
  await page.getByRole('heading', { name: 'Rail 1', exact: true }).waitFor();
  return longestTask(page, () => turnWheel(page, 60, 0, 120));
}

/** Scrolls the guide of all channels down, and then through the day. */
async function scrollGuide(page: Page, context: BrowserContext) {
  await openTitle(page, context, 'channel/Mivo-News/mivo-news');
  await page.getByRole('button', { name: 'TV Guide' }).click();
  await page.getByRole('button', { name: 'Mivo News', exact: true }).waitFor();
  // Waits until the first rows are rendered and the channel on the page below has stopped.
  await page.waitForTimeout(1000);
  return longestTask(page, async () => {
    await turnWheel(page, 60, 0, 60);
    await turnWheel(page, 60, 60, 0);
  });
}

/** Returns the longest time from a key press of the remote until the focus has moved, on a page of 30 rails. */
async function keyToFocus(page: Page, context: BrowserContext) {
  await addLongTab(page);
  await page.goto(`${address}app/?device=tv`);
  await page.getByText('Guest User').click();
  await page.getByRole('button', { name: 'Watch Now' }).waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('menuitem', { name: 'Long' }).click();
  await page.getByRole('heading', { name: 'Rail 1', exact: true }).waitFor();
  await page.waitForLoadState('networkidle');

  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: PHONE_SLOWNESS });
  await page.evaluate(() => {
    let pressed = 0;
    window.addEventListener('keydown', ({ timeStamp }) => (pressed = timeStamp), true);
    window.addEventListener('focusin', () =>
      performance.mark('moved', { detail: performance.now() - pressed }),
    );
  });
  for (let step = 0; step < 40; step += 1) {
    await page.keyboard.press('ArrowDown');
    await page.waitForTimeout(150);
  }
  const times = await page.evaluate(() =>
    performance.getEntriesByName('moved').map((mark) => (mark as PerformanceMark).detail as number),
  );
  return Math.max(...times);
}

/** Measures the time from pressing a button until the video plays. */
async function pressToMove(page: Page, name: string) {
  await page.waitForLoadState('networkidle');
  await page.getByRole('button', { name }).evaluate((element) => {
    performance.mark('pressed');
    (element as HTMLElement).click();
  });
  return when(page, () => {
    const [pressed] = performance.getEntriesByName('pressed');
    const isMoving = (document.querySelector('video')?.currentTime ?? 0) > 0;
    return isMoving && pressed && performance.now() - pressed.startTime;
  });
}

/**
 * The page to compare with: it plays the same stream with the same player library, and nothing else. The library is
 * loaded when the button is pressed, or ahead.
 */
const barePlayer = (isAhead: boolean) => `<!DOCTYPE html><button>Watch Now</button><video></video>
<script>
  const library = () => new Promise((resolve) => {
    const script = document.createElement('script');
    script.src = 'library.js';
    script.onload = resolve;
    document.head.append(script);
  });
  const ahead = ${isAhead} && library();
  document.querySelector('button').onclick = async () => {
    await (ahead || library());
    const video = document.querySelector('video');
    const player = new shaka.Player();
    await player.attach(video);
    await player.load('${streamAddresses('', 'feature').dash}');
    video.play();
  };
</script>`;

async function timeToBareFrame(page: Page, isAhead: boolean) {
  await servePage(page, 'bare', barePlayer(isAhead));
  await page.route('**/library.js', (route) => route.fulfill({ path: playerLibrary }));
  await page.goto(`${address}bare`);
  return pressToMove(page, 'Watch Now');
}

/** Fills the storage of the browser as if a viewer had signed in before. */
const signIn = async (context: BrowserContext) =>
  context.addInitScript(
    (entries) => {
      for (const [key, value] of Object.entries(entries)) {
        localStorage.setItem(key, JSON.stringify(value));
      }
    },
    await signedIn(address),
  );

async function openTitle(page: Page, context: BrowserContext, link: string) {
  // Resets the demo platform, which may still count the player of the previous run and refuse a second one.
  await fetch(`${address}demo/control`, { method: 'POST', body: '{"startOver": true}' });
  await signIn(context);
  await page.goto(`${address}app/details/${link}`);
  await page.getByRole('button', { name: 'Amani' }).click();
}

async function timeToFrame(page: Page, context: BrowserContext) {
  await openTitle(page, context, 'movies/Harbour-Lights/harbour-lights');
  await page.getByRole('heading', { name: 'Harbour Lights' }).waitFor();
  return pressToMove(page, 'Watch Now');
}

async function firstFrame() {
  const app = await median(timeToFrame);
  const floor = await median((page) => timeToBareFrame(page, false));
  const floorAhead = await median((page) => timeToBareFrame(page, true));
  return `First frame: ${app} ms, ${(app / floor).toFixed(1)} times the ${floor} ms of a bare page (${floorAhead} ms with its player fetched ahead)`;
}

console.log(await startUp());
console.log(
  `Home page: ${await median(timeToPosters)} ms from the press of a tab to its first posters`,
);
console.log(
  `Scrolling: ${await median(scrollRails)} ms of script at most in one go, ${PHONE_SLOWNESS} times slowed down; in the guide ${await median(scrollGuide)} ms`,
);
console.log(
  `Television: ${await median(keyToFocus, { width: 1920, height: 1080 })} ms at most from a key to the focus, ${PHONE_SLOWNESS} times slowed down`,
);
console.log(await firstFrame());

await browser.close();
await platform.close();

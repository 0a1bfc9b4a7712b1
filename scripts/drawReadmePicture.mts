/** Draws the picture at the top of the README, from the running app: `npx tsx scripts/drawReadmePicture.mts` */
import { writeFile } from 'node:fs/promises';
import path from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { createDemoPlatform } from '../demo/server';
import { signedIn } from '../e2e/visitors';
import { findBrowser } from './findBrowser.js';
import { buildBrowserApp, root } from './lib.mjs';

type Device = {
  name: 'phone' | 'tablet' | 'tv';
  width: number;
  height: number;
  /** The part of its size that the device has in the picture. */
  scale: number;
  /** The page that the address opens. Without it, the home page opens. */
  link?: string;
  open: (page: Page) => Promise<void>;
};

const chooseProfile = (page: Page) => page.getByRole('button', { name: 'Rehema' }).click();

const devices: Device[] = [
  { name: 'phone', width: 390, height: 844, scale: 0.66, open: chooseProfile },
  {
    name: 'tablet',
    width: 800,
    height: 1180,
    scale: 0.52,
    link: 'details/series/Dark-Tides/dark-tides',
    open: chooseProfile,
  },
  {
    name: 'tv',
    width: 1920,
    height: 1080,
    scale: 0.52,
    async open(page) {
      await page.getByRole('button', { name: 'Watch Now' }).waitFor();
      await page.keyboard.press('Escape');
      await page.getByRole('menuitem', { name: 'Movies' }).click();
      await page.getByRole('heading', { name: 'Red Dust Highway' }).waitFor();
    },
  },
];

if (!buildBrowserApp()) process.exit(1);
const platform = createDemoPlatform();
const address = await platform.listen();
const browser = await chromium.launch({ executablePath: findBrowser() });

/** Returns a picture of the device's screen as an address for an `<img>`. */
async function capture({ name, width, height, link = '', open }: Device) {
  const context = await browser.newContext({
    viewport: { width, height },
    reducedMotion: 'reduce',
    hasTouch: name !== 'tv',
  });
  const prefix = name === 'tv' ? 'tv.' : '';
  const storage = { SELECTED_LANGUAGE: 'eng', ...(await signedIn(address, 'family@example.com')) };
  await context.addInitScript(
    ([prefix, entries]) => {
      for (const [key, value] of Object.entries(entries))
        localStorage.setItem(prefix + key, JSON.stringify(value));
    },
    [prefix, storage] as const,
  );
  const page = await context.newPage();
  await page.goto(`${address}app/${link}?device=${name}`);
  await open(page);
  await page.waitForLoadState('networkidle');
  // Pictures fade in.
  await page.waitForTimeout(1000);
  return `data:image/png;base64,${(await page.screenshot()).toString('base64')}`;
}

const frame = async (device: Device) =>
  `<img class="${device.name}" width="${device.width * device.scale}" src="${await capture(device)}">`;

const page = await browser.newPage({ viewport: { width: 1800, height: 664 } });
await page.setContent(`<style>
  body { margin: 0 2px; height: 100vh; display: flex; align-items: center; justify-content: space-between }
  img { background: #05040a; border: solid #05040a; outline: 2px solid #4b4560; outline-offset: -1px }
  .phone { border-width: 9px; border-radius: 34px }
  .tablet { border-width: 12px; border-radius: 26px }
  .tv { border-width: 8px 8px 16px; border-radius: 10px }
</style>${(await Promise.all(devices.map(frame))).join('')}`);

// Playwright can't save WebP, the only format that makes a small file of pictures with a transparent background.
const session = await page.context().newCDPSession(page);
await session.send('Emulation.setDefaultBackgroundColorOverride', {
  color: { r: 0, g: 0, b: 0, a: 0 },
});
const { data } = await session.send('Page.captureScreenshot', { format: 'webp', quality: 80 });
await writeFile(path.join(root, 'README.webp'), data, 'base64');

await browser.close();
await platform.close();

import { chromium } from 'playwright-core';
import { findBrowser } from '../../scripts/findBrowser.js';

/** Opens a page in the system's Chromium, in which the pictures and films of the demo are drawn. */
export const openPage = async (width: number, height: number) => {
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--no-sandbox', '--font-render-hinting=none'],
  });
  const page = await browser.newPage({ viewport: { width, height } });
  // The TypeScript runner adds calls of this function to the code that runs in the page.
  await page.addInitScript('globalThis.__name = (value) => value');
  await page.goto('about:blank');
  return { page, close: () => browser.close() };
};

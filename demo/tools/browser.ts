import { chromium } from 'playwright-core';

/** The system's Chromium draws what the demo platform shows. */
export const openPage = async (width: number, height: number) => {
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: ['--no-sandbox', '--font-render-hinting=none'],
  });
  const page = await browser.newPage({ viewport: { width, height } });
  // The TypeScript runner wraps functions with this name, and pages don't know it.
  await page.addInitScript('globalThis.__name = (value) => value');
  await page.goto('about:blank');
  return { page, close: () => browser.close() };
};

import { drawn, type Page } from './support';

const KEYS = {
  up: 'ArrowUp',
  down: 'ArrowDown',
  left: 'ArrowLeft',
  right: 'ArrowRight',
  ok: 'Enter',
  back: 'Escape',
  playPause: 'MediaPlayPause',
};

type Key = keyof typeof KEYS;

/** Presses keys of the remote one after the other, each after the page has reacted to the last one. */
export async function press(page: Page, ...keys: Key[]) {
  for (const key of keys) {
    await page.keyboard.press(KEYS[key]);
    await drawn(page);
  }
}

/** Holds a key down, which makes it repeat. */
export async function hold(page: Page, key: Key, milliseconds: number) {
  const until = Date.now() + milliseconds;
  while (Date.now() < until) {
    await page.keyboard.down(KEYS[key]);
    await page.waitForTimeout(50);
  }
  await page.keyboard.up(KEYS[key]);
}

/** Returns the label of the element with the focus. Without one, `document.activeElement` would be the whole page. */
export const focused = (page: Page) =>
  page.evaluate(() => {
    const element = document.querySelector(':focus');
    return element?.getAttribute('aria-label') ?? element?.textContent ?? '';
  });

export const expectFocus = (page: Page, name: string | RegExp) =>
  page.waitForFunction(
    ([source, isExact]) => {
      const element = document.querySelector(':focus');
      const label = element?.getAttribute('aria-label') ?? element?.textContent ?? '';
      return isExact ? label === source : new RegExp(source as string).test(label);
    },
    [typeof name === 'string' ? name : name.source, typeof name === 'string'] as const,
  );

/** Opens a page from the side menu, whatever has the focus. */
export async function choose(page: Page, entry: string) {
  await press(page, 'back');
  await page.getByRole('menu').waitFor();
  const entries = await page.getByRole('menuitem').allTextContents();
  const steps = entries.indexOf(entry) - entries.indexOf(await focused(page));
  await press(page, ...Array(Math.abs(steps)).fill(steps > 0 ? 'down' : 'up'), 'ok');
}

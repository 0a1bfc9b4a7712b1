import { becomes, drawn, hasFocus, openBrowser, type Page, playing } from './support';

const { openTitle } = openBrowser();

/** Plays a film of 96 seconds. The controls are visible at the start. */
async function watch() {
  const page = await openTitle('movies/Harbour-Lights/harbour-lights', { window: 'turnedPhone' });
  await page.getByRole('button', { name: 'Watch Now' }).dblclick();
  await playing(page);
  // A double click must not select the player's texts.
  expect(await page.evaluate(() => String(getSelection()).trim())).toBe('');
  return page;
}

/** Waits until playback is at a second of the film, or just after it. */
const reach = (page: Page, second: number) =>
  page.waitForFunction((wanted) => {
    const { currentTime = 0, seeking } = document.querySelector('video') ?? {};
    return !seeking && currentTime >= wanted && currentTime < wanted + 15;
  }, second);

/** Focuses the button first, because that shows the controls if they are hidden. */
async function press(page: Page, name: string) {
  const button = page.getByRole('button', { name, exact: true });
  await button.focus();
  await button.click();
}

async function choose(page: Page, list: string, choice: string) {
  await press(page, list);
  await page.getByRole('radio', { name: choice }).first().click();
  await page.getByRole('button', { name: 'Close' }).click();
}

/** Returns a function that converts a position on a slider to coordinates of the page. */
async function placeOn(page: Page, slider: string) {
  await page.getByRole('slider', { name: slider }).focus();
  const box = await page.getByRole('slider', { name: slider }).boundingBox();
  if (!box) throw new Error(`There is no slider "${slider}"`);
  return (right: number, down: number) =>
    [box.x + box.width * right, box.y + box.height * down] as const;
}

test('a viewer pauses, seeks, jumps and turns the volume down', async () => {
  const page = await watch();
  await press(page, 'Pause');
  await becomes(page, { paused: true });

  const position = await placeOn(page, 'Position');
  await page.mouse.move(...position(0.1, 0.5));
  await page.mouse.down();
  await page.mouse.move(...position(0.5, 0.5), { steps: 4 });
  // Longer than the timeout that hides the controls when no finger is on them.
  await drawn(page, 3500);
  await page.getByText('00:48').waitFor();
  const middle = await page.evaluate(() =>
    document
      .elementFromPoint(window.innerWidth / 2, window.innerHeight / 2)
      ?.closest('[aria-label]')
      ?.getAttribute('aria-label'),
  );
  expect(middle).toBe('Play');
  // Letting go outside the bar must not count as a click on the picture, which would hide the controls.
  await page.mouse.move(...position(0.5, -1));
  await page.mouse.up();
  await reach(page, 48);
  await page.getByRole('button', { name: 'Play', exact: true }).click({ trial: true });

  await press(page, 'Forward 10 seconds');
  await press(page, 'Forward 10 seconds');
  await reach(page, 68);
  await page.keyboard.press('ArrowLeft');
  await reach(page, 58);
  await becomes(page, { paused: true });
  await page.keyboard.press('k');
  await becomes(page, { paused: false, muted: false, volume: 1 });

  const volume = await placeOn(page, 'Volume');
  await page.mouse.click(...volume(0.5, 0.75));
  await becomes(page, { volume: 0.25 });
  // Keeps the controls from hiding during the press, which would then miss the button.
  await page.getByRole('button', { name: 'From the beginning' }).hover();
  await press(page, 'From the beginning');
  await reach(page, 0);
});

test('speed, language and subtitles change the picture and sound', async () => {
  const page = await watch();
  await choose(page, 'Playback Speed', '1.5x');
  await becomes(page, { paused: false, playbackRate: 1.5 });

  await choose(page, 'Video Quality', '240P');
  await page.waitForFunction(() => document.querySelector('video')?.videoHeight === 240);

  const swahili = page.waitForRequest(/audio-swa/);
  await choose(page, 'Audio and subtitles', 'Kiswahili');
  await swahili;

  await press(page, 'Audio and subtitles');
  await page.getByRole('radiogroup', { name: 'Subtitles' }).getByText('English').click();
  await page.keyboard.press('Escape');
  await page.locator('.shaka-text-container').getByText(/\w/).first().waitFor();
});

test('audio description can be chosen, and the next episode has it too', async () => {
  const page = await openTitle('series/Backbeat-City/backbeat-city', { window: 'turnedPhone' });
  await page.getByRole('button', { name: 'Watch Now' }).click();
  await playing(page);
  const description = page.waitForRequest(/audio-eng-described/);
  await choose(page, 'Audio and subtitles', 'English with audio description');
  await description;
  const nextStream = page.waitForRequest(/\.mpd/);
  await press(page, 'Next Episode');
  await nextStream;
  await page.waitForRequest(/audio-eng-described/);
});

test('a jump right after a change of speed keeps the new speed', async () => {
  const page = await watch();
  // Makes shaka-player check its buffer after the speed is set and before the browser sends `ratechange`.
  const speeds = await page.evaluateHandle(() => {
    const set: number[] = [];
    const { prototype } = HTMLMediaElement;
    const original = Object.getOwnPropertyDescriptor(prototype, 'playbackRate');
    Object.defineProperty(prototype, 'playbackRate', {
      ...original,
      set(this: HTMLVideoElement, speed: number) {
        original?.set?.call(this, speed);
        if (set.push(speed) > 1) return;
        queueMicrotask(() => {
          this.currentTime = 70;
          this.dispatchEvent(new Event('seeking'));
        });
      },
    });
    return set;
  });
  await choose(page, 'Playback Speed', '1.5x');
  await reach(page, 71);
  expect(await speeds.jsonValue()).not.toContain(1);
});

test('a film waits for a failing server and then continues at the same position', async () => {
  const page = await watch();
  await page.route(/\.m4s/, (route) => route.fulfill({ status: 503 }));
  const position = await placeOn(page, 'Position');
  await page.mouse.click(...position(0.75, 0.5));
  await page.getByText('Server Not Available').waitFor();
  await page.unroute(/\.m4s/);
  await reach(page, 72);
  await page.getByText('Server Not Available').waitFor({ state: 'detached' });
});

test('the player can be used by keyboard alone', async () => {
  const page = await watch();
  const focus = page.locator(':focus');
  const speed = page.getByRole('button', { name: 'Playback Speed' });
  await speed.focus();
  await page.keyboard.press('Enter');
  await page.getByRole('radio').first().waitFor();
  // Tab stays within the list.
  await page.keyboard.press('Shift+Tab');
  expect(await focus.innerText()).toBe('0.5x');
  await page.keyboard.press('Space');
  await page.keyboard.press('Escape');
  expect(await focus.getAttribute('aria-label')).toBe('Playback Speed');
  await becomes(page, { paused: false, playbackRate: 0.5 });

  await page.getByRole('button', { name: 'Report' }).focus();
  await page.keyboard.press('Enter');
  await page.getByRole('radiogroup', { name: 'Issue Type' }).waitFor();
  await page.keyboard.press('Escape');
  await hasFocus(page.getByRole('button', { name: 'Report' }));
});

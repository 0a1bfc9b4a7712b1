/*
 * Runs the classic player in a browser: jumping, quality, going on to the next episode, resuming,
 * reporting a problem, and the pages that open when a title can't be played. The tests watch the
 * video element and the headings, and move its position close to the end instead of waiting for
 * it. Where the server's answers don't lead to the wanted case, a route changes them on the way.
 * Such a route has to be set before the player asks for the address.
 */
import { openBrowser, type Page, reach } from './support';

const { openApp, signedIn, url } = openBrowser();

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click();

/**
 * The title is the rest of the address, such as "movies/night-ferry". It doesn't wait for a video,
 * because some titles lead to another page instead.
 */
async function watch(title: string) {
  const page = await openApp({
    window: 'turnedPhone',
    at: `classic/Player/${title}`,
    storage: await signedIn(),
  });
  await press(page, 'Amani');
  return page;
}

test('the classic player jumps, changes the quality, goes on to the next episode and saves the position', async () => {
  const page = await watch('series/dark-tides');
  await page.getByRole('heading', { name: 'High Water' }).waitFor();
  await reach(page);
  // With the video paused, only the jump can bring the position to 10, not playing on.
  await press(page, 'Pause');
  await press(page, 'Forward 10 seconds');
  await reach(page, 10);

  await press(page, 'Video Quality');
  await page.getByRole('radio', { name: '270P' }).click();
  // The height of the decoded picture shows that the stream itself has changed and not just the
  // selected option.
  await page.waitForFunction(() => document.querySelector('video')?.videoHeight === 240);

  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    // The video lasts 96 seconds, so two are left until the next episode has to follow.
    video.currentTime = 94;
  });
  await page.getByRole('heading', { name: 'The Pilot’s Chair' }).waitFor();
  await reach(page);
  for (const key of ['ArrowRight', 'ArrowRight', 'ArrowRight']) await page.keyboard.press(key);
  await reach(page, 30);
  await press(page, 'Back');

  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  // Opens the series again without naming an episode. The second one has to come up near 30
  // seconds and in the chosen quality, so both were kept when the player was closed.
  await page.goto(`${url()}app/classic/Player/series/dark-tides`);
  await press(page, 'Amani');
  await page.getByRole('heading', { name: 'The Pilot’s Chair' }).waitFor();
  await reach(page, 30);
  await page.waitForFunction(() => document.querySelector('video')?.videoHeight === 240);
});

test('near the end of a long episode the next one can be started by mouse and keyboard', async () => {
  const page = await openApp({
    window: 'laptop',
    at: 'classic/Player/series/dark-tides',
    storage: await signedIn(),
  });
  // Both routes have to be in place before the press that starts the player, so this test opens
  // the app itself instead of calling watch.
  await page.route('**/feature.mpd', async (route) => {
    const answer = await route.fetch();
    // Makes the episode 1020 seconds long, that is 17 minutes, in the manifest alone. The media
    // stays as it is.
    const manifest = (await answer.text()).replace('"PT96S"', '"PT1020S"');
    await route.fulfill({ response: answer, body: manifest });
  });
  // The film has no such late parts. Without an answer the player waits for them, while a 404 would end it.
  await page.route(/\/\d{3}\.m4s/, () => {});
  await press(page, 'Amani');
  const next = page.getByRole('button', { name: 'Next Episode' });

  async function goLate() {
    await reach(page);
    const bar = page.getByRole('slider', { name: 'Position' });
    const { width = 0, height = 0 } = (await bar.boundingBox()) ?? {};
    // 96% of 1020 seconds is about 979, which leaves some 41 seconds, late enough for the button
    // to be offered.
    await bar.click({ position: { x: width * 0.96, y: height / 2 } });
    await next.first().waitFor();
  }
  await goLate();
  await page.mouse.click(400, 200);
  // Moving the mouse to the card shows the controls.
  await next.last().click();
  await page.getByRole('heading', { name: 'The Pilot’s Chair' }).waitFor();

  await goLate();
  // The first episode change was made by mouse. Here press() gives the button the focus and then
  // sends Enter.
  await next.first().press('Enter');
  await page.getByRole('heading', { name: 'Salt' }).waitFor();
  await reach(page);
});

test('a guest plays a free title, reports a problem and is asked whether they are still watching', async () => {
  const page = await openApp({
    window: 'turnedPhone',
    at: 'classic/Player/movies/harbour-lights',
  });
  await reach(page);
  await press(page, 'Video Quality');
  await page.getByRole('radio', { name: '720P' }).click();
  await page.getByText('Please login to stream video on high quality.').waitFor();

  await press(page, 'Report');
  await page.getByRole('radio', { name: 'Blank Screen' }).click();
  await page.getByLabel('Name').fill('Neema');
  await page.getByLabel('Email').fill('neema@example.com');
  await press(page, 'Submit');
  await page.getByText('Your query has been raised to our support team').waitFor();

  await reach(page);
  await page.evaluate(() => {
    // Keeps the real function before replacing it, since the new one calls it. Four hours add
    // 14,400,000 milliseconds to each reading, while timers run on at their usual pace.
    const { now } = Date;
    const hours = 4;
    Date.now = () => now() + hours * 3_600_000;
  });
  await page.getByRole('heading', { name: 'Are you still watching Harbour Lights?' }).waitFor();
  await page.getByText('Auto close after').waitFor();
  await press(page, 'Continue watching');
  await reach(page);
});

test('a title that does not exist opens the page that says so', async () => {
  const page = await watch('movies/no-such-film');
  await page.getByText('Content not found').waitFor();
});

test('a title that has to be paid for opens its own page', async () => {
  const page = await watch('movies/night-ferry');
  await page.getByRole('heading', { name: 'Night Ferry' }).waitFor();
  await page.getByText('In a pack').first().waitFor();
});

test('if the next episode has to be paid for, the page of the series offers to buy it', async () => {
  const page = await watch('series/dark-tides');
  // Matches the request for what follows episode 1 and addresses that end in episode 2. Episode 1
  // itself isn't touched, so it plays.
  await page.route(/dark-tides-s1-e(1\/NEXT|2$)/, async (route) => {
    const response = await route.fetch();
    const answer = await response.json();
    // Replaces only the offers, so the rest of the answer still describes the real episode, now
    // sold in a pack that the viewer is expected not to have.
    answer.data.meta.offers = [{ subscriptionType: 'Svod', entitlement: ['ANOTHER_PACK'] }];
    await route.fulfill({ response, json: answer });
  });
  await reach(page);
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.currentTime = 94;
  });
  await page.getByRole('button', { name: 'Subscribe Package' }).waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('heading', { name: 'Dark Tides' }).waitFor();
});

/*
 * Plays films and episodes with advertisement breaks in a browser, in the current player, the
 * classic one and on televisions. A break is recognised by its notice on the page, the film by the
 * position and duration of the video element. The tests jump to a break or break its fragments,
 * then watch it through or leave the player, and afterwards wait for a position in the film.
 * sitThrough waits for a notice to come and go, so it belongs where a break is due; elsewhere it
 * would wait in vain.
 */
import { expectFocus, press as pressKey } from './remote';
import { becomes, openBrowser, type Page, reach } from './support';

const { control, openApp, openTitle, signedIn, url } = openBrowser();

/** Positions in seconds, shortly after the end of an ad break. The break before the film isn't listed. */
const breakEnds = { middle: 56.3, last: 115.8 };

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click();

const notice = (page: Page) => page.getByText(/^Advertisement · /);

/** Waits until the advertisements are over. They play at four times their speed, but not a frame of the film does. */
async function sitThrough(page: Page) {
  await notice(page).waitFor();
  await page.evaluate(
    async ([video, shown]) => {
      // Leaves a video alone that already runs at another speed. The wait after the evaluation
      // then lasts as long as the break itself.
      if (!(video instanceof HTMLVideoElement) || video.playbackRate !== 1) return;
      video.playbackRate = 4;
      // Looks once per drawn frame, so the speed is reset soon after the notice has left the
      // document.
      while (shown?.isConnected) await new Promise(requestAnimationFrame);
      // Resets nothing but its own value: if the player has meanwhile set 2, for instance, that
      // speed stays.
      if (video.playbackRate === 4) video.playbackRate = 1;
    },
    [await page.locator('video').elementHandle(), await notice(page).elementHandle()] as const,
  );
  await notice(page).waitFor({ state: 'detached' });
}

async function jump(page: Page, steps: number) {
  const key = steps > 0 ? 'ArrowRight' : 'ArrowLeft';
  for (let step = 0; step < Math.abs(steps); step += 1) await page.keyboard.press(key);
}

test('a film plays its advertisements once, and repeats one during which the player was closed', async () => {
  const page = await openTitle('movies/Kite-Season/kite-season');
  await press(page, 'Watch Now');
  await notice(page).waitFor();
  // Starts to wait before the press, because the new window could otherwise open before anything
  // listens for it.
  const advertiser = page.waitForEvent('popup');
  await press(page, 'Learn More');
  await (await advertiser).getByRole('heading', { name: /^Moonjar/ }).waitFor();
  await sitThrough(page);

  await jump(page, 6);
  await reach(page, 60);
  await jump(page, -2);
  await notice(page).waitFor();
  await press(page, 'Back');
  await press(page, 'Resume');
  await sitThrough(page);
  await reach(page, breakEnds.middle);
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    // 42 lies before the end of the middle break at 56.3, so the film passes the place of a
    // watched break again. The count below doesn't wait, so it has to come after that position is
    // reached.
    video.currentTime = 42;
  });
  await reach(page, breakEnds.middle);
  expect(await notice(page).count()).toBe(0);
});

/** Waits until the film plays without advertisements. With them, it is longer. */
const playsAlone = (page: Page, second: number) =>
  page.waitForFunction((wanted) => {
    // Without a video both values are 0, and 0 isn't greater than a wanted second of 0, so the
    // wait goes on.
    const { duration = 0, currentTime = 0 } = document.querySelector('video') ?? {};
    return duration < 100 && currentTime > wanted && currentTime < wanted + 10;
  }, second);

/**
 * Takes a piece of a pattern: '2[3-8]' fails the fragments 23 to 28, and '[0-2]' fails 0 to 2 but
 * not 10, because a slash has to stand before the number. Call it before the player fetches these
 * fragments.
 */
const breakFragments = (page: Page, numbers: string) =>
  page.route(new RegExp(`/sponsored/.*/(${numbers})\\.m4s`), (route) =>
    route.fulfill({ status: 404 }),
  );

test('a film continues at its position without a broken advertisement', async () => {
  const page = await openTitle('movies/Kite-Season/kite-season');
  await breakFragments(page, '2[3-8]');
  await press(page, 'Watch Now');
  await sitThrough(page);
  await jump(page, 3);
  await reach(page, 36);
  await playsAlone(page, 37);
  expect(await page.getByRole('button', { name: 'Retry' }).count()).toBe(0);
});

test.each([
  ['on televisions', 'television', 'details/movies/Kite-Season/kite-season'],
  ['in the earlier player', 'turnedPhone', 'classic/Player/movies/kite-season'],
] as const)('a film begins without its first advertisement %s', async (_, window, at) => {
  await control({ answersFor: 'phone' });
  const page = await openApp({ window, at, storage: await signedIn() });
  await breakFragments(page, '[0-2]');
  if (window === 'television') {
    await expectFocus(page, 'Watch Now');
    await pressKey(page, 'ok');
  } else await press(page, 'Amani');
  await playsAlone(page, 0);
});

test('the classic player first plays advertisements that a seek has skipped, then the wanted position', async () => {
  const at = 'classic/Player/movies/kite-season';
  const page = await openApp({ window: 'turnedPhone', at, storage: await signedIn() });
  await press(page, 'Amani');
  await sitThrough(page);
  await press(page, 'Playback Speed');
  await page.getByRole('radio', { name: '2x' }).click();
  await jump(page, 6);
  await notice(page).waitFor();
  await becomes(page, { playbackRate: 1 });
  // Doesn't use sitThrough, which would set the speed to 4 and then to 1, and so interfere with
  // the check that the player restores the chosen 2.
  await notice(page).waitFor({ state: 'detached' });
  await reach(page, 60);
  await becomes(page, { playbackRate: 2 });

  await jump(page, 6);
  await notice(page).waitFor();
  await press(page, 'Back');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await page.goto(`${url()}app/${at}`);
  await press(page, 'Amani');
  await sitThrough(page);
  await reach(page, breakEnds.last);
});

test('on televisions the viewer can only pause an advertisement or leave the player', async () => {
  await control({ answersFor: 'phone' });
  const page = await openApp({
    window: 'television',
    at: 'details/series/Ward-Nine/ward-nine',
    storage: await signedIn(),
  });
  await expectFocus(page, 'Watch Now');
  await pressKey(page, 'ok');
  await notice(page).waitFor();
  await pressKey(page, 'right', 'ok', 'playPause');
  await becomes(page, { paused: true });
  const place = await page
    .locator('video')
    .evaluate((video: HTMLVideoElement) => video.currentTime);
  // Six steps lead to second 60 in the tests above, so one step would exceed 5. A smaller position
  // shows that the right key did nothing during the break.
  expect(place).toBeLessThan(5);
  await pressKey(page, 'ok');
  await sitThrough(page);
  await expectFocus(page, 'Pause');

  await pressKey(page, 'back');
  await jump(page, 4);
  await notice(page).waitFor();
  await pressKey(page, 'back');
  await expectFocus(page, 'Resume S1 E1');
  await pressKey(page, 'ok');
  await sitThrough(page);
  await reach(page, breakEnds.middle);
});

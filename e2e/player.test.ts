/*
 * Plays titles in a real browser and checks that viewing goes on where it stopped, on the same
 * device or another one, and that a refused title shows a message instead. Many tests use
 * `watchSome` to bring a title to second 30, leave the player in some way, and then expect a
 * "Resume" button and `reach(page, 30)`. The position has to survive the closed player, so these
 * tests go through the details page or a rail again rather than look at the old video. `control`
 * makes requests fail and ends that again with `calm`.
 */
import { expectFocus, press as pressKeys } from './remote';
import { mayGoBack, openBrowser, type Page, reach, scrollTo } from './support';
import { watchOnTablet } from './visitors';

const { control, openApp, openTitle, signedIn, url } = openBrowser();

/**
 * Playwright applies `exact` to strings and ignores it for regular expressions. So 'Resume'
 * doesn't match "Resume S1 E3", while /^Episode 1: / finds an episode whatever its title is.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string | RegExp) => button(page, name).click();

/** Jumps to the 30th second of the title that has just started. */
async function watchSome(page: Page) {
  await reach(page);
  // The keys only work once the controls are mounted, a moment after playback has started.
  await button(page, 'Pause').waitFor({ state: 'attached' });
  // Three presses lead to second 30, so one press is worth ten seconds.
  for (const key of ['ArrowRight', 'ArrowRight', 'ArrowRight']) await page.keyboard.press(key);
  await reach(page, 30);
}

/** Sends both taps without waiting for the app to react. */
async function tapTwiceOnSlowPhone(page: Page) {
  // Measured before the slowdown, so that both taps can go out at once. `boundingBox` gives null
  // for an invisible button, and the tap would then land at 10, 10.
  const { x = 0, y = 0 } = (await button(page, 'Back').boundingBox()) ?? {};
  // CDP sessions exist in Chromium-based browsers only.
  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 20 });
  const tap = () => page.touchscreen.tap(x + 10, y + 10);
  // Starts the second tap before the first has resolved. If the app took both as steps back, it
  // would leave the details page too, and the "Resume" button that the test presses next would be
  // missing.
  await Promise.all([tap(), tap()]);
  await page.locator('video').waitFor({ state: 'detached' });
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
}

const protectedFilm = 'movies/The-Copper-Vault/copper-vault';

test.each([
  ["the player's own button", (page: Page) => press(page, 'Back')],
  ['a hasty double press', (page: Page) => button(page, 'Back').dblclick()],
  ['a hasty double tap on a slow phone', tapTwiceOnSlowPhone],
  ['the button of the browser', (page: Page) => page.goBack()],
  [
    'closing its tab',
    async (page: Page) => {
      // Loads a new document in the same tab, which ends the player without its Back button. The
      // app then asks for the profile again.
      await page.goto(`${url()}app/details/movies/Harbour-Lights/harbour-lights`);
      await press(page, 'Amani');
    },
  ],
])('a film that was closed by %s continues at the same position', async (_, leave) => {
  const page = await openTitle('movies/Harbour-Lights/harbour-lights');
  await press(page, 'Watch Now');
  await watchSome(page);
  await leave(page);
  await press(page, 'Resume');
  await reach(page, 30);
});

test.each([
  ['a film', 'Paper Lanterns', 'Watch Now'],
  ['an episode', 'Daily Kitchen', /^Episode 1: /],
])(
  '%s that was opened from a rail goes on from there at the same second',
  async (_, name, play) => {
    const page = await openApp({ storage: await signedIn() });
    await press(page, 'Amani');
    // A title can be in several rails, hence `first()`. The locator is looked up anew at each use,
    // so the second click below can hit a different card from the first one.
    const card = page.getByRole('button', { name, exact: true }).first();
    await scrollTo(page, card);
    await card.click();
    await page.getByRole('heading', { name }).waitFor();
    await press(page, play);
    await watchSome(page);
    await press(page, 'Back');
    await page.getByRole('button', { name: /^Resume/ }).waitFor();
    await mayGoBack(page);
    await press(page, 'Back');

    // "Continue Watching" is above the other rails.
    await page.mouse.move(200, 500);
    // Negative means upwards. The wheel event goes to whatever is under the mouse, so the mouse is
    // moved over the page first.
    await page.mouse.wheel(0, -9000);
    await page.getByRole('heading', { name: 'Continue Watching' }).waitFor();
    await card.click();
    await press(page, /^Resume/);
    await reach(page, 30);
  },
);

test('a protected title plays, and shows an error when its licence is refused', async () => {
  const page = await openTitle(protectedFilm);
  await press(page, 'Watch Now');
  await reach(page);
  await page.goBack();

  // Refuses repeatedly, so that a second request by the app doesn't get a licence before `calm` is
  // called.
  await control({ fail: { path: 'licence', times: 9, with: 403 } });
  await press(page, 'Watch Now');
  await page.getByText('Unable to Play Content').waitFor();
  await control({ calm: true });
  await press(page, 'Retry');
  await reach(page);
});

test('a title does not play while another device of the account is playing', async () => {
  const storage = await signedIn();
  const page = await openTitle('movies/Harbour-Lights/harbour-lights', { storage });
  await watchOnTablet(url(), storage);
  await press(page, 'Watch Now');
  await page.getByText('Playback Restricted').waitFor();
  await press(page, 'Close');
  await page.getByRole('button', { name: 'Watch Now' }).waitFor();
});

test('a film paused on a phone continues on a television, and later on the phone at the new position', async () => {
  const link = 'movies/Harbour-Lights/harbour-lights';
  const phone = await openTitle(link);
  await press(phone, 'Watch Now');
  await watchSome(phone);
  await press(phone, 'Pause');
  // After some seconds of pause, other devices may play.
  await phone.waitForRequest(/playback-session.*invalidate/);

  const at = `details/${link}`;
  const television = await openApp({ window: 'television', storage: await signedIn(), at });
  await expectFocus(television, 'Resume');
  await pressKeys(television, 'ok');
  await reach(television, 30);
  await expectFocus(television, 'Pause');
  // The player stays open after this "back", and four steps of ten seconds lead from 30 to 70. The
  // next "back" closes it.
  await pressKeys(television, 'back', 'right', 'right', 'right', 'right');
  await reach(television, 70);
  await pressKeys(television, 'back');
  await expectFocus(television, 'Resume');

  // The phone's player has been open at second 30 all the time. Closing it must not replace the
  // newer position, 70, with its own.
  await press(phone, 'Back');
  await press(phone, 'Resume');
  await reach(phone, 70);
});

test('a series continues with the episode watched last, after the tab of another device was closed during an earlier one', async () => {
  const link = 'series/Dark-Tides/dark-tides';
  const phone = await openTitle(link);
  await press(phone, /^Episode 1: /);
  await watchSome(phone);
  const phoneBrowser = phone.context();
  // Playwright skips `beforeunload` handlers unless told otherwise. With this option the tab
  // closes as it does for a viewer.
  await phone.close({ runBeforeUnload: true });

  const tablet = await openTitle(link, { window: 'tablet' });
  await press(tablet, /^Episode 3: /);
  await watchSome(tablet);
  await press(tablet, 'Back');
  await button(tablet, 'Resume S1 E3').waitFor();

  // Same browser context, so the storage of the closed tab is still there. Its own last episode
  // was the first, but the tablet's later one has to win.
  const reopened = await phoneBrowser.newPage();
  await reopened.goto(`${url()}app/details/${link}`);
  await press(reopened, 'Amani');
  await button(reopened, 'Resume S1 E3').waitFor();
  await tablet.reload();
  await press(tablet, 'Amani');
  await button(tablet, 'Resume S1 E3').waitFor();
});

test('after the credits the next episode continues where it was left, and the series continues with it', async () => {
  const page = await openTitle('series/Dark-Tides/dark-tides');
  await press(page, /^Episode 2: /);
  await watchSome(page);
  await press(page, 'Back');
  await press(page, /^Episode 1: /);
  await reach(page);
  const video = page.locator('video');
  const isMuted = () => video.evaluate((element: HTMLVideoElement) => element.muted);
  // Makes sure that the sound is on at first, since the check after the change of episode would
  // otherwise prove nothing about the "m" key.
  expect(await isMuted()).toBe(false);
  await page.keyboard.press('m');
  await video.evaluate((element: HTMLVideoElement) => {
    element.currentTime = 83;
  });
  await press(page, 'Next Episode');
  await page.getByRole('heading', { name: 'The Pilot’s Chair' }).waitFor();
  await reach(page, 30);
  expect(await isMuted()).toBe(true);
  expect(await page.title()).toBe('The Pilot’s Chair – Mivo');
  // One step back leads from the second episode to the details page, not to the first episode.
  await page.goBack();
  await button(page, 'Resume S1 E2').waitFor();
  // The page stays open, because only the play button checks whether the viewer may watch.
  await page.goForward();
  await press(page, 'Resume S1 E2');
  await reach(page, 30);
});

import { expectFocus, hold, press } from './remote';
import { openBrowser, type Page } from './support';

const { control, openApp, signedIn, url } = openBrowser();

/** Until the picture moves, not long behind a second of the title. */
const reach = (page: Page, second = 0) =>
  page.waitForFunction((wanted) => {
    const { currentTime = 0, seeking, paused } = document.querySelector('video') ?? {};
    return !seeking && !paused && currentTime > wanted && currentTime < wanted + 20;
  }, second);

const isPaused = (page: Page) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.paused);

/** Opens the film that the home page shows first. */
async function watch() {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await press(page, 'ok');
  return page;
}

test('a film pauses, jumps and leads back to where it was opened', async () => {
  const page = await watch();
  await reach(page);
  await expectFocus(page, 'Pause');
  await press(page, 'ok');
  expect(await isPaused(page)).toBe(true);
  await press(page, 'playPause');
  expect(await isPaused(page)).toBe(false);

  // Without the controls the arrows move the picture.
  await press(page, 'back');
  await press(page, 'right', 'right', 'right');
  await reach(page, 30);
  await press(page, 'ok');
  await expectFocus(page, 'Pause');
  await press(page, 'up');
  await expectFocus(page, /^Position/);
  await hold(page, 'left', 2000);
  await reach(page, 0);
  await hold(page, 'right', 1000);
  await reach(page, 50);

  await press(page, 'back', 'back');
  await expectFocus(page, 'Watch Now');
  await page.locator('video').waitFor({ state: 'detached' });
  await press(page, 'ok');
  await reach(page, 50);
});

test('what was chosen in a list counts, and the button that opened it has the focus again', async () => {
  const page = await watch();
  await reach(page);
  await press(page, 'right', 'right');
  await expectFocus(page, 'Playback Speed');
  await press(page, 'ok');
  await expectFocus(page, '1x (normal)');
  await press(page, 'up', 'ok');
  await expectFocus(page, 'Playback Speed');
  const rate = await page
    .locator('video')
    .evaluate((video: HTMLVideoElement) => video.playbackRate);
  expect(rate).toBe(1.5);

  await press(page, 'right', 'ok');
  await expectFocus(page, 'Auto');
  await press(page, 'down', 'ok');
  await expectFocus(page, 'Video Quality');
  await page.getByText('240P').waitFor();
  await press(page, 'right', 'ok', 'back');
  await expectFocus(page, 'Audio and subtitles');
});

test.each([
  ['a stream that fails', 'media', 404, 'Unable to Play Content'],
  ['a server out of order', 'content-detail-service', 503, 'Server Not Available'],
])('%s ends in a question that the remote answers', async (_, path, manner, title) => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await control({ fail: { path, times: 99, with: manner } });
  await press(page, 'ok');
  await page.getByRole('heading', { name: title }).waitFor();
  await expectFocus(page, 'Retry');
  await control({ calm: true });
  await press(page, 'ok');
  await reach(page);
  await expectFocus(page, 'Pause');
});

test('a viewer who is one too many is told so, and goes back', async () => {
  const storage = await signedIn();
  const page = await openApp({ window: 'television', storage });
  await expectFocus(page, 'Watch Now');
  await fetch(`${url()}playback-session/v1/initialize`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${storage.TOKEN_DETAILS.accessToken}` },
    body: JSON.stringify({
      deviceId: 'tablet',
      contentDtl: Buffer.from('content:harbour-lights').toString('base64url'),
    }),
  });
  await press(page, 'ok');
  await page.getByRole('heading', { name: 'Playback Restricted' }).waitFor();
  await expectFocus(page, 'Back');
  await press(page, 'ok');
  await expectFocus(page, 'Watch Now');
});

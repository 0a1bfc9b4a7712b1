import { openBrowser, type Page } from './support';

const { control, openTitle, signedIn, url } = openBrowser();

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click();

/** Until the picture moves, not long behind a second of the title. */
const reach = (page: Page, second = 0) =>
  page.waitForFunction((wanted) => {
    const { currentTime = 0, seeking, paused } = document.querySelector('video') ?? {};
    return !seeking && !paused && currentTime > wanted && currentTime < wanted + 20;
  }, second);

const protectedFilm = 'movies/The-Copper-Vault/copper-vault';

test.each([
  ["the player's own button", (page: Page) => press(page, 'Back')],
  ['the button of the browser', (page: Page) => page.goBack()],
])('a film that was left by %s goes on at the same second', async (_, leave) => {
  const page = await openTitle('movies/Harbour-Lights/harbour-lights');
  await press(page, 'Watch Now');
  await reach(page);
  for (const key of ['ArrowRight', 'ArrowRight', 'ArrowRight']) await page.keyboard.press(key);
  await reach(page, 30);
  await leave(page);
  await press(page, 'Resume');
  await reach(page, 30);
});

test('a protected title plays, and says so when its licence is refused', async () => {
  const page = await openTitle(protectedFilm);
  await press(page, 'Watch Now');
  await reach(page);
  await page.goBack();

  await control({ fail: { path: 'licence', times: 9, with: 403 } });
  await press(page, 'Watch Now');
  await page.getByText('Unable to Play Content').waitFor();
  await press(page, 'Close');
  await page.getByRole('button', { name: 'Watch Now' }).waitFor();
});

test('nobody watches while another device does', async () => {
  const storage = await signedIn();
  const page = await openTitle('movies/Harbour-Lights/harbour-lights', { storage });
  await fetch(`${url()}playback-session/v1/initialize`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${storage.TOKEN_DETAILS.accessToken}` },
    body: JSON.stringify({
      deviceId: 'tablet',
      contentDtl: Buffer.from('content:harbour-lights').toString('base64url'),
    }),
  });
  await press(page, 'Watch Now');
  await page.getByText('Playback Restricted').waitFor();
  await press(page, 'Close');
  await page.getByRole('button', { name: 'Watch Now' }).waitFor();
});

test('the end of an episode leads on to the next one, where the series then goes on', async () => {
  const page = await openTitle('series/Dark-Tides/dark-tides');
  await press(page, /^Episode 1: /);
  await reach(page);
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.currentTime = video.duration - 1;
  });
  await page.getByRole('heading', { name: 'The Pilot’s Chair' }).waitFor();
  await reach(page);
  await page.goBack();
  await press(page, 'Resume S1 E2');
  await reach(page);
});

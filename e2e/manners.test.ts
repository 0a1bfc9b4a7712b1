/*
 * Walks through whole journeys on a phone and a television, from signing in to playback and
 * signing out, while the server runs with `badManners`. The phone is operated by clicks. The
 * television is operated by keys alone, which act on whatever has the focus, so `expectFocus`
 * comes before a key that depends on it.
 */
import { choose, expectFocus, press as pressKeys } from './remote';
import { openBrowser, playing } from './support';
import { pairTelevision } from './visitors';

const { control, openApp, signedIn, url } = openBrowser();

// Returns the promise, so the setting is in place before a test opens its page.
beforeEach(() => control({ badManners: true }));

test('on a phone, a viewer signs in, buys a pack, watches a film and signs out', async () => {
  const page = await openApp({ keepsWelcome: true });
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const press = (name: string | RegExp) => button(name).click();

  await page.getByLabel('Enter Email Address').fill('viewer@example.com');
  await press('Proceed');
  await press('Sign in with password');
  await page.getByLabel('Password', { exact: true }).fill('Mivo1234');
  await press('Login');
  await press('Amani');

  await button('Night Ferry').first().click();
  await press('Watch Now');
  await press('Subscribe Package');
  await page.getByRole('radio', { name: /TZS 9,000/ }).click();
  await press('Subscribe');
  await page.getByRole('radio', { name: /card/ }).click();
  await press(/^Proceed/);
  // The card page is a document of its own inside the app, so its button has to be looked up
  // through the frame.
  await page.frameLocator('iframe').getByRole('button', { name: /^Pay/ }).click();
  await press('Access OTT Content');
  await playing(page);

  // Loads the app anew, which asks for the profile again.
  await page.goto(`${url()}app/`);
  await press('Amani');
  await page.getByRole('tab', { name: 'Settings' }).click();
  await press('Logout');
  await press('Yes');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test('on a television, a viewer signs in by phone, buys a pack there, watches a film and signs out', async () => {
  const page = await openApp({ window: 'television' });
  await expectFocus(page, /Web Browser/);
  await pressKeys(page, 'ok');
  const code = await page.getByText(/^\d{6}$/).textContent();
  // The code on the screen is confirmed with the storage of a viewer who is already signed in, and
  // the television then continues by itself.
  await pairTelevision(url(), await signedIn(), code);

  await expectFocus(page, 'Watch Now');
  await pressKeys(page, 'down');
  await expectFocus(page, 'Night Ferry');
  await pressKeys(page, 'ok');
  await page.getByRole('button', { name: 'Watch Trailer' }).waitFor();
  await expectFocus(page, 'Watch Now');
  await pressKeys(page, 'ok');
  await expectFocus(page, 'Close');
  // The pack is bought while the offer is open. The next 'ok' closes the offer, and 'Watch Now'
  // must then play the film.
  await control({ purchase: { pack: 'mivo-plus-month' } });
  await pressKeys(page, 'ok');
  await expectFocus(page, 'Watch Now');
  await pressKeys(page, 'ok');
  await playing(page);

  await page.goto(`${url()}app/?device=tv`);
  await expectFocus(page, 'Watch Now');
  await choose(page, 'Settings');
  await expectFocus(page, 'Language Settings');
  // Six steps lead from the first entry to 'Logout', so a new entry between them changes this
  // count.
  await pressKeys(page, 'down', 'down', 'down', 'down', 'down', 'down');
  await expectFocus(page, 'Logout');
  await pressKeys(page, 'ok', 'ok');
  await expectFocus(page, 'Watch Now');
  await choose(page, 'Settings');
  // 'Watch Now' has the focus for guests and viewers alike. Only the greeting shows that the
  // viewer is signed out.
  await page.getByText('Welcome, mivo Guest').waitFor();
});

test('on a television, a viewer opens a sport and watches a channel', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await choose(page, 'Sports');
  await expectFocus(page, 'Watch Now');
  await pressKeys(page, 'down');
  await expectFocus(page, 'football');
  await pressKeys(page, 'ok');
  await page.getByRole('heading', { name: 'In This Sport' }).waitFor();

  // Going back must put the focus on the tile that was opened, not at the start of the page.
  await pressKeys(page, 'back');
  await expectFocus(page, 'football');
  await choose(page, 'Live TV');
  await expectFocus(page, 'Mivo News');
  await pressKeys(page, 'ok');
  await playing(page);
});

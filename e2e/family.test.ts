import { expectFocus, press as pressKeys } from './remote';
import { openBrowser, type Page, playing, reach } from './support';

/** Devices of an account that has lived: what one of them buys or begins counts on all of them. */

const { control, openApp, openTitle, signedIn, url } = openBrowser();

const email = 'family@example.com';
const pack = 'rent-moonlit-market';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click();

/** A film that nobody in the family has rented yet. */
const openFilm = async (window: 'phone' | 'tablet', profile: string, clock?: Date) =>
  openTitle(
    'movies/The-Moonlit-Market/moonlit-market',
    { window, storage: await signedIn(email), clock },
    profile,
  );

test('a television plays what the family has paid for, and goes on with its series', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn(email) });
  await page.getByText('Continue Watching').waitFor();
  await expectFocus(page, 'Watch Now');
  await pressKeys(page, 'down', 'ok');
  await expectFocus(page, 'Resume S1 E3');
  await pressKeys(page, 'ok');
  await reach(page, 40);

  for (const film of ['Night-Ferry/night-ferry', 'Glass-Mountain/glass-mountain']) {
    await page.goto(`${url()}app/details/movies/${film}?device=tv`);
    await expectFocus(page, 'Watch Now');
    await pressKeys(page, 'ok');
    await playing(page);
  }
});

test('a phone goes on with a film of a pack, and with a payment that another phone has begun', async () => {
  const page = await openApp({ storage: await signedIn(email) });
  await press(page, 'Rehema');
  await page.getByText('Orbit Nine').first().click();
  await press(page, 'Resume');
  await reach(page, 51);

  const film = await openFilm('phone', 'Rehema');
  await press(film, 'Rent Now');
  await film.getByRole('radio', { name: /card/ }).click();
  await control({ purchase: { email, pack, paidIn: 3600 } });
  await press(film, 'Proceed · TZS 2,500');
  await press(film, 'Keep Waiting');
  await film.getByText('Payment Pending').waitFor();
  await control({ settlePayments: 'SUCCESS' });
  await film.getByText('Payment Successful!').waitFor();
});

test('the tablet of a child plays what a phone has rented, until that has run out', async () => {
  const page = await openFilm('tablet', 'Asha', new Date());
  await page.getByRole('button', { name: 'Rent Now' }).waitFor();
  await control({ purchase: { email, pack }, packsEndIn: 600 });
  await press(page, 'Rent Now');
  await playing(page);
  await control({ packsEndIn: 0 });
  await page.clock.fastForward(600_000);
  await page.goBack();
  await press(page, 'Rent Now');
  await page.getByText('Choose Payment Option').waitFor();
});

const hour = 3_600_000;

/** A film that the family has rented before, on a phone whose clock goes wrong. */
async function orderWithClock(error: number) {
  const page = await openTitle(
    'movies/Glass-Mountain/glass-mountain',
    { storage: await signedIn(email), clock: new Date(Date.now() + error) },
    'Rehema',
  );
  await press(page, 'Rent Now');
  await page.getByRole('radio', { name: /card/ }).click();
  await press(page, 'Proceed · TZS 2,500');
  return page;
}

test('whatever the clock of a phone says, it pays for what has run out, and not beside another phone', async () => {
  await control({ packsEndIn: 0 });
  const slow = await orderWithClock(-24 * hour);
  await slow.frameLocator('iframe').getByRole('button', { name: 'Pay TZS 2,500' }).waitFor();
  const fast = await orderWithClock(hour);
  await fast.getByText(/^A payment for this was begun on/).waitFor();
});

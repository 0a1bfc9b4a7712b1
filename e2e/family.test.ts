import { expectFocus, press } from './remote';
import { openBrowser, playing, reach } from './support';

/** Devices of an account that has lived: what one of them buys or begins counts on all of them. */

const { openApp, signedIn, url } = openBrowser();

const email = 'family@example.com';

test('a television plays what the family has paid for, and goes on with its series', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn(email) });
  await page.getByText('Continue Watching').waitFor();
  await expectFocus(page, 'Watch Now');
  await press(page, 'down', 'ok');
  await expectFocus(page, 'Resume S1 E3');
  await press(page, 'ok');
  await reach(page, 40);

  for (const film of ['Night-Ferry/night-ferry', 'Glass-Mountain/glass-mountain']) {
    await page.goto(`${url()}app/details/movies/${film}?device=tv`);
    await expectFocus(page, 'Watch Now');
    await press(page, 'ok');
    await playing(page);
  }
});

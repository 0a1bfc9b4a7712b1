/*
 * Checks that packs, rentals and payments count across the devices and profiles of one account. A
 * test opens a page, changes the account behind its back, and then checks what the open page does
 * with its outdated knowledge. The change comes either from a second page or from `control`, which
 * records purchases, settles payments and makes packs end. Where time matters, the page gets its
 * own clock, which has to be moved separately from the end of the packs at the service. The order
 * of these steps is what most tests are about.
 */
import { expectFocus, press as pressKeys } from './remote';
import { openBrowser, type Page, playing, reach } from './support';

/**
 * Several devices of one account, which has bought packs and watched titles before. What one device buys or starts to
 * watch must count on all of them.
 */

const { control, openApp, openTitle, signedIn, url } = openBrowser();

const email = 'family@example.com';
const pack = 'rent-moonlit-market';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click();

/** Opens a film that the account hasn't rented yet. */
const openFilm = async (window: 'phone' | 'tablet', profile: string, clock?: Date) =>
  openTitle(
    'movies/The-Moonlit-Market/moonlit-market',
    { window, storage: await signedIn(email), clock },
    profile,
  );

test('a television plays what another device has paid for, and continues the series that it has watched', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn(email) });
  await page.getByText('Continue Watching').waitFor();
  await expectFocus(page, 'Watch Now');
  await pressKeys(page, 'down', 'ok');
  await expectFocus(page, 'Resume S1 E3');
  await pressKeys(page, 'ok');
  await reach(page, 40);

  // "Apex" is for rent, but also in the pack of the account.
  await control({ purchase: { email, pack: 'rent-lantern-rock-s1' } });
  // Loads each title afresh, after the purchase above. The focus must land on "Watch Now" and not
  // on an offer to pay, whether a pack or a rental covers the title.
  for (const title of [
    'movies/Night-Ferry/night-ferry',
    'movies/Glass-Mountain/glass-mountain',
    'movies/Apex/sports_apex',
    'series/Lantern-Rock/lantern-rock',
  ]) {
    await page.goto(`${url()}app/details/${title}?device=tv`);
    await expectFocus(page, 'Watch Now');
    await pressKeys(page, 'ok');
    await playing(page);
  }
});

test('a phone continues a film of a pack, and a payment that another phone has started', async () => {
  const page = await openApp({ storage: await signedIn(email) });
  await press(page, 'Rehema');
  await page.getByText('Orbit Nine').first().click();
  await press(page, 'Resume');
  await reach(page, 51);

  const film = await openFilm('phone', 'Rehema');
  await press(film, 'Rent Now');
  await film.getByRole('radio', { name: /card/ }).click();
  // The other phone begins its payment after this one has opened the payment options, so this page
  // can learn of it only when the viewer proceeds. The payment stays open until it is settled
  // below.
  await control({ purchase: { email, pack, paidIn: 3600 } });
  await press(film, 'Proceed · TZS 2,500');
  await press(film, 'Keep Waiting');
  await film.getByText('Payment Pending').waitFor();
  await control({ settlePayments: 'SUCCESS' });
  // The waiting page has to notice the payment by itself; nothing is pressed after it is settled.
  await film.getByText('Payment Successful!').waitFor();
});

test('the tablet of a child plays what a phone has rented, until the rental expires', async () => {
  const page = await openFilm('tablet', 'Asha', new Date());
  // Makes sure that the page has loaded the film as not rented. If the purchase came earlier, the
  // button wouldn't be outdated and the test would prove nothing.
  await page.getByRole('button', { name: 'Rent Now' }).waitFor();
  await control({ purchase: { email, pack }, packsEndIn: 600 });
  // The label still offers the rental, but the press must find the new purchase and play the film
  // instead of asking for payment.
  await press(page, 'Rent Now');
  await playing(page);
  await control({ packsEndIn: 0 });
  // Moves the page's clock by 600,000 ms, the 600 seconds that the rental had left. The line above
  // ends it at the service, so both sides agree that it is over.
  await page.clock.fastForward(600_000);
  // The player notices that it stood still. Nobody is thrown out of a film that began before the rental's end.
  const position = await page
    .locator('video')
    .evaluate((video: HTMLVideoElement) => video.currentTime);
  await reach(page, position + 3);
  await page.goBack();
  // Once the film has been left, the expired rental no longer counts, and the same button leads to
  // the payment options.
  await press(page, 'Rent Now');
  await page.getByText('Choose Payment Option').waitFor();
});

test('a pack that ends between two episodes, and is bought again on another device, need not be paid for here', async () => {
  await control({ packsEndIn: 600 });
  const page = await openTitle(
    'series/Signal-Hill/signal-hill',
    { storage: await signedIn(email), clock: new Date() },
    'Rehema',
  );
  await press(page, /^Episode 1: /);
  await playing(page);
  // The pack runs out while the first episode is open, so only the change to the next episode
  // meets the missing pack.
  await page.clock.fastForward(600_000);
  await control({ packsEndIn: 0 });
  await page.getByLabel('Show or hide the controls').click();
  await press(page, 'Next Episode');
  await page.getByRole('button', { name: 'Subscribe Package' }).waitFor();
  await control({ purchase: { email, pack: 'mivo-plus-month' } });
  // The pack was bought elsewhere after this button appeared. Pressing it must start the episode
  // without a payment.
  await press(page, 'Subscribe Package');
  await playing(page);
});

/** Opens the list of the family's packs and rentals, as the account manager sees it. */
async function openHoldings() {
  const page = await openApp({ storage: await signedIn(email) });
  await press(page, 'Rehema');
  await page.getByRole('tab', { name: 'Settings' }).click();
  await press(page, 'Manage Card/Subscription');
  return page;
}

test('a profile without the family’s pack is told so, and watches without paying once it is linked', async () => {
  const link = 'movies/Night-Ferry/night-ferry';
  // This page stays open while the manager links the profile on another one, so it has to learn of
  // the change without a reload.
  const page = await openTitle(link, { storage: await signedIn(email) }, 'Daudi, Profile Lock');
  await page.getByLabel('Profile PIN').fill('1234');
  await press(page, 'Watch Now');
  await press(page, /^(Subscribe|Upgrade) Package$/);
  // The family has this pack for a year.
  await page.getByRole('radio', { name: /TZS 9,000/ }).click();
  await page.getByText(/contact the account manager/).waitFor();

  const rehema = await openHoldings();
  await rehema.getByRole('button', { name: /^Mivo Plus\s*Rehema, Asha/ }).click();
  await rehema.getByRole('checkbox', { name: /Daudi/, checked: false }).click();
  await press(rehema, 'Yes');
  // The click alone doesn't change the link: it has to be confirmed first. Waiting for the checked
  // box ensures that the change is complete before the other page tries again.
  await rehema.getByRole('checkbox', { name: /Daudi/, checked: true }).waitFor();
  await press(page, 'Subscribe');
  await press(page, 'Watch Now');
  await playing(page);
});

test('a film for rent that the family’s pack includes need not be rented by a profile that can be linked', async () => {
  const page = await openTitle(
    'movies/Apex/sports_apex',
    { storage: await signedIn(email) },
    'Daudi, Profile Lock',
  );
  await page.getByLabel('Profile PIN').fill('1234');
  await press(page, 'Rent Now');
  // The press must lead to this advice and not to the payment options, since the family already
  // pays for the film.
  await page.getByText(/contact the account manager/).waitFor();
});

test('a rental for everybody can be taken from all profiles but the last one', async () => {
  const asha = await openTitle(
    'movies/Glass-Mountain/glass-mountain',
    { storage: await signedIn(email) },
    'Asha',
  );
  // Lets the child's page load while the rental still covers it, so that the end of the test can
  // show it noticing the loss.
  await asha.getByRole('button', { name: 'Watch Now' }).waitFor();
  const page = await openHoldings();
  await page.getByRole('button', { name: /Glass Mountain.*all profiles/ }).click();
  const profile = (name: RegExp, checked: boolean) => page.getByRole('checkbox', { name, checked });
  // Finishes one removal before starting the next, because the rule about the last profile depends
  // on how many are left.
  for (const name of [/Asha/, /Daudi/]) {
    await profile(name, true).click();
    await press(page, 'Yes');
    await profile(name, false).waitFor();
  }
  await profile(/Rehema/, true).click();
  await page.getByText('At least one profile has to keep').waitFor();
  await press(page, 'Back');
  // The pattern rejects a comma after the name: "Rehema" matches, but "Rehema, Asha" doesn't.
  // Rehema must therefore be the last profile listed.
  await page.getByRole('button', { name: /Glass Mountain.*Rehema(?!,)/ }).waitFor();
  // The child's device notices it as soon as a page opens, without a restart.
  await press(asha, 'Back');
  await asha.getByRole('button', { name: 'Glass Mountain' }).first().click();
  await asha.getByRole('button', { name: 'Rent Now' }).waitFor();
});

const hour = 3_600_000;

/** Orders a film, whose earlier rental has expired, on a phone with a wrong clock. */
async function orderWithClock(error: number) {
  // `error` is in milliseconds and is added to the real time, so a negative value gives a clock
  // that is slow.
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

test('a phone with a wrong clock can renew an expired rental, and is told if another phone is paying for it', async () => {
  await control({ packsEndIn: 0 });
  // By a clock that is a day behind, the rental could seem to be still running. The phone must
  // offer it for renewal anyway.
  const slow = await orderWithClock(-24 * hour);
  // The slow phone has to reach the payment form first, because its unfinished payment is what the
  // second phone is told about.
  await slow.frameLocator('iframe').getByRole('button', { name: 'Pay TZS 2,500' }).waitFor();
  // By a clock that is an hour ahead, the payment begun just now looks an hour old. It must still
  // count as under way.
  const fast = await orderWithClock(hour);
  await fast.getByText(/^A payment for this was begun on/).waitFor();
});

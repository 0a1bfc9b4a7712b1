/*
 * Buys packs and rentals by wallet, by card and through smart cards, and checks that the title
 * plays afterwards and that nobody pays twice. A typical test opens a title, reaches the checkout
 * through `choosePack`, orders with `payByWallet` or on the bank's page, and ends with `playing`.
 * The server keeps the state of the account: `settle` decides pending payments, and `control` adds
 * purchases from other devices, delays answers or loses them. Such a change has to be made before
 * the step that is meant to meet it.
 */
import { drawn, hasFocus, mayGoBack, openBrowser, type Page, playing, scrollTo } from './support';

const { control, openApp, openTitle, signedIn, url } = openBrowser();

/**
 * Without `exact`, a string also matches a part of a label, so 'Pay' finds 'Pay TZS 9,000'. A
 * click fails if several buttons match, hence `first` and `last` in some places.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const choose = (page: Page, name: RegExp) => page.getByRole('radio', { name }).click();

/**
 * Decides the wallet payments that are still pending. Until then, the page keeps showing 'Payment
 * Pending'.
 */
const settle = (settlePayments: 'SUCCESS' | 'FAILED') => control({ settlePayments });

/** Opens a film that needs a pack, chooses the monthly one, and presses the button `next`. */
async function choosePack(
  window: 'phone' | 'tablet' = 'phone',
  profile?: string,
  next = 'Subscribe',
) {
  const page = await openTitle('movies/Night-Ferry/night-ferry', { window }, profile);
  // The position is read before the press, because the offer may cover or replace the button. The
  // second tap then goes to the same spot, 10 pixels inside its corner, whatever is there now.
  const { x = 0, y = 0 } = (await button(page, 'Watch Now').boundingBox()) ?? {};
  await press(page, 'Watch Now');
  await button(page, 'Subscribe Package').waitFor();
  // An accidental second tap must have no effect.
  await page.mouse.click(x + 10, y + 10);
  await press(page, 'Subscribe Package');
  await choose(page, /TZS 9,000/);
  await press(page, next);
  return page;
}

/** Chooses a wallet whose owner never answers. The test completes the payment with `settle`. */
async function payByWallet(page: Page, number = '712345672') {
  await choose(page, /Pwani Pesa/);
  await press(page, /^Proceed/);
  await page.getByRole('textbox').fill(number);
  // An accidental double tap must not start two payments.
  await button(page, /^Proceed/)
    .last()
    .dblclick();
}

test('a locked film plays after a pack was paid for by wallet', async () => {
  const page = await choosePack();
  await payByWallet(page);
  await page.getByText('Payment Pending').waitFor();
  await settle('SUCCESS');
  await hasFocus(page.getByRole('heading', { name: 'Payment Successful!' }));
  expect(await page.title()).toBe('Payment Successful! – Mivo');
  // The app must wait for the new list of packs before it asks for a payment again.
  await control({ delay: { path: 'currentSubscription', milliseconds: 2000 } });
  await press(page, 'Access OTT Content');
  await playing(page);
});

test('if another profile has the pack, the viewer is told to contact the account manager', async () => {
  // Opens the offer in Amani's profile first and leaves it open, so that it is out of date once
  // the pack has been bought for Zuri.
  const amani = await openTitle('movies/Night-Ferry/night-ferry');
  await press(amani, 'Watch Now');
  const zuri = await choosePack('tablet', 'Zuri');
  // With `paidIn`, the other device has begun its payment but not completed it. The page must
  // therefore ask before it orders a second one.
  await control({ purchase: { pack: 'mivo-plus-month', paidIn: 3600 } });
  await payByWallet(zuri);
  await zuri.getByText(/^A payment for this was begun on/).waitFor();
  // Waits for the payment of the other device instead of ordering another. `settle` then completes
  // that one.
  await press(zuri, 'Keep Waiting');
  await zuri.getByText('Payment Pending').waitFor();
  await settle('SUCCESS');
  await zuri.getByText('Payment Successful!').waitFor();
  await zuri
    .getByRole('status')
    .getByText(/contact the account manager/)
    .waitFor();
  // This offer was opened before the pack was bought on the other device.
  await press(amani, 'Subscribe Package');
  await playing(amani);
});

test('who waits for a payment watches as soon as another device has paid for the same', async () => {
  const page = await choosePack();
  await payByWallet(page);
  await page.getByText('Payment Pending').waitFor();
  // This purchase counts as paid at once. The page's own payment is never settled, so the message
  // can only come from the purchase on the other device.
  await control({ purchase: { pack: 'mivo-plus-month' } });
  await page.getByText(/^This has been paid for already/).waitFor();
  await press(page, 'Access OTT Content');
  await playing(page);
});

/** Counts the payments that a page orders from now on. */
function countOrders(page: Page) {
  const orders: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('payment/initiate')) orders.push(request.url());
  });
  // Returns a function and not a number, because the list grows while the test goes on.
  return () => orders.length;
}

test('an offer for a month that stayed open while another device bought the year plays the film', async () => {
  const page = await openTitle('movies/Night-Ferry/night-ferry');
  const ordered = countOrders(page);
  await press(page, 'Watch Now');
  await press(page, 'Subscribe Package');
  await choose(page, /TZS 9,000/);
  // The year is bought after the month was chosen, so the page still offers something that is no
  // longer needed. 'Subscribe' must notice this and order nothing.
  await control({ purchase: { pack: 'mivo-plus-year' } });
  await press(page, 'Subscribe');
  await press(page, 'Watch Now');
  await playing(page);
  expect(ordered()).toBe(0);
});

test('an open checkout for a rental plays the film once another device has bought a pack with it', async () => {
  const page = await openTitle('movies/Apex/sports_apex');
  const ordered = countOrders(page);
  await press(page, 'Rent Now');
  await choose(page, /card/);
  // The pack includes this film, so the rental has become needless although the checkout is
  // already open.
  await control({ purchase: { pack: 'mivo-plus-month' } });
  await press(page, 'Proceed · TZS 2,500');
  await page.getByText(/^This has been paid for already/).waitFor();
  await press(page, 'Watch Now');
  await playing(page);
  expect(ordered()).toBe(0);
});

test('whose account has a pack for other profiles can link their own on the way to the checkout, and then watches', async () => {
  // The pack belongs to another profile of the account, so Amani still gets the offer but can link
  // the pack instead of paying.
  await control({ purchase: { pack: 'mivo-plus-year', profileId: '502' } });
  const page = await choosePack('phone', 'Amani', 'Manage Card/Subscription');
  await press(page, /Mivo Plus.*Zuri/);
  // The box is looked up by its state: unchecked for the click, and checked after the question was
  // answered with 'Yes'.
  await page.getByRole('checkbox', { name: /Amani/, checked: false }).click();
  await press(page, 'Yes');
  await page.getByRole('checkbox', { name: /Amani/, checked: true }).waitFor();
  await press(page, 'Back');
  // The two steps back must not follow each other at once. This waits until the next one may be
  // made.
  await mayGoBack(page);
  await press(page, 'Back');
  await press(page, 'Watch Now');
  await playing(page);
});

test('after the trailer of a film for rent, its page doesn’t open the checkout by itself', async () => {
  const page = await openTitle('movies/Glass-Mountain/glass-mountain');
  // Counts the requests for offers, which would show that the page opened the checkout by itself.
  let offers = 0;
  page.on('request', (request) => {
    if (request.url().includes('packs/pub')) offers += 1;
  });
  await press(page, 'Watch Trailer');
  await playing(page);
  await page.locator('video').evaluate((element: HTMLVideoElement) => {
    // Jumps to half a second before the end, so the trailer ends by itself as it would for a
    // viewer.
    element.currentTime = element.duration - 0.5;
  });
  await button(page, 'Rent Now').waitFor();
  // Gives a late request time to appear. Without this pause, the count could be read too early.
  await drawn(page, 300);
  expect(offers).toBe(0);
});

test('a rented film is paid by card on the page of the bank', async () => {
  const page = await openTitle('movies/Glass-Mountain/glass-mountain', { window: 'tablet' });
  await press(page, 'Rent Now');
  await choose(page, /card/);
  // The amount is part of the label, so this and the bank's button also check that both ask for
  // the same price.
  await press(page, 'Proceed · TZS 2,500');
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay TZS 2,500' }).click();
  await press(page, 'Access OTT Content');
  await playing(page);
});

test('if a bank forbids showing its page in the app, it opens in a separate window', async () => {
  const page = await openTitle('movies/Glass-Mountain/glass-mountain');
  await press(page, 'Rent Now');
  await choose(page, /card/);
  await press(page, /^Proceed/);
  // Listens for the new window while pressing the button, since it could open before a later
  // listener is there.
  const [bank] = await Promise.all([
    page.context().waitForEvent('page'),
    press(page, 'Open the Bank’s Page'),
  ]);
  await press(bank, 'Pay TZS 2,500');
  // The payment is made in the other window, and the app has to learn of it without being touched.
  await page.getByText('Payment Successful!').waitFor();
});

test('a rental includes all episodes of a season, and after the last one the next season is offered, and then plays', async () => {
  const page = await openTitle('series/Lantern-Rock/lantern-rock');
  const watch = async (episode: number) => {
    // Waits for `attached` and not for visible, as the title is part of the player and may be
    // hidden with its controls.
    await page.getByText(`Lantern Rock · S1 E${episode}`).first().waitFor({ state: 'attached' });
    await playing(page);
  };
  const leadOnFrom = async (episode: number) => {
    await watch(episode);
    await page.locator('video').evaluate((element: HTMLVideoElement) => {
      // Leaves one second to play, after which the next episode must start without a press.
      element.currentTime = element.duration - 1;
    });
  };
  await press(page, 'Watch Now');
  await page.getByText('Lantern Rock: Season 1').waitFor();
  // With several seasons on offer, the viewer would have to choose first.
  await page.getByText('Choose Payment Option').waitFor();
  // Buys the season while its offer is open. After closing the offer, the same button plays the
  // first episode.
  await control({ purchase: { pack: 'rent-lantern-rock-s1' } });
  await press(page, 'Close');
  await press(page, 'Watch Now');
  await leadOnFrom(1);
  await leadOnFrom(2);
  await watch(3);
  await page.mouse.move(200, 100);
  // The third episode is the last of the season, so the next one belongs to season 2, which the
  // rental doesn't include. The checkout must therefore open.
  await press(page, 'Next Episode');
  await page.getByText('Lantern Rock: Season 2').waitFor();
  await choose(page, /card/);
  await press(page, /^Proceed/);
  await page.frameLocator('iframe').getByRole('button', { name: /^Pay/ }).click();
  await press(page, 'Access OTT Content');
  await page.getByText('Lantern Rock · S2 E1').first().waitFor({ state: 'attached' });
});

test('a phone that gets the answers for televisions plays a rented season, and offers the other one', async () => {
  // Has to be set before the title is opened, so that the page gets these answers from its first
  // request.
  await control({ answersFor: 'tv', purchase: { pack: 'rent-lantern-rock-s1' } });
  const page = await openTitle('series/Lantern-Rock/lantern-rock');
  await press(page, 'Watch Now');
  await playing(page);
  await page.goBack();
  await press(page, 'Season 2');
  await press(page, /Fog Signal/);
  await page.getByText('Choose Payment Option').waitFor();
  await page.getByText('Lantern Rock: Season 2').waitFor();
});

test('after a refused payment the viewer can pay another way', async () => {
  const page = await choosePack();
  await payByWallet(page);
  await page.getByText('Payment Pending').waitFor();
  await settle('FAILED');
  await page.getByText('Payment Failed!').waitFor();
  await press(page, 'Retry Payment');
  // The pack isn't chosen again: the choice from before the refused payment must still be there.
  await press(page, 'Subscribe');
  await choose(page, /card/);
  await press(page, /^Proceed/);
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();
  await page.getByText('Payment Successful!').waitFor();
});

test('the viewer can correct the number of a pending payment, and other titles are not affected', async () => {
  const page = await choosePack();
  await payByWallet(page);
  await page.getByText('Payment Pending').waitFor();
  await press(page, 'Pay Another Way');
  // The first payment is still pending, so the page asks before it orders again. 'Pay Now' goes
  // ahead with the corrected number, where 'Keep Waiting' would stay with the old payment.
  await payByWallet(page, '712345673');
  await page.getByText(/^A payment for this was begun on/).waitFor();
  await press(page, 'Pay Now');
  await page.getByText('Payment Pending').waitFor();

  await page.goto(`${url()}app/details/movies/Glass-Mountain/glass-mountain`);
  await press(page, 'Amani');
  await press(page, 'Rent Now');
  await choose(page, /card/);
  // The pending payment is for a pack. At the checkout of another film, the usual button must
  // appear without a question.
  await button(page, 'Proceed · TZS 2,500').waitFor();
});

test('a viewer who opens another film while packs are fetched pays for that film', async () => {
  // Holds back the film's details, so that the packs are known before its page is complete.
  // Neither delay here has a duration; `calm` ends them.
  await control({ delay: { path: 'v2/movies' } });
  const at = 'details/movies/Glass-Mountain/glass-mountain';
  const page = await openApp({ at, storage: await signedIn() });
  const areFetched = page.waitForResponse(/currentSubscription/);
  await press(page, 'Amani');
  await areFetched;
  // From now on, the packs are being fetched again.
  await control({ calm: true, delay: { path: 'currentSubscription' } });
  // This press has to wait for the packs. Opening another film must drop it, or the checkout of
  // the first film could open once they arrive.
  await press(page, 'Rent Now');
  await page.getByRole('button', { name: 'The Moonlit Market' }).first().click();
  await button(page, 'Rent Now').last().waitFor();
  // Set up before `calm` releases the answer, since the response could otherwise be missed.
  const areKnown = page.waitForResponse(/currentSubscription/);
  await control({ calm: true });
  await areKnown;
  await press(page, 'Rent Now');
  await choose(page, /card/);
  await press(page, /^Proceed/);
  await page.getByText('The Moonlit Market · TZS 2,500').waitFor();
});

// The first entry completes the name of the test. The second runs inside the page, so it can't use
// variables of this file.
test.each([
  ['', () => {}],
  [
    ' in a browser without the Navigation API',
    () => {
      // Hides the API from the app, which then has to find its way back without it.
      Object.defineProperty(window, 'navigation', { value: undefined });
    },
  ],
])('going back from any page of a bank leads to the choice of packs%s', async (_, prepare) => {
  const page = await choosePack();
  await page.evaluate(prepare);
  await choose(page, /card/);
  await press(page, /^Proceed/);
  // Gets the frame itself, because a frame locator has neither `evaluate` nor `waitForURL`.
  const bank = await (await page.locator('iframe').elementHandle())?.contentFrame();
  await bank?.getByText('Lagoon Bank').waitFor();
  // The bank's second page adds an entry to the browser's history. Going back must not end at a
  // page of the bank, but at the packs.
  await bank?.evaluate(() => window.location.assign('?step=2'));
  await bank?.waitForURL(/step=2/);
  await press(page, 'Pay Another Way');
  await page.getByText('Choose Payment Option').waitFor();
  // The browser adds the page to its history a moment later.
  await page.waitForTimeout(500);
  await page.goBack();
  await page.getByText('Choose Your Option').waitFor();
});

test('a payment whose response is lost is found after a reload, and only paid once', async () => {
  const page = await choosePack();
  // The server receives the order, but the page gets no answer and can't know whether it
  // succeeded. It must check instead of offering to pay again.
  await control({ fail: { path: 'payment/initiate', with: 'lost' } });
  await payByWallet(page);
  await page.getByText('We Are Still Checking').waitFor();
  await page.goto(`${url()}app/`);
  await press(page, 'Amani');
  // After the reload, choosing the profile is enough: the app finds the pending payment by itself.
  await page.getByText('Payment Pending').waitFor();
  await settle('SUCCESS');
  await page.getByText('Payment Successful!').waitFor();
});

test('a smart card number can be typed or pasted, and unlocks the titles of its pack', async () => {
  const page = await openTitle('movies/Night-Ferry/night-ferry', { window: 'smallPhone' });
  await press(page, 'Watch Now');
  await press(page, 'Add a Smart Card');
  const number = page.getByLabel('Enter Smart Card Number Here');
  await number.focus();
  // The letter is dropped while typing, so '98a7' becomes '987'.
  await page.keyboard.type('98a7');
  expect(await number.inputValue()).toBe('987');
  // Inserts the text in one piece, as pasting does. The field still holds '987', so the expected
  // value shows that a whole number replaces it and loses its spaces and hyphen.
  await page.keyboard.insertText('12 3456-7890 12');
  expect(await number.inputValue()).toBe('123456789012');
  await press(page, 'Add a Smart Card');
  // The card is linked, but the response gets lost.
  await control({ fail: { path: 'validate/smartCard', with: 'lost' } });
  await page.getByRole('textbox', { name: 'Enter OTP' }).fill('123456');
  await playing(page);
});

/** Returns the storage of a viewer whose account has a smart card. */
async function withSmartCard() {
  const storage = await signedIn();
  const smartCard = '123456789012';
  const send = async (path: string, body: object) => {
    // Speaks to the server directly with the viewer's token, which spares the tests the steps of
    // linking a card in the app.
    const answer = await fetch(`${url()}subscription-service/v1/1001/${path}`, {
      method: 'POST',
      headers: { Authorization: `Bearer ${storage.TOKEN_DETAILS.accessToken}` },
      body: JSON.stringify(body),
    });
    return (await answer.json()).data;
  };
  // The order matters: the first request returns the token that the second one needs together with
  // the code.
  const { token } = await send(`smartCard/create/otp?smartCard=${smartCard}`, {});
  await send('validate/smartCard/otp', { token, otp: '123456' });
  return { storage, smartCard };
}

/** Opens the settings of a viewer whose account has a smart card. */
async function openSettings(window: 'smallPhone' | 'tablet' = 'smallPhone') {
  // The card is linked before the app opens, so the settings find it from the start.
  const { storage, smartCard } = await withSmartCard();
  const page = await openApp({ storage, window });
  await press(page, 'Amani');
  await page.getByRole('tab', { name: 'Settings' }).click();
  return { page, smartCard };
}

test('a smart card can be assigned to profiles, and removed', async () => {
  const { page, smartCard } = await openSettings();
  await press(page, 'Manage Card/Subscription');
  await page.getByText('Expired').waitFor();
  await press(page, new RegExp(smartCard));
  // Finds the box by its state, so the same helper serves as the target of the click and as the
  // check afterwards.
  const zuri = (checked: boolean) => page.getByRole('checkbox', { name: /Zuri/, checked });
  // Both changes are made, but the responses get lost.
  await control({ fail: { path: 'smartcard/1001/update', with: 'lost' } });
  await control({ fail: { path: 'delete/smartCard', with: 'lost' } });
  await zuri(true).click();
  await press(page, 'Yes');
  // The response was lost, so the page has to find out that the change was made. The list of cards
  // must then name the two other profiles.
  await zuri(false).waitFor();
  await press(page, 'Back');
  await button(page, /Amani, Baba/).waitFor();

  await press(page, new RegExp(smartCard));
  await press(page, 'Delete Smart Card');
  await press(page, 'Yes');
  await page.getByText('Existing Smart Card').waitFor({ state: 'detached' });
});

// `as const` keeps the two names as literal types, which `openSettings` demands.
test.each(['smallPhone', 'tablet'] as const)(
  'the payments of two years are listed, the last one first: %s',
  async (window) => {
    const { page } = await openSettings(window);
    await press(page, 'Transaction History');
    await page.getByText('6024', { exact: true }).waitFor();
    // Payment 6001 stands at the far end of the list, so it is reached by scrolling on from 6024.
    await scrollTo(page, page.getByText('6001', { exact: true }));
  },
);

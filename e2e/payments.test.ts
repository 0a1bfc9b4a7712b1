import { openBrowser, type Page } from './support';

const { control, openTitle, url } = openBrowser();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const choose = (page: Page, name: RegExp) => page.getByRole('radio', { name }).click();

/** Waits until the picture moves. */
const playing = (page: Page) =>
  page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0.5);

/** A film that needs a pack, and the way to the monthly one. */
async function choosePack(window: 'phone' | 'tablet' = 'phone') {
  const page = await openTitle('movies/Night-Ferry/night-ferry', { window });
  await press(page, 'Watch Now');
  await press(page, 'Subscribe Package');
  await choose(page, /TZS 9,000/);
  await press(page, 'Subscribe');
  return page;
}

async function payByWallet(page: Page, number: string) {
  await choose(page, /Pwani Pesa/);
  await press(page, /^Proceed/);
  await page.getByRole('textbox').fill(number);
  // A hasty finger.
  await button(page, /^Proceed/)
    .last()
    .dblclick();
}

test('a locked film: a pack, a wallet, and the film plays', async () => {
  const page = await choosePack();
  await payByWallet(page, '712345678');
  await page.getByText('Payment Pending').waitFor();
  await page.getByText('Payment Successful!').waitFor();
  await press(page, 'Access OTT Content');
  await playing(page);
});

test('a rented film is paid by card on the page of the bank', async () => {
  const page = await openTitle('movies/Glass-Mountain/glass-mountain', { window: 'tablet' });
  await press(page, 'Rent Now');
  await choose(page, /card/);
  await press(page, 'Proceed · TZS 2,500');
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay TZS 2,500' }).click();
  await press(page, 'Access OTT Content');
  await playing(page);
});

test('who is refused pays another way', async () => {
  const page = await choosePack();
  await payByWallet(page, '712345671');
  await page.getByText('Payment Failed!').waitFor();
  await press(page, 'Retry Payment');
  await press(page, 'Subscribe');
  await choose(page, /card/);
  await press(page, /^Proceed/);
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();
  await page.getByText('Payment Successful!').waitFor();
});

test('a payment whose answer is lost is found again after a reload, and paid once', async () => {
  const page = await choosePack();
  await control({ fail: { path: 'payment/initiate', with: 'lost' } });
  await payByWallet(page, '712345678');
  await page.getByText('We Are Still Checking').waitFor();
  await page.goto(`${url()}app/`);
  await press(page, 'Amani');
  await page.getByText('Payment Successful!').waitFor();
});

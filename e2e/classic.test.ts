import { openBrowser, type Page } from './support';

const { openApp, signedIn } = openBrowser();

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click();

test('earlier pages open by their address, and lead to those of today', async () => {
  const page = await openApp({ at: 'classic/MyAccount', storage: await signedIn() });
  await press(page, 'Amani');
  await press(page, 'Billing History');
  await page.getByText('OTHER PAYMENTS').waitFor();
  await press(page, 'Back');
  await press(page, 'Account Details');
  await page.getByText('Amani Mushi').waitFor();
  await press(page, 'Back');
  await page.getByRole('heading', { name: 'My Account' }).waitFor();
  // The page that comes back takes no press for a moment.
  await page.waitForTimeout(400);
  await press(page, 'Back');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

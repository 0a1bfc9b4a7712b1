/*
 * Goes through the classic pages for the account, signing in and registering, each opened directly
 * by its address. The tests follow one page to the next by its buttons and end on a page that
 * shows whether it worked. Replacing a password and creating an account share the steps in
 * confirm, which starts at the request for a code and ends by pressing "Sign In", so the caller
 * continues at the sign-in form.
 */
import { mayGoBack, openBrowser, type Page } from './support';

const { openApp, signedIn } = openBrowser();

/**
 * Takes the last match, since a click on a locator with several matches would fail.
 */
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click();

test('classic pages open by their address, and link to the current pages', async () => {
  const page = await openApp({ at: 'classic/MyAccount', storage: await signedIn() });
  await press(page, 'Amani');
  await press(page, 'Billing History');
  await page.getByText('OTHER PAYMENTS').waitFor();
  await press(page, 'Back');
  await press(page, 'Account Details');
  await page.getByText('Amani Mushi').waitFor();
  await press(page, 'Back');
  await page.getByRole('heading', { name: 'My Account' }).waitFor();
  await mayGoBack(page);
  await press(page, 'Back');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

/** Enters the one-time code and a new password. */
async function confirm(page: Page, password: string) {
  await page.getByLabel('Enter OTP').fill('123456');
  await press(page, 'Verify');
  await page.getByLabel('Create New Password *').fill(password);
  await page.getByLabel('Confirm New Password *').fill(password);
  // Sends the form by keyboard, so this way of confirming is covered as well as the button used
  // for the code.
  await page.keyboard.press('Enter');
  await page.getByText('Success!!').waitFor();
  await press(page, 'Sign In');
}

test('the classic sign-in replaces a forgotten password and opens the home page', async () => {
  const page = await openApp({ at: 'classic/Login' });
  await press(page, 'Forgot Password');
  await page.getByLabel('Enter Email Address').fill('viewer@example.com');
  await press(page, 'Proceed');
  await confirm(page, 'Karibu2027');

  await page.getByLabel('Enter Email Address').fill('viewer@example.com');
  // The old password has to be refused first. Otherwise signing in with the new one wouldn't prove
  // that it has replaced the other.
  await page.getByLabel('Password', { exact: true }).fill('Mivo1234');
  await press(page, 'SIGN IN');
  await page.getByText('Incorrect password').waitFor();
  await page.getByLabel('Password', { exact: true }).fill('Karibu2027');
  await press(page, 'SIGN IN');
  await press(page, 'Amani');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test('an account created on the classic pages can sign in with a code', async () => {
  const page = await openApp({ at: 'classic/Login' });
  // Serves both registering and signing in, which ask for the number in the same way.
  const name = async () => {
    await page.getByRole('radio', { name: 'Mobile Number' }).click();
    await page.getByLabel('Enter Mobile Number').fill('0754 999 777');
    await press(page, 'Proceed');
  };
  await page.getByRole('tab', { name: 'Register' }).click();
  await name();
  await confirm(page, 'Karibu2027');

  await press(page, 'Sign in with OTP');
  await name();
  // The number was typed as 0754 999 777. The page shows it with +255 in place of the leading 0
  // and hides all but the last four digits, 9777.
  await page.getByText('+255 ** **** 9777').waitFor();
  await page.getByLabel('Enter OTP').fill('123456');
  await press(page, 'Verify');
  await page.getByText('Who is Watching?').waitFor();
});

/*
 * Takes viewers through the sign-in, sign-up, device-limit and language pages of the television
 * window, with key presses in place of clicks. What a key does depends on where the focus is, so
 * the tests mostly name the focused element with `expectFocus` before they send the next keys.
 * `openPage` gives each test its starting page. The sign-in tests end in `expectSignedIn`; the
 * language test ends at the sign-in page.
 */
import { expectFocus, press } from './remote';
import { openBrowser, type Page } from './support';

const { openApp, url } = openBrowser();

const openPage = async (name: string, storage = {}) =>
  openApp({ window: 'television', at: `classic/${name}`, storage });

/** Checks that the app opens the home page after a restart, as it does for viewers who are signed in. */
async function expectSignedIn(page: Page) {
  // Waits for the home page before loading the app again, since a reload during the sign-in could
  // interrupt it.
  await expectFocus(page, 'Watch Now');
  await page.goto(`${url()}app/?device=tv`);
  await expectFocus(page, 'Watch Now');
}

const ACCOUNT = 'Email ID or Mobile Number';

test('a viewer replaces a forgotten password and signs in, using only the remote', async () => {
  const page = await openPage('Login');
  await expectFocus(page, ACCOUNT);
  // With an empty field, one `down` reaches "Forgot Password?". Once an account is entered, `down`
  // and `ok` lead to the password page instead.
  await press(page, 'down');
  await expectFocus(page, 'Forgot Password?');
  await press(page, 'ok');
  await expectFocus(page, ACCOUNT);
  await page.keyboard.type('viewer@example.com');
  await press(page, 'down', 'ok');

  await expectFocus(page, 'Enter OTP');
  await page.keyboard.type('123456');
  // No key is pressed in between: typing the code is enough to move the focus to "Verify".
  await expectFocus(page, 'Verify');
  await press(page, 'ok');
  await expectFocus(page, 'Create New Password *');
  await page.keyboard.type('Karibu2027');
  await press(page, 'down');
  await page.keyboard.type('Karibu2027');
  await press(page, 'down', 'ok');
  await page.getByText('Success!!').waitFor();
  await press(page, 'ok');

  await expectFocus(page, ACCOUNT);
  await page.keyboard.type('viewer@example.com');
  await press(page, 'down', 'ok');
  await expectFocus(page, 'Enter your Password');
  // This is the password that the account has in the other tests. Its refusal shows that the new
  // one has replaced it.
  await page.keyboard.type('Mivo1234');
  await press(page, 'down', 'ok');
  await page.getByText('Incorrect password').waitFor();
  // Going back shows the account again, with the text that was entered.
  await press(page, 'back', 'down', 'ok');
  await expectFocus(page, 'Enter your Password');
  await page.keyboard.type('Karibu2027');
  await press(page, 'down', 'ok');
  await expectSignedIn(page);
});

test('a viewer signs in with a mobile number and a code, after visiting the sign-up page', async () => {
  const page = await openPage('SignUp');
  await page.getByRole('img', { name: /app/ }).waitFor();
  await expectFocus(page, 'Sign In');
  await press(page, 'ok');
  await expectFocus(page, ACCOUNT);
  await page.keyboard.type('0712345678');
  // A single `down` before `ok` would lead to the password page; the second one reaches the
  // sign-in by code.
  await press(page, 'down', 'down', 'ok');
  await expectFocus(page, 'Enter OTP');
  await page.keyboard.type('123456');
  await expectFocus(page, 'Verify');
  await press(page, 'ok');
  await expectSignedIn(page);
});

test('an account at its device limit first has to remove a device', async () => {
  const page = await openPage('Login');
  await expectFocus(page, ACCOUNT);
  await page.keyboard.type('full@example.com');
  await press(page, 'down', 'ok');
  await expectFocus(page, 'Enter your Password');
  // The on-screen keyboard also has capital letters and special characters.
  await press(page, 'ok', 'down', 'down', 'down', 'ok', 'up');
  await press(page, 'right', 'right', 'right', 'right', 'right', 'ok');
  await press(page, 'down', 'left', 'left', 'ok', 'up', 'ok');
  expect(await page.getByLabel('Enter your Password').inputValue()).toBe('M`');
  // Removes the backquote, so that `M` from the on-screen keyboard and the typed rest together
  // form the password.
  await page.keyboard.press('Backspace');
  await page.keyboard.type('ivo1234');
  await press(page, 'down', 'ok');
  await page.getByRole('heading', { name: 'Device Limit Reached' }).waitFor();
  await expectFocus(page, 'Remove: Neema Phone');
  // After the removal the sign-in finishes by itself, without asking for the password again.
  await press(page, 'ok', 'left', 'ok');
  await expectSignedIn(page);
});

test('signing in by code at the device limit also shows the devices', async () => {
  const page = await openPage('Login');
  await expectFocus(page, ACCOUNT);
  await page.keyboard.type('full@example.com');
  await press(page, 'down', 'down', 'ok');
  await expectFocus(page, 'Enter OTP');
  await page.keyboard.type('123456');
  await expectFocus(page, 'Verify');
  await press(page, 'ok');
  await expectFocus(page, 'Remove: Neema Phone');
  await press(page, 'ok', 'left', 'ok');
  await expectSignedIn(page);
});

test('a guest chooses a language, then sees the slides, then the sign-in page', async () => {
  await expectFocus(await openPage('Language', { SELECTED_LANGUAGE: 'swa' }), 'Kiswahili');
  const page = await openPage('Language');
  await expectFocus(page, 'English');
  // `down` moves from English to Kiswahili, so the Swahili headings below prove that the choice
  // took effect.
  await press(page, 'down', 'ok');
  await page.getByRole('heading', { name: 'Burudani Isiyo na Kikomo' }).waitFor();
  await press(page, 'left');
  await page.getByRole('heading', { name: 'Popote, Wakati Wowote' }).waitFor();
  // The first `right` returns to the opening slide, and the second goes on to the slide on its
  // other side.
  await press(page, 'right', 'right');
  await page.getByRole('heading', { name: 'Tazama kwa Raha' }).waitFor();
  await press(page, 'ok');
  await expectFocus(page, /Simu au Kivinjari/);
});

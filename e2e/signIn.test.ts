/*
 * Leads guests through signing in with a password or a code, signing up, resetting a password and
 * reaching the device limit. Most flows name the account through identify, continue with enterCode
 * or signInWithPassword, and end when the profiles are offered. Because enter types into whatever
 * has the focus, its callers either set the focus first or rely on the app having moved it.
 * Whether somebody is signed in is read from TOKEN_DETAILS in the local storage.
 */
import { drawn, hasFocus, openBrowser, type Page } from './support';

const { control, openApp, urlForOthers } = openBrowser();

const openSignIn = () => openApp({ keepsWelcome: true });

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const picker = (page: Page) => page.getByRole('heading', { name: 'Who is Watching?' });
const emailField = (page: Page) => page.getByLabel('Enter Email Address');

/** Types into the focused field and presses Enter. */
async function enter(page: Page, text: string) {
  await page.keyboard.type(text);
  await page.keyboard.press('Enter');
}

async function identify(page: Page, email: string) {
  await emailField(page).focus();
  await enter(page, email);
}

async function enterCode(page: Page, code = '123456') {
  await page.getByLabel('Enter your 6 digit PIN').focus();
  await enter(page, code);
}

async function choosePassword(page: Page, password: string) {
  await page.getByLabel('Create New Password *').fill(password);
  await page.getByLabel('Confirm New Password *').fill(password);
  await page.keyboard.press('Enter');
}

async function signInWithPassword(page: Page, password: string) {
  await press(page, 'Sign in with password');
  // Labels match by parts unless told otherwise, so exact keeps out others that merely contain the
  // word.
  await page.getByLabel('Password', { exact: true }).fill(password);
  await press(page, 'Login');
}

/**
 * Uses the keyboard where signInWithPassword uses clicks. It doesn't focus the password field:
 * callers that go on with enter depend on the app having done so.
 */
async function openPasswordStep(email: string) {
  const page = await openSignIn();
  await identify(page, email);
  await page.getByRole('button', { name: 'Sign in with password' }).focus();
  await page.keyboard.press('Enter');
  const password = page.getByLabel('Password', { exact: true });
  await password.waitFor();
  return { page, password };
}

test('a guest signs in with a password by keyboard, and the password is stored nowhere', async () => {
  const { page, password } = await openPasswordStep('viewer@example.com');
  const sent: string[] = [];
  // Listens before anything secret is typed, so that no request with a password can be missed.
  page.on('request', (request) => sent.push(`${request.url()} ${request.postData()}`));

  await enter(page, 'Mivo0000');
  await page.getByText('Incorrect password entered').waitFor();
  const reason = await password.getAttribute('aria-describedby');
  expect(await page.locator(`[id="${reason}"]`).innerText()).toContain('Incorrect password');
  // A wrong password stays in the field, and typing would add the next one to it.
  await password.fill('');
  await enter(page, 'Mivo1234');
  await picker(page).waitFor();

  const stored = await page.evaluate(() => JSON.stringify(localStorage));
  // Joins the addresses and bodies of all requests, the storage and the page's address, so that
  // neither the wrong nor the right password may appear in any of them as typed.
  expect(`${sent} ${stored} ${page.url()}`).not.toMatch(/Mivo(0000|1234)/);
});

test('sign-in and television codes also work in browsers of other machines, without https', async () => {
  const page = await openSignIn();
  // Over plain http, a page from an address other than the machine's own is not a secure context,
  // and browsers withhold functions such as crypto.subtle from it.
  await page.goto(`${urlForOthers()}app/`);
  await identify(page, 'viewer@example.com');
  await signInWithPassword(page, 'Mivo1234');
  await picker(page).waitFor();

  await page.goto(`${urlForOthers()}app/?device=tv`);
  await page.getByRole('button', { name: /Web Browser/ }).press('Enter');
  // The code differs from time to time, so only its form is checked.
  await page.getByText(/^[A-Z0-9]{6}$/).waitFor();
});

test('signing in by mobile number explains a wrong code and the last resend', async () => {
  // Without the feature flags, the app doesn't know whether the service sends codes, but must still offer them.
  await control({ fail: { path: 'feature', times: 9, with: 500 } });
  const page = await openSignIn();
  await page.getByRole('radio', { name: 'Mobile Number' }).click();
  const number = page.getByLabel('Enter Mobile Number');
  // Too short for a mobile number, so the field has to say so before anything is sent.
  await number.fill('0712 345');
  await page.getByText('Enter a valid Mobile Number').waitFor();
  // The national format of +255712345678, the number of the account.
  await number.fill('0712 345 678');
  await press(page, 'Proceed');
  await press(page, 'Sign in with OTP');

  await enterCode(page, '111111');
  await page.getByText('This code is not right. You have 4 tries left.').waitFor();

  await page.clock.install();
  for (const resend of [1, 2, 3]) {
    // Jumps 61 seconds ahead, past the wait before another code can be requested.
    await page.clock.fastForward('01:01');
    await press(page, 'Request OTP');
    await page.getByText(`Verification code resend ${resend} of 3`).waitFor();
  }
  // After the third code no further wait is counted down, because there is nothing left to wait
  // for.
  expect(await page.getByRole('timer').count()).toBe(0);

  await page.getByLabel('Enter your 6 digit PIN').fill('');
  // The code is accepted with a space in it.
  await enterCode(page, '123 456');
  await picker(page).waitFor();
});

test('a guest signs up with a code, and replaces the password of an address that begins with 0', async () => {
  // National mobile numbers begin with 0 too, as 0712 345 678 above, yet this has to be taken as
  // an address.
  const email = '0asha@example.com';
  const page = await openSignIn();
  await identify(page, email);
  await enterCode(page);
  await press(page, 'Login');
  // The count is read at once and includes each required field that was left empty.
  expect(await page.getByText('This field cannot be empty').count()).toBe(3);
  await page.getByLabel('Name *').focus();
  await enter(page, 'Asha Juma');
  // The focus is in the date, and moves on to the password after its last part.
  await enter(page, '31041990');
  await page.getByText('The entered date of birth is not valid.').waitFor();
  await page.getByPlaceholder('Day').fill('30');
  // The account is created, but the response gets lost.
  await control({ fail: { path: 'create-user', with: 'lost' } });
  await choosePassword(page, 'Asha1234');
  await page.getByText('Something went wrong').waitFor();
  // The account exists by now, so this second attempt has to end signed in and not with a
  // complaint about a known address.
  await press(page, 'Login');
  await picker(page).waitFor();

  // Signs out by removing the tokens.
  await page.evaluate(() => localStorage.removeItem('TOKEN_DETAILS'));
  // The running app may still hold the tokens in memory; only a new start reads the storage again.
  await page.reload();
  await identify(page, email);
  await press(page, 'Sign in with password');
  await press(page, 'Forgot Password?');
  await hasFocus(page.getByRole('heading', { name: 'Forgot Password' }));
  // The viewer has typed the address already, here and after the reset.
  await press(page, 'Proceed');
  await enterCode(page);
  await press(page, 'Reset Password');
  await page.getByText('This field cannot be empty').first().waitFor();
  await choosePassword(page, 'Asha5678');
  await press(page, 'Proceed to Login');
  await press(page, 'Proceed');
  await signInWithPassword(page, 'Asha5678');
  await picker(page).waitFor();
});

test('an account at its device limit is not signed in before a device is removed', async () => {
  const { page } = await openPasswordStep('full@example.com');
  await enter(page, 'Mivo1234');
  await page.getByText('Kitchen Tablet').waitFor();
  // The password was right, but no tokens may be stored while the device list is waiting for a
  // decision.
  expect(await page.evaluate(() => localStorage.getItem('TOKEN_DETAILS'))).toBeNull();
  const moviesTab = page.getByRole('tab', { name: 'Movies' });
  await page.goBack();
  await moviesTab.waitFor();
  // The next page in the browser's history lists the account's devices. It must not open, because nobody is signed in.
  await page.goForward();
  // A click needs its target to be visible and uncovered, so it would fail if the device list had
  // opened.
  await moviesTab.click();
});

test('a response that arrives after going back is ignored, and a double press sends one request', async () => {
  const { page, password } = await openPasswordStep('viewer@example.com');
  let requests = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('pub/login')) requests += 1;
  });
  // Holds the answer back long enough for the second press and for going back.
  await control({ delay: { path: 'pub/login' } });
  await password.fill('Mivo1234');
  await page.getByRole('button', { name: 'Login' }).dblclick();
  // Waiting may begin after the double click only because the answer is delayed.
  const answer = page.waitForResponse(/pub\/login/);
  // The browser's back button goes back one step, not out of signing in.
  await page.goBack();
  await emailField(page).waitFor();
  await control({ calm: true });
  await answer;
  // Gives the app time to act on the answer, which must neither change the step nor store tokens.
  await drawn(page, 300);
  await emailField(page).waitFor();
  expect(requests).toBe(1);
  expect(await page.evaluate(() => localStorage.getItem('TOKEN_DETAILS'))).toBeNull();
});

test('a guest signs in with an account of another service, and solves the captcha if there is one', async () => {
  await control({ captcha: true });
  const page = await openSignIn();
  await press(page, 'Google');
  await press(page, 'Cancel');

  const refusal = { status: false, errorCode: '#ERR-100-378' };
  // Only the first lookup of the account is refused. The next one reaches the service, so solving
  // the captcha can lead on to the password.
  await page.route('**/search-account', (route) => route.fulfill({ json: refusal }), { times: 1 });
  await identify(page, 'viewer@example.com');
  await press(page, 'I’m not a robot');
  await press(page, 'Sign in with password');
  await press(page, 'Back');

  await press(page, 'Google');
  await press(page, 'Continue');
  await picker(page).waitFor();
});

// Each row has a title, the place where the app opens, what a guest does there to be asked to sign
// in, and what has to follow afterwards. The row of the television to pair does nothing, as its
// address alone leads to the form.
test.each([
  [
    'the heart of a channel',
    'details/channel/mivo-news/mivo-news',
    (page: Page) => press(page, 'My List'),
    (page: Page) => page.getByRole('button', { name: 'My List', pressed: true }).waitFor(),
  ],
  [
    'a channel in a pack',
    'details/channel/mivo-cinema/mivo-cinema',
    (page: Page) => press(page, 'Subscribe Package'),
    (page: Page) => press(page, 'Subscribe Package'),
  ],
  [
    'a radio station',
    '',
    async (page: Page) => {
      await page.getByRole('tab', { name: 'Radio' }).click();
      await page.getByRole('button', { name: /^City FM/ }).click();
    },
    (page: Page) => press(page, 'Pause City FM'),
  ],
  [
    'the devices, and from there to the settings',
    '',
    async (page: Page) => {
      await page.getByRole('tab', { name: 'Settings' }).click();
      await press(page, 'Manage Devices');
    },
    async (page: Page) => {
      await page.getByText('(Current Device)').waitFor();
      // The devices were opened from the settings, and going back has to lead there even though
      // signing in came between.
      await page.goBack();
      await page.getByRole('tab', { name: 'Settings', selected: true }).waitFor();
    },
  ],
  [
    'the television to pair',
    'webTvPairing?code=AB12CD',
    async () => {},
    (page: Page) => page.getByText('D', { exact: true }).waitFor(),
  ],
  [
    'the earlier page for it',
    'classic/SMARTLOGIN',
    (page: Page) => press(page, 'Sign In'),
    (page: Page) => page.getByRole('button', { name: 'ACTIVATE' }).waitFor(),
  ],
])('after signing in the viewer returns to %s', async (_, at, want, get) => {
  const page = await openApp({ at });
  await want(page);
  await identify(page, 'viewer@example.com');
  await signInWithPassword(page, 'Mivo1234');
  // A profile is chosen after signing in, so the guest's wish has to outlast both steps.
  await press(page, 'Amani');
  await get(page);
});

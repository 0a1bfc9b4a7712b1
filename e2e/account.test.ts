/*
 * Drives the app in a browser through the life of an account: signing in and out, changing its
 * details, managing its devices and deleting it. Each test opens its own page, often with the
 * storage of a signed-in viewer, and works through visible names and labels as a viewer would.
 * Most checks wait for a text, so a missing one fails by timeout, while counts and states are read
 * at once and need a settled page. `control` is called just before the step whose requests it
 * should fail or delay, so its place in a test matters.
 */
import { encipher } from '../demo/accounts/secrets';
import { passwordKey } from '../demo/keys';
import { hold } from './remote';
import { hasFocus, mayGoBack, openBrowser, type Page } from './support';

const { control, openApp, signedIn, url } = openBrowser();

/**
 * The name has to match exactly, because "Update" would otherwise also find "Update: Name", and
 * "Remove" would find "Remove: Kitchen Tablet". A click on several matches is an error.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const openSettings = (page: Page) => page.getByRole('tab', { name: 'Settings' }).click();

/** Opens the account details of a viewer who has chosen a profile. */
async function openAccountDetails(storage: Record<string, unknown>, profile = 'Amani') {
  const page = await openApp({ storage });
  // The profile has to be chosen first, as the tabs are only used after that. An account made by
  // `signedUpByPhone` has a profile with its own name, hence the parameter.
  await press(page, profile);
  await openSettings(page);
  await press(page, 'Account Details');
  return page;
}

/** Signs in from the settings of a guest. */
async function signIn(page: Page, email: string, password = 'Mivo1234') {
  await press(page, 'Login/ Register');
  await page.getByLabel('Enter Email Address').fill(email);
  await press(page, 'Proceed');
  await press(page, 'Sign in with password');
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.keyboard.press('Enter');
}

/**
 * Sorted, because the browser promises no order for the keys and a test compares the whole list.
 */
const storedKeys = (page: Page) => page.evaluate(() => Object.keys(localStorage).sort());

/** Presses Tab until a button has the focus, then presses it. */
async function pressByKey(page: Page, name: string) {
  const button = page.getByRole('button', { name, exact: true });
  // Without this wait, the Tab presses could be used up before the button is on the page.
  await button.waitFor();
  // The limit turns an unreachable button into a clear error instead of an endless loop. Tab is
  // pressed before the first check, so a button that already has the focus is not noticed at once.
  for (let step = 0; step < 12; step += 1) {
    await page.keyboard.press('Tab');
    if (await button.evaluate((element) => element === document.activeElement)) {
      await page.keyboard.press('Enter');
      return;
    }
  }
  throw new Error(`The keyboard does not get to "${name}"`);
}

test('the name is changed without a mouse, and a refused change says why', async () => {
  const page = await openApp({ storage: await signedIn() });
  await press(page, 'Amani');
  await page.getByRole('tab', { name: 'Settings' }).focus();
  await page.keyboard.press('Enter');
  await pressByKey(page, 'Account Details');
  await page.getByText('Amani Mushi').waitFor();
  await pressByKey(page, 'Update: Name');
  const name = page.getByLabel('New Name');
  await name.waitFor();
  // Typed without choosing a field, so this only works if the page has put the focus into "New
  // Name" by itself. A lone space has to count as no name.
  await page.keyboard.type(' ');
  await page.keyboard.press('Enter');
  await page.getByText('Please enter a name').waitFor();
  await name.fill('Amani Kweka');
  await page.keyboard.press('Enter');
  await page.getByText('Amani Kweka').waitFor();
  await page.getByRole('heading', { name: 'Account Details' }).waitFor();
});

test('closing a page or dialog by keyboard moves the focus back to the button that opened it', async () => {
  const page = await openApp({ window: 'laptop', storage: await signedIn() });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await press(page, 'Amani');
  await openSettings(page);
  await button('Logout').focus();
  await hold(page, 'ok', 600);
  await hasFocus(button('Yes'));
  // Escape must close the dialog without signing out, since the following steps still need the
  // account.
  await page.keyboard.press('Escape');
  await hasFocus(button('Logout'));

  await button('Account Details').press('Enter');
  // The first request for a code fails, so no dialog opens and the focus has to stay on the
  // button. The plain Enter below relies on that, and on the second request succeeding.
  await control({ fail: { path: 'create-otp', with: 500 } });
  await pressByKey(page, 'Delete Account?');
  await page.getByText('Something went wrong').waitFor();
  await hasFocus(button('Delete Account?'));
  await page.keyboard.press('Enter');
  await hasFocus(page.getByRole('textbox', { name: 'Enter OTP' }));
  await page.keyboard.press('Escape');
  await hasFocus(button('Delete Account?'));

  await button('Update: Mobile Number').press('Enter');
  const number = page.getByLabel('Enter Mobile Number');
  await number.fill('0754 222 333');
  await number.press('Enter');
  await hasFocus(page.getByRole('textbox', { name: 'Enter OTP' }));
  await page.keyboard.press('Escape');
  // This dialog was opened with Enter inside the field, so the focus returns to the field and not
  // to a button.
  await hasFocus(number);

  // From here each step back leaves one level, and the focus has to land on what opened it: first
  // the button for the number, then the one for the details, and last the tab.
  await page.goBack();
  await hasFocus(button('Update: Mobile Number'));
  await page.goBack();
  await hasFocus(button('Account Details'));
  await page.keyboard.press('Escape');
  await hasFocus(page.getByRole('tab', { name: 'Settings' }));
});

test('a change is confirmed after its page was left, and stays after a failed refresh', async () => {
  const page = await openAccountDetails(await signedIn());
  await press(page, 'Update: Name');
  await page.getByLabel('New Name').fill('Amani Kweka');
  // The delay keeps the change pending while "Cancel" leaves the page. Without it the answer could
  // arrive first, and leaving early would not be tested.
  await control({ delay: { path: 'v1/contact' } });
  await press(page, 'Update');
  await press(page, 'Cancel');
  await control({ calm: true });
  await page.getByText('Your name was changed').waitFor();
  await page.getByText('Amani Kweka').waitFor();

  await press(page, 'Update: Name');
  await control({ fail: { path: 'v1/contact', with: 500 } });
  // Starts to listen before "Cancel" causes the request, because a quick response would otherwise
  // be missed. It is awaited afterwards, so that the next steps run after the failed refresh.
  const refresh = page.waitForResponse(/v1\/contact/);
  await press(page, 'Cancel');
  await refresh;

  await press(page, 'Update: Mobile Number');
  await page.getByLabel('Enter Mobile Number').fill('0754 111 222');
  await press(page, 'Update');
  await page.getByRole('textbox', { name: 'Enter OTP' }).fill('123456');
  await press(page, 'Verify');
  // The number was entered as 0754 111 222. Its leading 0 is replaced by +255 and the spaces are
  // dropped.
  await page.getByText('+255754111222').waitFor();
});

test('a new password signs the viewer out and in again', async () => {
  const page = await openAccountDetails(await signedIn());
  await press(page, 'Update: Password');
  await page.getByLabel('Current Password').focus();
  // Fills the current password, the new one and its repetition. Enter has to move the focus to the
  // next field, and after the third has to send the form, as nothing else is pressed.
  for (const password of ['Mivo1234', 'Karibu2027', 'Karibu2027']) {
    await page.keyboard.type(password);
    await page.keyboard.press('Enter');
  }
  await page.getByText('You have been logged out').waitFor();
  await openSettings(page);
  // Signing in with the new password proves that the server has taken the change, not just that
  // the app reported it.
  await signIn(page, 'viewer@example.com', 'Karibu2027');
  await page.getByText('Who is Watching?').waitFor();
});

/**
 * Creates an account with a mobile number and returns the storage of its device. Only such accounts can change their
 * e-mail address.
 */
async function signedUpByPhone(phoneNumber: string) {
  // Adds the phone number to each request and returns only the `data` part of the answer.
  const post = async (path: string, body: object) => {
    const answer = await fetch(`${url()}login/auth/v1/pub/${path}`, {
      method: 'POST',
      body: JSON.stringify({ phoneNumber, ...body }),
    });
    return (await answer.json()).data;
  };
  // The order is that of a sign-up: request a code, confirm it, then create the user. The password
  // is sent enciphered, like the app's key expects it, with the key decoded from base64 to bytes.
  await post('create-otp', {});
  await post('confirm-otp', { otp: '123456', flowType: 'SIGN_UP' });
  const password = encipher('Mivo1234', Buffer.from(passwordKey, 'base64'));
  const { userDetails, accessToken } = await post('create-user', { name: 'Juma', password });
  // The names are the keys under which the app keeps its session in `localStorage`, so `openApp`
  // can start with this account signed in.
  return { TOKEN_DETAILS: { accessToken }, SUBSCRIBER_INFO: userDetails };
}

test('a new e-mail address is used once its code is confirmed', async () => {
  const page = await openAccountDetails(await signedUpByPhone('+255754999888'), 'Juma');
  // The viewer signs in with this number, so it cannot be changed here, while the e-mail address
  // can be added.
  expect(await page.getByRole('button', { name: 'Update: Mobile Number' }).isDisabled()).toBe(true);
  await press(page, 'Add: Email');
  const email = page.getByLabel('Enter Email');
  await email.fill('juma@example');
  expect(await page.getByRole('button', { name: 'Update' }).isDisabled()).toBe(true);

  // This address belongs to the account used by other tests. A wrong code is reported first and
  // leaves the dialog open for another try; only the right code brings up the conflict.
  await email.fill('viewer@example.com');
  await press(page, 'Update');
  await page.getByRole('textbox', { name: 'Enter OTP' }).fill('111111');
  await press(page, 'Verify');
  await page.getByText('This code is not right').waitFor();
  await page.getByRole('textbox', { name: 'Enter OTP' }).fill('123456');
  await press(page, 'Verify');
  await page.getByText('already linked to another account').waitFor();

  // Phones add a space after a suggested word.
  await email.fill('juma@example.com ');
  await press(page, 'Update');
  await page.getByRole('textbox', { name: 'Enter OTP' }).fill('123456');
  await page.getByRole('textbox', { name: 'Enter OTP' }).press('Enter');
  await page.getByText('juma@example.com').waitFor();
  // One-time codes are still sent to the number with which the viewer signs in, not to the new address.
  await press(page, 'Set PIN: PIN');
  await page.getByText(/OTP sent to your registered mobile .*\+255754999888/).waitFor();
});

test('an account at its device limit can sign in after a device was removed', async () => {
  const page = await openApp();
  await openSettings(page);
  await signIn(page, 'full@example.com');
  await page.getByText('Device Limit Reached').waitFor();
  // The password was right, but no session may be stored as long as the device limit keeps the
  // viewer out.
  expect(await storedKeys(page)).not.toContain('TOKEN_DETAILS');

  // The first removal fails and has to leave the list usable. The second one succeeds and leads
  // straight to the profiles, without asking for the password again.
  await control({ fail: { path: 'remove-device', with: 500 } });
  await press(page, 'Remove: Kitchen Tablet');
  await press(page, 'Remove');
  await page.getByText('Something went wrong').waitFor();
  await press(page, 'Remove: Kitchen Tablet');
  await press(page, 'Remove');
  await press(page, 'Neema');

  await openSettings(page);
  await press(page, 'Manage Devices');
  await page.getByText('(Current Device)').waitFor();
  await press(page, 'Remove: Office Browser');
  // Going back only closes the dialog, not its page.
  await page.goBack();
  await press(page, 'Remove');
  await page.getByText('Office Browser', { exact: true }).waitFor({ state: 'detached' });
  expect(await page.getByText('Kitchen Tablet').count()).toBe(0);

  // Meanwhile another device of the account removes "Neema Phone".
  const { accessToken } = await page.evaluate(() =>
    JSON.parse(localStorage.getItem('TOKEN_DETAILS') ?? '{}'),
  );
  const devices = `${url()}device-management/v1/app/subscriber/1002/device`;
  const headers = { Authorization: `Bearer ${accessToken}` };
  // Sent by the test and not by the page, so the page still lists the phone. Removing it there
  // then has to explain the failure and drop the outdated entry.
  await fetch(`${devices}/demo-neema-phone`, { method: 'DELETE', headers });
  await press(page, 'Remove: Neema Phone');
  await press(page, 'Remove');
  await page.getByText('This device is not registered any more').waitFor();
  await page.getByText('Neema Phone', { exact: true }).waitFor({ state: 'detached' });
  // The current device is still signed in but has no button to remove it, so none may be left.
  expect(await page.getByRole('button', { name: /^Remove: / }).count()).toBe(0);
});

test('a viewer who signs in on a used device sees no data of the one before', async () => {
  const page = await openApp({ storage: await signedIn() });
  await press(page, 'Amani');
  await openSettings(page);
  await press(page, 'Account Details');
  await press(page, 'Update: Name');
  await page.getByLabel('Existing Name').waitFor();
  // A double press only goes back once.
  await page.getByRole('button', { name: 'Back' }).dblclick();
  await mayGoBack(page);
  await press(page, 'Back');
  // Makes the server slow to answer the logout. The wait for the "Home" tab below has a longer
  // timeout for this reason.
  await control({ delay: { path: 'auth/v1/logout' } });
  await press(page, 'Logout');
  await press(page, 'Yes');

  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor({ timeout: 10_000 });
  // Only the id of the device and the choices for all its users stay in the storage.
  expect(await storedKeys(page)).toEqual(['DEVICE_ID', 'SELECTED_LANGUAGE']);
  // The browser's history still contains pages of the former account, which must not open.
  await page.goForward();
  await openSettings(page);
  await page.getByText('Mivo TV Tyx Guest').waitFor();
  await signIn(page, 'full@example.com');
  await press(page, 'Remove All Devices');
  await press(page, 'Remove');
  await press(page, 'Neema');
  await openSettings(page);
  await press(page, 'Account Details');
  await page.getByText('Neema Kileo').waitFor();
  // Checked only after the new name is visible. `count` does not wait, so on a page that is still
  // loading it would be 0 and prove nothing.
  expect(await page.getByText(/Amani|viewer@/).count()).toBe(0);
});

test('signing in or out affects all windows of a browser', async () => {
  const page = await openAccountDetails(await signedIn());
  await page.getByText('Amani Mushi').waitFor();
  // A page of the same context shares its `localStorage`, like a second window of one browser.
  // Each window still chooses its own profile, here Amani and Zuri.
  const other = await page.context().newPage();
  await other.goto(`${url()}app/`);
  await press(other, 'Zuri');
  await openSettings(other);
  await press(other, 'Logout');
  await press(other, 'Yes');
  // Nothing was pressed in this window, so it has to notice by itself that the other one signed
  // out.
  await page.getByText('Mivo TV Tyx Guest').waitFor();
  expect(await page.getByText('Amani Mushi').count()).toBe(0);

  await openSettings(other);
  await signIn(other, 'viewer@example.com');
  await press(other, 'Zuri');
  // The first window offers the profiles although only the other one signed in.
  await press(page, 'Amani');
  await page.getByRole('tab', { name: 'Home' }).waitFor();

  // Simulates a page that was in the browser's back-forward cache when the other window signed out.
  await other.close();
  // A window gets no `storage` event for its own changes, so the app can learn of the missing
  // session only from `pageshow` with `persisted` set.
  await page.evaluate(() => {
    localStorage.removeItem('SUBSCRIBER_INFO');
    localStorage.removeItem('TOKEN_DETAILS');
    window.dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  });
  await page.getByText('Mivo TV Tyx Guest').waitFor();
});

test('setting a first PIN and deleting the account each need a one-time code', async () => {
  const page = await openAccountDetails(await signedIn());
  await press(page, 'Set PIN: PIN');
  await page.getByRole('textbox', { name: 'Enter OTP' }).fill('123456');
  await page.getByLabel('Set PIN', { exact: true }).fill('2468');
  await page.getByLabel('Confirm PIN').fill('2468');
  await press(page, 'Save');
  // The button's name changes from "Set PIN" to "Reset PIN" once a PIN exists, which shows that it
  // was saved.
  await page.getByRole('button', { name: 'Reset PIN: PIN' }).waitFor();

  // The account is deleted, but the response gets lost.
  await page.route('**/confirm-otp', async (route) => {
    // Lets the request reach the server and waits for its answer. Only then does `abort` make it
    // look like a network failure to the page; without this call the account would not be deleted.
    await route.fetch();
    await route.abort();
  });
  await press(page, 'Delete Account?');
  await page.getByText('This can’t be undone').waitFor();
  // The sixth digit is enough to send the code here, so "Verify" is not pressed. The app then has
  // to report the deletion although it never gets the response.
  await page.getByRole('textbox', { name: 'Enter OTP' }).fill('123456');
  await page.getByText('Your account was deleted').waitFor();
  await openSettings(page);
  await page.getByText('Mivo TV Tyx Guest').waitFor();
  expect(await storedKeys(page)).not.toContain('TOKEN_DETAILS');
});

test('on a tablet the settings cover the tabs', async () => {
  const page = await openApp({ window: 'tablet' });
  await openSettings(page);
  await press(page, 'App Settings');
  await press(page, 'Back');
  await page.getByText('Mivo TV Tyx Guest').waitFor();
  expect(await page.getByRole('tab').count()).toBe(0);
  // The position counts from the button's top left corner, so the button has to be larger than 700
  // by 300 pixels. By default the click would go to its centre.
  await page.getByRole('button', { name: 'Close' }).click({ position: { x: 700, y: 300 } });
  const home = page.getByRole('tab', { name: 'Home', selected: true });
  await home.waitFor();
  // The browser's buttons also switch between the settings and the tabs.
  await page.goForward();
  await page.getByText('Mivo TV Tyx Guest').waitFor();
  await page.goBack();
  await home.waitFor();
});

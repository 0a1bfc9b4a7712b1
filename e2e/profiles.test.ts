/*
 * Chooses, adds, edits, locks and deletes the profiles of an account, partly on two devices at
 * once. A test usually starts at the picker with `openPicker`, presses a profile by name and takes
 * the "Home" tab as the sign that it is open. `count()` doesn't wait, so checks that something is
 * missing come after a wait for something that appears together with the new state. Several tests
 * change the list of profiles behind the app's back, by `page.route` or a second device, to see
 * that it doesn't trust an old copy.
 */
import { openBrowser, type Page } from './support';
import { closeWelcome, speakSwahili } from './visitors';

const { control, openApp, signedIn, url } = openBrowser();

/**
 * Signed in, but without a chosen profile, so the app begins with the picker. With `at`, the
 * linked page has to wait until a profile is chosen.
 */
const openPicker = async (at?: string) => openApp({ at, storage: await signedIn() });
/**
 * `exact` matters here, because the same profile is called "Zuri" in the picker and "Zuri, Edit
 * Profile" while editing.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const homeTab = (page: Page) => page.getByRole('tab', { name: 'Home' });

/**
 * No button is pressed afterwards: the app sends the code as soon as it is complete. Anything that
 * should affect that request has to be set up before this call.
 */
const confirmCode = (page: Page) => page.getByRole('textbox', { name: 'Enter OTP' }).fill('123456');

test('choosing a profile opens the home page, where it can be changed', async () => {
  const page = await openPicker();
  await press(page, 'Amani');
  await homeTab(page).waitFor();
  await press(page, 'Amani');
  await press(page, 'Zuri');
  await homeTab(page).waitFor();
  await page.getByRole('button', { name: 'Zuri' }).waitFor();
});

test('each profile has its own list', async () => {
  const page = await openPicker();
  // The name of the button is the same in both states, so the pressed state tells whether the film
  // is in the list.
  const heart = (pressed: boolean) =>
    page.getByRole('button', { name: 'My List: Harbour Lights', pressed });
  await press(page, 'Amani');
  await heart(false).click();
  await page.getByText('Harbour Lights added to My List').waitFor();
  await press(page, 'Amani');
  // Zuri's list has to arrive before the heart is counted. Otherwise the count would be 0 merely
  // because nothing was loaded yet.
  const answer = page.waitForResponse(/favourites\/fetch/);
  await press(page, 'Zuri');
  await answer;
  await page.getByRole('heading', { name: 'New Films' }).waitFor();
  expect(await heart(true).count()).toBe(0);
  await press(page, 'Zuri');
  await press(page, 'Amani');
  await heart(true).waitFor();
});

test('a profile with a PIN can’t be opened without it, and a forgotten PIN can be replaced', async () => {
  const page = await openPicker();
  // The current profile has no PIN, so only that of the chosen one counts.
  await press(page, 'Zuri');
  await homeTab(page).waitFor();
  await press(page, 'Zuri');
  await press(page, 'Baba, Profile Lock');
  await page.getByLabel('Profile PIN').fill('1111');
  await page.getByText('Incorrect PIN').waitFor();

  await press(page, 'Forgot PIN?');
  await confirmCode(page);
  await page.getByLabel('Set PIN').fill('2468');
  // Differs from the first entry in the last digit, 2469 instead of 2468, so the app must complain
  // and not save.
  await page.getByLabel('Confirm PIN').fill('2469');
  await page.getByText('do not match').waitFor();
  await page.getByLabel('Confirm PIN').fill('2468');
  await press(page, 'Save');

  // Saving the new PIN doesn't open the profile. The viewer returns to the lock and has to enter
  // 2468 there.
  await page.getByLabel('Profile PIN').fill('2468');
  await homeTab(page).waitFor();
});

test('a profile with a PIN asks for it again after it was left', async () => {
  const page = await openPicker();
  await press(page, 'Baba, Profile Lock');
  await page.getByLabel('Profile PIN').fill('1234');
  await homeTab(page).waitFor();
  await press(page, 'Baba');
  await page.getByRole('heading', { name: 'Who is Watching?' }).waitFor();
  // A "Close" button would lead back into the locked profile without its PIN. Going back in the
  // browser must not do so either, so the picker has to be there after the next step.
  expect(await page.getByRole('button', { name: 'Close' }).count()).toBe(0);
  await page.goBack();
  await press(page, 'Baba, Profile Lock');
  await page.getByLabel('Profile PIN').waitFor();
});

test('a profile that was deleted on another device doesn’t ask for a new PIN', async () => {
  const page = await openPicker();
  await press(page, 'Baba, Profile Lock');
  await page.getByLabel('Profile PIN').waitFor();
  // Installed when the PIN is already being asked for. The app still knows Baba from its first
  // list, and later lists come without him.
  await page.route(/profile\/[^/]+\/list/, async (route) => {
    const list = await (await route.fetch()).json();
    const profiles = list.data.profiles.filter(
      (one: { profileName: string }) => one.profileName !== 'Baba',
    );
    await route.fulfill({ json: { ...list, data: { profiles } } });
  });
  // The entry makes the app notice that the profile is gone, and it returns to the picker instead
  // of offering a new PIN.
  await page.getByLabel('Profile PIN').fill('1111');
  await page.getByRole('button', { name: 'Zuri', exact: true }).waitFor();
  expect(await page.getByRole('button', { name: /^Baba/ }).count()).toBe(0);
});

test('the browser’s buttons open no page of a former profile, and none without a profile', async () => {
  const page = await openPicker();
  await press(page, 'Baba, Profile Lock');
  await press(page, 'Forgot PIN?');
  await confirmCode(page);
  const newPin = page.getByLabel('Set PIN');
  await newPin.waitFor();
  // One step back from the new PIN leads to the lock, so the page for the code isn't visited
  // again.
  await page.goBack();
  await page.getByLabel('Profile PIN').waitFor();
  await page.goBack();
  // Going forward must not open the page for a new PIN again: the code was only confirmed for one visit.
  await page.goForward();
  await page.goForward();
  await page.getByLabel('Profile PIN').waitFor();
  await page.goBack();

  await press(page, 'Zuri');
  await homeTab(page).waitFor();
  // Before Zuri was chosen, the history ahead contained pages of Baba's profile. Two steps forward
  // must not reach them, and Zuri's home page has to stay usable.
  await page.goForward();
  await page.goForward();
  await page.getByRole('button', { name: 'Zuri' }).click();
  await page.goBack();
  await homeTab(page).waitFor();
  expect(await newPin.count()).toBe(0);
  // Home is the first page of the app in the history by now. The step back leaves the app for the
  // blank page of the new tab, not for the picker.
  await page.goBack();
  expect(page.url()).toBe('about:blank');
});

test('a PIN that was set on another device is asked for at the next choice of the profile', async () => {
  const storage = await signedIn();
  const page = await openApp({ storage });
  // The list that this device shows doesn't have the new PIN yet.
  await page.getByRole('button', { name: 'Zuri', exact: true }).waitFor();
  await page.route(/profile\/[^/]+\/list/, async (route) => {
    const list = await (await route.fetch()).json();
    // Changes the answer on its way to the app, so the platform's own data stays as it was. The
    // app has to fetch the list again at the choice to see this.
    for (const profile of list.data.profiles) profile.pinEnabled = true;
    await route.fulfill({ json: list });
  });
  await press(page, 'Zuri');
  await page.getByLabel('Profile PIN').waitFor();
});

test('the current profile can be changed and deleted on another device', async () => {
  const storage = await signedIn();
  const phone = await openApp({ storage });
  await press(phone, 'Zuri');
  await homeTab(phone).waitFor();

  // The same storage makes this a second device of one account, with no profile chosen yet.
  const tablet = await openApp({ storage, window: 'tablet' });
  await press(tablet, 'Edit Profile');
  await press(tablet, 'Zuri, Edit Profile');
  await tablet.getByLabel('Enter Profile Name').fill('Zuri K');
  await press(tablet, 'Save & Continue');
  await press(tablet, 'Edit Profile');

  // Saving a setting must not overwrite the name that another device has changed, even if the list of profiles is slow.
  await control({ delay: { path: '1001/list', milliseconds: 1000 } });
  await phone.getByRole('tab', { name: 'Settings' }).click();
  await press(phone, 'App Settings');
  await phone.getByRole('button', { name: /^Video Quality/ }).click();
  await phone.getByRole('radio', { name: '480P' }).click();
  await phone.getByText('Your changes are saved').waitFor();
  await control({ calm: true });
  // Reads the profiles afresh. The name "Zuri K" must still be there after the phone, which had
  // opened the profile as "Zuri", saved its video quality.
  await tablet.reload();
  await press(tablet, 'Edit Profile');
  await press(tablet, 'Zuri K, Edit Profile');

  await press(tablet, 'Delete Profile?');
  await press(tablet, 'Delete Profile');
  await confirmCode(tablet);
  await tablet.getByText('Profile Deleted Successfully').waitFor();
  // Acts as if the viewer returned to the app on the phone, which is when it finds out that its
  // profile was deleted.
  await phone.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await phone.getByRole('heading', { name: 'Who is Watching?' }).waitFor();
  expect(await phone.getByRole('button', { name: /Zuri|Close/ }).count()).toBe(0);
});

test('if the profiles can’t be loaded, the viewer can log out', async () => {
  // Fails repeatedly, so that another attempt by the app doesn't succeed and logging out remains
  // possible without any list.
  await control({ fail: { path: '1001/list', times: 9, with: 500 } });
  const page = await openPicker();
  await press(page, 'Logout');
  await press(page, 'Yes');
  await page.getByLabel('Enter Email Address').waitFor();
});

test('a profile is added, edited and deleted', async () => {
  // `scripts/pageRequests.js` asks for the profiles when it has the configuration. If the app has started by then, the
  // picker must not show this early answer later, because the new profile isn't in it.
  await control({ delay: { path: 'platform-configs', milliseconds: 600 } });
  const page = await openPicker();
  await press(page, 'Add New');
  await page.getByRole('radio', { name: 'Profile picture 3' }).click();
  await press(page, 'Proceed');
  const name = page.getByLabel('Enter Profile Name');
  await name.fill('Nia');
  // The field doesn't accept this text and keeps the previous one, which is why the profile is
  // called "Nia" further down.
  await name.fill('A name that is far too long');
  // Going back to the pictures keeps the chosen one and the name.
  await page.getByRole('button', { name: 'Back' }).dblclick();
  // The double press must go back one page, to the pictures, and not leave the form altogether.
  await page.getByRole('radio', { name: 'Profile picture 3', checked: true }).waitFor();
  await press(page, 'Proceed');
  await press(page, 'Save & Continue');
  await confirmCode(page);

  // The profile that was picked first must not open any more, however late its answer comes.
  await control({ delay: { path: '1001/list' } });
  await press(page, 'Zuri');
  await press(page, 'Edit Profile');
  await press(page, 'Nia, Edit Profile');
  // Releases the answer for Zuri while Nia is being edited. If it still counted, the form would
  // give way to Zuri's home page.
  await control({ calm: true });
  await name.fill('Nia Rose');
  await press(page, 'Profile picture');
  await page.getByRole('radio', { name: 'Profile picture 4' }).click();
  await press(page, 'Back');
  // Starts before the press, so that the request can't be missed. Its body is examined below.
  const edit = page.waitForRequest(/\/edit\//);
  await press(page, 'Save & Continue');
  // The request must not change a child's profile to a normal one.
  expect((await edit).postDataJSON()).not.toHaveProperty('isKidsProfile');

  await press(page, 'Edit Profile');
  await press(page, 'Nia Rose, Edit Profile');
  await press(page, 'Delete Profile?');
  await press(page, 'Delete Profile');
  await confirmCode(page);
  await page.getByText('Profile Deleted Successfully').waitFor();
  await page.getByRole('button', { name: 'Zuri' }).waitFor();
  expect(await page.getByText('Nia Rose').count()).toBe(0);
});

test('after deleting the current profile, the viewer has to choose another one', async () => {
  const page = await openPicker();
  await press(page, 'Zuri');
  await homeTab(page).waitFor();
  await press(page, 'Zuri');
  await press(page, 'Edit Profile');
  await press(page, 'Zuri, Edit Profile');
  await press(page, 'Delete Profile?');
  await press(page, 'Delete Profile');
  // Has to be set before the code is entered, because the complete code sends the deletion at
  // once.
  await control({ delay: { path: '/delete/' } });
  await confirmCode(page);
  await page.getByRole('textbox', { name: 'Enter OTP' }).waitFor({ state: 'detached' });
  // The deletion is still unanswered, so the viewer can close the picker and return to the home
  // page. When the answer comes, the app has to open the picker by itself.
  await press(page, 'Back');
  await press(page, 'Close');
  await homeTab(page).waitFor();
  await control({ calm: true });
  await page.getByRole('heading', { name: 'Who is Watching?' }).waitFor();
  expect(await page.getByRole('button', { name: /^(Zuri|Close)$/ }).count()).toBe(0);
});

test('a link opens after a profile was chosen', async () => {
  const page = await openPicker('webTvPairing?code=AB12CD');
  await press(page, 'Zuri');
  await page.getByText('Pair With TV').first().waitFor();
  // The characters of the code are shown one by one, so a single "D" proves that AB12CD was taken
  // over from the link.
  await page.getByText('D', { exact: true }).waitFor();
});

test('a link to a title opens after a profile was chosen', async () => {
  // Written in small letters, unlike the links in the player's tests, and still expected to find
  // the title.
  const page = await openPicker('details/movies/harbour-lights/harbour-lights');
  await press(page, 'Zuri');
  await page.getByRole('heading', { name: 'Harbour Lights' }).waitFor();
});

test("the app speaks the chosen profile's language", async () => {
  const storage = await signedIn();
  await speakSwahili(url(), storage);
  const page = await openApp({ storage });
  // The picker is still in English here. The language changes with the choice of Zuri.
  await page.getByText('Who is Watching?').waitFor();
  await press(page, 'Zuri');
  await page.getByRole('tab', { name: 'Nyumbani' }).waitFor();
});

test('on a small phone, no tab cuts off its Swahili name', async () => {
  const storage = await signedIn();
  await speakSwahili(url(), storage);
  const page = await openApp({ storage, window: 'smallPhone' });
  await press(page, 'Zuri');
  await page.getByRole('tab', { name: 'Nyumbani' }).waitFor();
  // Widths measured with a fallback font would say nothing about the final one.
  await page.evaluate(() => document.fonts.ready);
  const widths = () =>
    page
      .getByRole('tab')
      .getByText(/./)
      .evaluateAll((labels) => labels.map((label) => label.getBoundingClientRect().width));
  const shown = await widths();
  // Gives each name the width that it needs.
  await page.addStyleTag({
    content: '[role=tab] * { max-width: none !important; flex-shrink: 0 !important }',
  });
  // Two empty lists would be equal too, so the number of names is checked first. Equal widths
  // before and after the added style mean that no name was shortened.
  expect(shown).toHaveLength(7);
  expect(shown).toEqual(await widths());
});

test('a new profile speaks the language of the viewer who adds it', async () => {
  // The stored language makes the app Swahili before any profile is chosen. The new profile has to
  // take it over, or the tabs would change their language when Nia opens.
  const page = await openApp({ storage: { ...(await signedIn()), SELECTED_LANGUAGE: 'swa' } });
  await press(page, 'Ongeza Mpya');
  await page.getByRole('radio').first().click();
  await press(page, 'Endelea');
  await page.getByLabel('Weka Jina la Wasifu').fill('Nia');
  await press(page, 'Hifadhi na Uendelee');
  await page.getByRole('textbox', { name: 'Weka Msimbo' }).fill('123456');
  await press(page, 'Nia');
  await page.getByRole('tab', { name: 'Nyumbani' }).waitFor();
  await page.reload();
  await page.getByRole('heading', { name: 'Nani Anatazama?' }).waitFor();
});

test('the list of profiles can be fetched again after a failure', async () => {
  const storage = await signedIn();
  // One failure is enough: the request behind "Try Again" succeeds without `calm`.
  await control({ fail: { path: 'login/v1/profile', with: 500 } });
  const page = await openApp({ storage });
  await press(page, 'Try Again');
  await page.getByRole('button', { name: 'Amani' }).waitFor();
});

test('a viewer whose account no longer exists becomes a guest', async () => {
  const storage = await signedIn();
  // Status 400 is treated differently from the 500 above. The app offers no second attempt, but
  // removes the stored tokens and goes on as for a guest.
  await control({ fail: { path: 'login/v1/profile', with: 400 } });
  const page = await openApp({ storage });
  await closeWelcome(page);
  await homeTab(page).waitFor();
  expect(await page.evaluate(() => localStorage.getItem('TOKEN_DETAILS'))).toBeNull();
});

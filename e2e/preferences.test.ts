/*
 * Changes settings as a signed-in viewer and checks what the app shows, what it sends and what is
 * left after a failure. Most tests start with `openSettings`, and then use `control` to make the
 * platform refuse or delay a request, or to end the session. Such a fault has to be set before the
 * click that causes the request, and a wait for a request or response has to start before that
 * click too. The later tests cover pairing with a television, help pages and questions to the
 * support.
 */
import { openBrowser, type Page } from './support';

const { control, openApp, signedIn, url } = openBrowser();

/**
 * Playwright refuses to click when several elements match, so the last one is taken.
 */
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click();

/**
 * The settings belong to a profile, so one has to be chosen before the tab can be opened.
 */
async function openSettings() {
  const page = await openApp({ storage: await signedIn() });
  await press(page, 'Amani');
  await page.getByRole('tab', { name: 'Settings' }).click();
  return page;
}

test('another language is shown at once, and kept after a reload', async () => {
  const page = await openSettings();
  await press(page, 'App Settings');
  await page.getByRole('button', { name: 'App Language' }).click();
  // Starts to listen before the click, because a quick answer would be missed otherwise. It is
  // awaited before the reload, which could cut off a save that is still under way.
  const isSaved = page.waitForResponse(/\/edit\//);
  await page.getByRole('radio', { name: 'Kiswahili' }).click();
  await page.getByRole('heading', { name: 'Chagua Lugha' }).waitFor();
  await press(page, 'Rudi');
  await page.getByText('Lugha ya Programu').waitFor();
  await isSaved;

  await page.reload();
  await press(page, 'Amani');
  await page.getByRole('tab', { name: 'Mipangilio' }).click();
  await press(page, 'Taarifa za Akaunti');
  // The month is in Swahili as well, so dates follow the chosen language and not just the labels.
  await page.getByText('17 Aprili 1991').waitFor();
});

test('a choice that can’t be saved is undone', async () => {
  const page = await openSettings();
  await press(page, 'App Settings');
  // Without `times`, one request fails: the choice of 360P further down is saved with no call of
  // `calm` in between.
  const refuseNextSave = () => control({ fail: { path: '/edit/', with: 500 } });
  const isTicked = (name: string) => page.getByRole('radio', { name, checked: true });

  await page.getByRole('button', { name: 'Video Quality' }).click();
  await isTicked('Auto').waitFor();
  await refuseNextSave();
  await page.getByRole('radio', { name: '480P' }).click();
  await page.getByText('Something went wrong').waitFor();
  // The tick has to return from 480P to the last saved choice.
  await isTicked('Auto').waitFor();
  await page.getByRole('radio', { name: '360P' }).click();
  await page.getByText('Your changes are saved').waitFor();
  await press(page, 'Back');
  await page.getByRole('button', { name: 'Video Quality 360P' }).waitFor();

  await page.getByRole('button', { name: 'App Language' }).click();
  // The texts of a language are fetched when it is chosen. Without them the app can't switch, so
  // English stays ticked.
  await control({ fail: { path: 'dictionaries', with: 500 } });
  await page.getByRole('radio', { name: 'Kiswahili' }).click();
  await isTicked('English').waitFor();

  // The language also changes if the profile service fails, because viewers who can't read the app need that.
  await refuseNextSave();
  await page.getByRole('radio', { name: 'Kiswahili' }).click();
  await page.getByRole('heading', { name: 'Chagua Lugha' }).waitFor();
  await page.getByText('Lugha mpya haikuhifadhiwa').waitFor();
});

test('genres are saved together, and leaving the page waits for that', async () => {
  const page = await openSettings();
  await press(page, 'App Settings');
  // Collects the genres of each PUT request in the order of sending, so the test sees how many
  // saves there were and not just the final state.
  const saves: unknown[] = [];
  page.on('request', (request) => {
    if (request.method() === 'PUT') saves.push(request.postDataJSON().genres);
  });
  const tap = (name: string) => page.getByRole('checkbox', { name }).click();

  await page.getByRole('button', { name: 'Genre' }).click();
  // Drama was ticked before, so this tap removes it and the next one adds Comedy. The two taps
  // lead to a single request with Thriller and Comedy.
  await tap('Drama');
  await tap('Comedy');
  await press(page, 'Back');
  await page.getByRole('button', { name: 'Genre Thriller, Comedy' }).click();
  expect(saves).toEqual([['Thriller', 'Comedy']]);

  // Keeps the next save unanswered, so that the second tap on Music falls into the time of the
  // request.
  await control({ delay: { path: '/edit/' } });
  const save = page.waitForRequest(/edit/);
  await tap('Music');
  await save;
  // Taps during a request are saved afterwards.
  await tap('Music');
  await control({ calm: true });
  await press(page, 'Back');
  await page.getByRole('button', { name: 'Genre Thriller, Comedy' }).click();
  // The second list was sent with Music while the answer was held back. The tap that removed Music
  // again led to the third list, so the platform ends up with the viewer's last choice.
  expect(saves).toEqual([
    ['Thriller', 'Comedy'],
    ['Thriller', 'Comedy', 'Music'],
    ['Thriller', 'Comedy'],
  ]);

  await control({ fail: { path: '/edit/', with: 500 } });
  await tap('Nature');
  // After the failed save this press doesn't leave the page: the error appears, Nature loses its
  // tick, and a second press is needed to go back.
  await press(page, 'Back');
  await page.getByText('Failed to save genre preferences').waitFor();
  await page.getByRole('checkbox', { name: 'Nature', checked: false }).waitFor();
  await press(page, 'Back');
  await page.getByRole('button', { name: 'Genre Thriller, Comedy' }).waitFor();
});

test('an unsaved change doesn’t keep a viewer on the page whose session has ended', async () => {
  const page = await openSettings();
  // Would be refused if it arrived after the order to the demo platform.
  const isOpened = page.waitForResponse(/profile\/.*\/list/);
  await press(page, 'App Settings');
  await isOpened;
  await page.getByRole('button', { name: 'Genre' }).click();
  // With expired tokens alone the app could get new ones. Refusing the refresh as well means that
  // the next save finds the session over.
  await control({ expireAccessTokens: true, refuseRefreshes: true });
  await page.getByRole('checkbox', { name: 'Comedy' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test('a television is signed in with the code that it shows', async () => {
  // The test itself plays the television with plain requests. Both calls send the same device, so
  // the status belongs to the device that got the code.
  const television = { headers: { device_details: '{"device_id":"tv-1","device_type":"TV"}' } };
  const ask = async (what: string) =>
    (await fetch(`${url()}login/v1/smart-tv/pub/${what}`, television)).json();
  const { code } = (await ask('code')).data;

  const page = await openSettings();
  await press(page, 'Pair With TV');
  const boxes = page.getByLabel('Enter the code displayed on your TV');
  await boxes.fill('nope!!');
  await press(page, 'Pair With TV');
  await page.getByText('This code is not right').waitFor();
  // A wrong code must not sign in the television, whatever the page says.
  expect((await ask('status')).status).toBe(false);

  await boxes.fill(code);
  await press(page, 'Pair With TV');
  await page.getByText('Your television is signed in').waitFor();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  expect((await ask('status')).data.userDetails.name).toBe('Amani Mushi');
});

test('the link in the QR code of a television contains the pairing code', async () => {
  const page = await openApp({ at: 'webTvPairing?code=482913', storage: await signedIn() });
  await press(page, 'Amani');
  await page.getByText('Welcome, Amani Mushi!').waitFor();
  // Waits for an enabled button, which shows that the code from the address was filled in.
  const pair = page.getByRole('button', { name: 'Pair With TV', disabled: false });
  await pair.waitFor();
  // Asks for a confirmation, because the code may come from a stranger's television.
  const question = page.getByText('Does the television in front of you show 482913?');
  await question.waitFor();
  await page.getByLabel('Enter the code displayed on your TV').fill('123456');
  // The question concerns the code from the link. Once the viewer has typed another one, it
  // disappears and the button stays enabled.
  await question.waitFor({ state: 'detached' });
  await pair.waitFor();
});

test('help pages run no scripts and read no files, and open links outside of the app', async () => {
  const page = await openSettings();
  await press(page, 'Terms & Conditions');
  await page.frameLocator('iframe').getByText('An account belongs to one household').waitFor();
  await press(page, 'Back');

  // The script would empty the body of the app around the frame, and the frame with it. The two
  // links show the difference between a file, which is refused, and a web address, which opens a
  // new page.
  const text = `<p style="color:black">Read on</p><script>parent.document.body.textContent = ''</script>
    <a href="file:///etc/hosts">file</a> <a href="https://mivo.example/more">more</a>`;
  // Set after the first help page was read, so that page still had its usual content.
  await page.route('**/custom-pages/**', (route) =>
    route.fulfill({ json: { status: true, data: { id: 'x', formattedContent: { en: text } } } }),
  );
  await press(page, 'Help Centre');
  const help = page.frameLocator('iframe');
  await help.getByText('file').click();
  await page.getByText('Link cannot be opened.').waitFor();
  await press(page, 'Close');
  const outside = page.context().waitForEvent('page');
  await help.getByText('more').click();
  await outside;
  await help.getByText('Read on').waitFor();
});

test('a question is sent to the support', async () => {
  const page = await openSettings();
  await press(page, 'Help');
  expect(await page.getByLabel('Email ID').inputValue()).toBe('viewer@example.com');
  await page.getByLabel('Subject').focus();
  await page.keyboard.type('Sound');
  await page.getByRole('button', { name: 'Send', disabled: true }).waitFor();
  // Enter in the subject moves on to the message instead of sending, so the following text lands
  // there.
  await page.keyboard.press('Enter');
  await page.keyboard.type('It is gone since yesterday.');

  await control({ fail: { path: 'ticket', with: 500 } });
  await press(page, 'Send');
  await page.getByText('#ERR-100-500').waitFor();
  // Sends again without typing anything, so the texts have to survive the failure. They are
  // cleared after a success.
  await press(page, 'Send');
  await page.getByText('We will answer within a day').waitFor();
  expect(await page.getByLabel('Message').inputValue()).toBe('');
});

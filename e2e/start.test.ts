/*
 * Checks how the app starts and how it recovers from failed requests, missing code, expired tokens
 * and damaged storage. A test arranges the trouble, opens or reloads the page and waits for what
 * the viewer would see. Files held back with the lacks option come back through page.unrouteAll,
 * while failures ordered from the service end with the calm setting of control. Tokens are taken
 * from signedIn before the service is told to let them expire, so that the app begins with a
 * session that was once valid.
 */
import { drawn, hasSettled, openBrowser } from './support';
import { closeWelcome } from './visitors';

const { control, openApp, signedIn } = openBrowser();

test('the first page loads behind the intro, which ends at a tap', async () => {
  const page = await openApp({ withIntro: true, keepsWelcome: true });
  // Passes when the clip and a tab are in the document together, so the page has loaded while the
  // intro is still there. The function is polled and may add its listener repeatedly, which does
  // no harm because the class is set only once.
  await page.waitForFunction(() => {
    const clip = document.querySelector('video');
    clip?.addEventListener('ended', () => document.body.classList.add('ended'));
    return clip && document.querySelector('[role=tab]');
  });
  await page.touchscreen.tap(200, 400);
  await page.locator('video').waitFor({ state: 'detached' });
  // The clip was removed without reaching its end, so it was the tap that closed it.
  expect(await page.locator('body.ended').count()).toBe(0);
  await closeWelcome(page);
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await page.getByRole('tab', { name: 'Movies' }).waitFor();
});

test.each(['phone', 'television'] as const)(
  'on a %s the logo is there before the app, which leaves it where it is while it starts',
  async (window) => {
    // Without its script the app can't start, so the logo measured first comes from the bare
    // document.
    const page = await openApp({ window, lacks: '**/index-*.js', keepsWelcome: true });
    const place = () => page.locator('.logo').boundingBox();
    const first = await place();
    // Keeps the starting app on the screen long enough to measure the logo a second time.
    await control({ delay: { path: 'platform-configs', milliseconds: 3000 } });
    await page.unrouteAll();
    await page.reload();
    // The progress bar tells that the app has taken over from the bare document; measured earlier,
    // the logo would only be compared with itself.
    await page.getByRole('progressbar').waitFor();
    expect(await place()).toEqual(first);
  },
);

test.each(['nothing', 500, 'html', 'cut'])(
  'a start that meets "%s" says so and can be tried again',
  async (manner) => {
    // Repeated often enough to outlast attempts that the app makes by itself, so that the button
    // has to appear.
    await control({ fail: { path: 'platform-configs', times: 99, with: manner } });
    const page = await openApp({ keepsWelcome: true });
    const tryAgain = page.getByRole('button', { name: 'Try Again' });
    await tryAgain.waitFor();
    // The service has to work again before the press, or the new attempt would fail as well.
    await control({ calm: true });
    await tryAgain.click();
    await closeWelcome(page);
    await page.getByRole('tab', { name: 'Home' }).waitFor();
  },
);

test('the start sends each request once, and most of them before the script is loaded', async () => {
  const CURRENT_PROFILE_INFO = { profileId: 501 };
  const page = await openApp({ storage: { ...(await signedIn()), CURRENT_PROFILE_INFO } });
  await page.getByRole('button', { name: 'Amani' }).waitFor();
  // Returns one time for each matching resource that the page has loaded, so the length of the
  // list is the number of requests.
  const timesOf = (part: string, time: 'startTime' | 'responseEnd' = 'startTime') =>
    page.evaluate(
      ([file, key]) =>
        (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
          .filter(({ name }) => new RegExp(file).test(name))
          .map((load) => load[key]),
      [part, time] as const,
    );
  // If the script isn't found, its time is 0 and the comparison below fails instead of passing by
  // accident.
  const [script = 0] = await timesOf('/index-[^/]*\\.js$', 'responseEnd');
  const requests = await timesOf('platform-configs|menu/list|dictionaries|MyProfiles-');
  // The pattern has four alternatives, so a request that was sent twice would make it five.
  expect(requests).toHaveLength(4);
  // Even the last of these requests began before the script had arrived, so the script can't have
  // been what started them.
  expect(Math.max(...requests)).toBeLessThan(script);
  expect(await timesOf('profile/.*/list')).toHaveLength(1);
});

test('the subscriptions of the viewer are fetched once for all tabs', async () => {
  const page = await openApp({ storage: await signedIn() });
  await page.getByRole('button', { name: 'Amani' }).click();
  await page.getByRole('heading', { name: 'New Films' }).waitFor();
  // Lets the requests of the first tab end, so that they aren't counted below.
  await hasSettled(page);

  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  for (const name of ['Movies', 'Series']) {
    await page.getByRole('tab', { name }).click();
    await page.getByRole('tab', { name, selected: true }).waitFor();
  }
  await hasSettled(page);
  // One for each of the two tabs, which shows that the listener works and that the empty list
  // below means something.
  expect(asked.filter((url) => /rail-hierarchy/.test(url))).toHaveLength(2);
  expect(asked.filter((url) => /currentSubscription|configs\/feature/.test(url))).toEqual([]);
});

test('failed requests are repeated when the connection is back', async () => {
  const page = await openApp({ keepsWelcome: true, lacks: '**/platform-configs' });
  await page.getByRole('button', { name: 'Try Again' }).waitFor();
  // Lifted before the connection is cut, so that from here on only the connection stands in the
  // way.
  await page.unrouteAll();
  await page.context().setOffline(true);
  await page.getByText("You don't seem to have internet connection").waitFor();
  // Only one message is shown at a time.
  await page.getByText('Try Again').waitFor({ state: 'detached' });
  await page.context().setOffline(false);
  // Nothing was pressed since the connection came back, so the welcome can only appear if the app
  // has repeated the requests itself.
  await closeWelcome(page);
});

test('the first page has a retry button if its code fails to load', async () => {
  const page = await openApp({ storage: await signedIn(), lacks: '**/MyProfiles*' });
  const tryAgain = page.getByRole('button', { name: 'Try Again' });
  await tryAgain.waitFor();
  await page.unrouteAll();
  await tryAgain.click();
  await page.getByText('Who is Watching?').waitFor();
});

test('a page whose code fails to load has a back button and a retry button', async () => {
  const page = await openApp({ lacks: '**/ViewAll*' });
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await press('View All: New Films');
  await page.getByRole('button', { name: 'Try Again' }).waitFor();
  await press('Back');
  // The app ignores a second press that follows too soon.
  await drawn(page, 400);
  await press('View All: New Films');
  await page.unrouteAll();
  await press('Try Again');
  await press('Harbour Lights');
  await page.getByRole('heading', { name: 'Harbour Lights' }).waitFor();
});

test('the app reloads if a new release has replaced its files', async () => {
  const page = await openApp({ lacks: '**/ViewAll*' });
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await press('View All: New Films');
  // The file is still missing, so the first retry fails like the first attempt did. Only the next
  // one leads to a reload.
  await press('Try Again');
  await page.getByRole('button', { name: 'Try Again' }).waitFor();
  // Marks the current document. A new one doesn't have the class, which tells a reload from a mere
  // change of the page.
  await page.evaluate(() => document.body.classList.add('old'));
  await press('Try Again');
  await page.locator('body:not(.old)').waitFor();
  await closeWelcome(page);
});

test('a reload opens the same tab again, or for a player the page of its title', async () => {
  const page = await openApp({ storage: await signedIn() });
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await press('Amani');
  await page.getByRole('tab', { name: 'Movies' }).click();
  await press('View All: New Films');
  // The tabs are hidden while the list is open, so the reload happens one page further than the
  // tab that has to return.
  await page.getByRole('tab').first().waitFor({ state: 'hidden' });
  // Reloads the page several times: while the app starts, and before a profile is chosen.
  await control({ delay: { path: 'platform-configs', milliseconds: 800 } });
  await page.reload();
  await page.reload();
  await page.getByRole('button', { name: 'Amani' }).waitFor();
  await page.reload();
  await press('Amani');
  await page.getByRole('tab', { name: 'Movies', selected: true }).waitFor();

  await press('Watch Now: Red Dust Highway');
  await page.locator('video').waitFor({ state: 'attached' });
  await page.reload();
  await press('Amani');
  // The player was open before the reload, but its title page comes back instead.
  await page.getByRole('heading', { name: 'Red Dust Highway' }).waitFor();
  await press('Back');
  // The film was opened from Movies, yet after the reload the way back leads to Home.
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test('a newer version is first recommended, later required', async () => {
  await control({ recommendedVersion: '99' });
  const page = await openApp({ keepsWelcome: true });
  await page.getByText('A new version is here').waitFor();
  await page.getByRole('button', { name: 'Skip' }).click();
  await closeWelcome(page);
  await page.getByRole('tab', { name: 'Home' }).waitFor();

  await control({ forcedVersion: '99' });
  await page.reload();
  await page.getByRole('button', { name: 'Update' }).click();
  await page.getByText('Time for an update').waitFor();
  // The count doesn't wait, so the message is awaited first; otherwise the missing button would
  // prove nothing.
  expect(await page.getByRole('button', { name: 'Skip' }).count()).toBe(0);
});

test.each(['phone', 'television'] as const)(
  'a %s on which the app was open for days shows new films, and a required update',
  async (window) => {
    const page = await openApp({ window, storage: await signedIn(), clock: new Date() });
    // Only the phone is taken through the choice of a profile here.
    if (window === 'phone') await page.getByRole('button', { name: 'Amani' }).click();
    const card = (name: string) => page.locator(`[aria-label="${name}"]`).first();
    await card('Night Ferry').waitFor();
    // Set up after the first films are shown. The real answer is passed on with only its first
    // title changed, so the new name can come from a second request alone.
    await page.route(/rail\/new-films/, async (route) => {
      const answer = await (await route.fetch()).json();
      answer.data.results.contentList[0].title = 'Premiere';
      await route.fulfill({ json: answer });
    });
    await control({ forcedVersion: '99' });
    // Three days of 86,400,000 milliseconds each.
    await page.clock.fastForward(3 * 86_400_000);
    // The viewer's return shows differently: on the television by a key, on the phone by the page
    // becoming visible.
    if (window === 'television') await page.keyboard.press('ArrowDown');
    else await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await page.getByText('Time for an update').waitFor();
    // Being in the document is enough, because the update message is shown at the same time.
    await card('Premiere').waitFor({ state: 'attached' });
  },
);

test('a first visit by a link is in one language on all pages, until another one is chosen', async () => {
  const page = await openApp({
    at: 'details/movies/Harbour-Lights/harbour-lights',
    storage: { SELECTED_LANGUAGE: null },
  });
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await press('Zaidi');
  await page.getByText('Lugha: Kiingereza, Kiswahili').waitFor();
  await press('Tazama Sasa');
  await press('Lugha');
  // Asking for the unchecked option also proves that English wasn't the language before.
  await page.getByRole('radio', { name: 'English', checked: false }).click();
  // The title of the document has to follow the choice at once, without a reload.
  await page.waitForFunction(() => document.title === 'LOGIN/SIGN UP – Mivo');
  await press('Close');
  // The same button was called Tazama Sasa before, so the page behind the form has changed its
  // language too.
  await press('Watch Now');
});

test('an expired token is renewed without the viewer noticing', async () => {
  const storage = await signedIn();
  await control({ expireAccessTokens: true });
  const page = await openApp({ storage });
  await page.getByRole('button', { name: 'Zuri' }).click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  // The stored tokens differ from those the app was given, so the renewed ones were also saved.
  expect(await page.evaluate(() => localStorage.getItem('TOKEN_DETAILS'))).not.toBe(
    JSON.stringify(storage.TOKEN_DETAILS),
  );
});

test('if the token can’t be renewed, the viewer returns to the home page with a message and can sign in', async () => {
  const storage = await signedIn();
  // This page is in use when the session ends, while the second one below starts with tokens that
  // are already refused.
  const other = await openApp({ storage });
  await other.getByRole('button', { name: 'Zuri' }).click();
  await other.getByRole('tab', { name: 'Home' }).waitFor();
  await control({ expireAccessTokens: true, refuseRefreshes: true });
  // Makes the open app notice the end of the session, as if the viewer had come back to it.
  await other.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await other.getByRole('button', { name: 'Sign In' }).click();
  await other.getByRole('heading', { name: 'LOGIN/SIGN UP' }).waitFor();

  const page = await openApp({ storage });
  await page.getByText('You have been logged out').waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await closeWelcome(page);
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  expect(await page.evaluate(() => localStorage.getItem('TOKEN_DETAILS'))).toBeNull();
});

test('damaged values in the storage do not keep the app from starting', async () => {
  const page = await openApp();
  await page.evaluate(() => {
    for (const key of ['TOKEN_DETAILS', 'SUBSCRIBER_INFO']) {
      // Text that breaks off in the middle, so that JSON.parse throws on it.
      localStorage.setItem(key, '{"accessTo');
    }
  });
  await page.reload();
  // The app goes on as for a guest instead of stopping at the values.
  await page.getByRole('heading', { name: 'LOGIN/SIGN UP' }).waitFor();
});

test('a session continues without the stored account data if the service sends them, otherwise it ends', async () => {
  const session = await signedIn();
  const page = await openApp({ storage: { ...session, SUBSCRIBER_INFO: null } });
  await page.getByText('You have been logged out').waitFor();

  await page.route('**/refresh-token', async (route) => {
    const response = await route.fetch();
    const { data, ...envelope } = await response.json();
    // Adds the account data to the real answer, so the app can restore what is missing in its
    // storage.
    data.userDetails = session.SUBSCRIBER_INFO;
    await route.fulfill({ response, json: { ...envelope, data } });
  });
  // The first session has ended above, so a new one is needed.
  const TOKEN_DETAILS = JSON.stringify((await signedIn()).TOKEN_DETAILS);
  // Assigning to localStorage stores each property as a plain string. The language is readable
  // JSON, but a number instead of a language.
  await page.evaluate((damaged) => Object.assign(localStorage, damaged), {
    TOKEN_DETAILS,
    SELECTED_LANGUAGE: '5',
  });
  await page.reload();
  await page.getByRole('button', { name: 'Zuri' }).click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});

test('invalid values in the storage or in responses don’t break anything else', async () => {
  // The first entry is an object where a text is expected. It must not take the valid one after it
  // down with it.
  const storage = { ...(await signedIn()), RECENT_SEARCHES: [{ term: 'harbour' }, 'lanterns'] };
  const page = await openApp({ storage });
  await page.getByRole('button', { name: 'Amani' }).click();
  await page.getByRole('button', { name: 'Search' }).click();
  await page.getByText('lanterns').waitFor();

  await page.route('**/content-detail-service/**', async (route) => {
    const response = await route.fetch();
    // Turns "title":"Orbit" into "title":{"en":"Orbit"}: still valid JSON, but with an object in
    // place of the text.
    const oddTitles = (await response.text()).replaceAll(/"title":("[^"]*")/g, '"title":{"en":$1}');
    await route.fulfill({ response, body: oddTitles });
  });
  await page.goBack();
  await page.getByRole('button', { name: 'Harbour Lights', exact: true }).first().click();
  // The page of the title has to remain usable, with its buttons to watch and to go back, although
  // its title has the wrong type.
  await page.getByRole('button', { name: 'Watch Now' }).waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});

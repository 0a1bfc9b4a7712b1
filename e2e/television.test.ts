/*
 * Drives the television app in a real browser by key presses and checks where the focus lands,
 * what the page shows and what it requests. The tests share one browser and one demo platform, but
 * each opens its own context, and the platform's state starts over before each test. A typical
 * test opens a page, waits until a known element has the focus, and then presses keys, because a
 * press means nothing without a known starting point. Failures, delays and purchases are ordered
 * from the platform before the step that should meet them, and `calm` ends a failure or a delay.
 */
import { choose, expectFocus, focused, hold, press } from './remote';
import { drawn, hasSettled, inSight, openBrowser, type Page, playing } from './support';
import { beginTitle, pairTelevision } from './visitors';

/**
 * This has to run at the top level of the file, because it registers the hooks that start and stop
 * the platform and the browser. The platform doesn't exist yet at this point, which is why `url`
 * is a function that tests call later.
 */
const { control, endProgrammes, openApp, signedIn, url } = openBrowser();

/** Moves from the highlights to the first rail, once it has items. */
async function enterRails(page: Page) {
  // The page has to show its highlights with the focus on their play button. Anywhere else, "down"
  // wouldn't lead to the first rail.
  await expectFocus(page, 'Watch Now');
  await press(page, 'down');
  // The focus can enter a rail that is still loading and is then on a busy placeholder. Waiting
  // for a focused element that isn't busy lets callers press "right" or "ok" on a real tile
  // straight away.
  await page.locator(':focus:not([aria-busy])').waitFor();
}

/**
 * Gets past the sign-in page that a television without an account starts with: one press down from
 * the first button is the way in for guests. A test that has to prepare something first, such as a
 * route, opens the page itself and passes it while it still shows the sign-in page.
 */
async function enterAsGuest(opened?: Page) {
  const page = opened ?? (await openApp({ window: 'television' }));
  await expectFocus(page, /Web Browser/);
  await press(page, 'down', 'ok');
  await expectFocus(page, 'Watch Now');
  return page;
}

/** Opens the search and types a text, without sending it. */
async function enterSearch(page: Page, words: string) {
  await choose(page, 'Search');
  await expectFocus(page, 'Search');
  // `keyboard.type` sends the letters to whatever has the focus, so the focus first has to move up
  // from the button to the text field. Callers send the search with "ok" when they are ready,
  // which lets them order a delay in between.
  await press(page, 'up');
  await page.keyboard.type(words);
}

test('opening and closing the menu moves the focus back to the same card', async () => {
  const page = await enterAsGuest();
  await enterRails(page);
  // The preview of a tile that was left quickly must not appear later.
  await press(page, 'up', 'down', 'up');
  // The test expects that nothing changes, so there is nothing visible to wait for. A late preview
  // gets 300 ms to replace the first heading before the heading is read.
  await drawn(page, 300);
  expect(await page.getByRole('heading').first().textContent()).toBe('Harbour Lights');
  // Two presses to the right lead away from the first card. A menu that returned the focus to the
  // start of the rail would therefore fail the comparison below.
  await press(page, 'down', 'right', 'right');
  const card = await focused(page);
  await press(page, 'back');
  await expectFocus(page, 'Home');
  await press(page, 'right');
  await expectFocus(page, card);
  // Holding or quickly pressing "left" stops at the edge. Only another press opens the menu.
  await press(page, 'left', 'left', 'left');
  await expectFocus(page, 'Home');
});

test('the highlights change by themselves, but not with reduced motion or while the viewer moves between the buttons', async () => {
  // The clock is installed so that the test can move the time of the page forward instead of
  // waiting for it.
  const page = await openApp({
    window: 'television',
    storage: await signedIn(),
    clock: new Date(),
  });
  await expectFocus(page, 'Watch Now');
  const title = page.getByRole('heading').first();
  // Also runs the animation that ends the invisible intro.
  await page.clock.runFor(6000);
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await press(page, 'right');
  // Three seconds, a press and three more seconds make six since motion was allowed, but only
  // three since the last press, so the title must be the same. Two more seconds make five without
  // a press, and then the next highlight has to come. This shows that a press starts the waiting
  // time again.
  await page.clock.fastForward(3000);
  await press(page, 'left');
  await page.clock.fastForward(3000);
  expect(await title.textContent()).toBe('Harbour Lights');
  await page.clock.fastForward(2000);
  await page.getByRole('heading', { name: 'Dark Tides' }).waitFor();
});

test('every page of the menu has something to choose, and a way back to the menu', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  for (const tab of ['Movies', 'Series', 'Sports']) {
    await choose(page, tab);
    await expectFocus(page, 'Watch Now');
  }
  await choose(page, 'Live TV');
  await expectFocus(page, 'Mivo News');
  // Many televisions cut off the outer 5 % of the picture.
  const name = await page.getByText('Taarab Nights').first().boundingBox();
  // The lower edge of the name may be at 1026 pixels at most, which is 95 % of the height of 1080.
  // Without a box the sum would be 0 and pass, but `boundingBox` waits for the element first.
  expect((name?.y ?? 0) + (name?.height ?? 0)).toBeLessThanOrEqual(0.95 * 1080);
  // After a reload the focus has to be in the list of channels again, so the app must come back to
  // the chosen page and not to the start page.
  await page.reload();
  await expectFocus(page, 'Mivo News');
  await choose(page, 'Favourites');
  // Nothing has been added to the list at this point, so the page has no tile that could take the
  // focus. Choosing "Home" next shows that the menu can be reached from such a page, too.
  await page.getByText('Add Content to Favourites').waitFor();
  await choose(page, 'Home');
  await expectFocus(page, 'Watch Now');
});

test('going back from a sport or a whole rail restores the focus', async () => {
  const page = await enterAsGuest();
  await choose(page, 'Sports');
  await enterRails(page);
  await press(page, 'right', 'ok');
  await page.getByRole('heading', { name: 'In This Sport' }).waitFor();
  await expectFocus(page, 'Watch Now');
  await press(page, 'back');
  // Accepts several sports, so that the test doesn't depend on which of them is second in the
  // rail.
  await expectFocus(page, /football|cycling|boxing|motor/i);

  await choose(page, 'Movies');
  await enterRails(page);
  // "View All" comes after the last tile of the rail. The limit of 30 steps ends the loop if it is
  // missing, and the check after "ok" then fails with a clear message.
  for (let step = 0; step < 30 && (await focused(page)) !== 'View All'; step += 1) {
    await press(page, 'right');
  }
  await press(page, 'ok');
  await expectFocus(page, 'Night Ferry');
  await press(page, 'up');
  await expectFocus(page, 'Recommended');
  await press(page, 'right', 'right', 'right');
  await expectFocus(page, 'A - Z');
  await press(page, 'ok');
  // The index counts from 0, so this is the fifth button. The four before it are the ways to sort,
  // from "Recommended" to "A - Z", which is three presses to the right. `and` matches only when
  // this very button is the expected film, which proves the new order and not just that the film
  // is somewhere.
  const firstTile = page.getByRole('button').nth(4);
  await firstTile.and(page.getByRole('button', { name: 'Beneath the Lagoon' })).waitFor();
  // Moves away from the first tile before going back, so the focus has to return to the button
  // that opened the list, wherever it was within the list.
  await press(page, 'down', 'right', 'back');
  await expectFocus(page, 'View All');
});

test('a series shows its seasons, and can be added to the list of the viewer', async () => {
  // Ordered before the page opens, because the page may ask for a season before the focus gets
  // there. Only one request fails, so "Try Again" can succeed later.
  await control({ fail: { path: 'season', times: 1, with: 500 } });
  const page = await openApp({
    window: 'television',
    at: 'details/series/dark-tides/dark-tides',
    storage: await signedIn(),
  });
  await expectFocus(page, /Watch Now|Resume/);
  await press(page, 'right', 'right', 'ok');
  await expectFocus(page, 'Added to My List');
  // The notice doesn't cover the title, and stays away from the edges, which some televisions cut off.
  const notice = await page.getByRole('alert').filter({ hasText: 'My List' }).boundingBox();
  const title = await page.getByRole('heading').first().boundingBox();
  expect(notice?.x).toBeGreaterThan((title?.x ?? 0) + (title?.width ?? 0));
  // The right edge of the notice may be at 1824 pixels at most, which is 95 % of the width of
  // 1920.
  expect((notice?.x ?? 0) + (notice?.width ?? 0)).toBeLessThanOrEqual(0.95 * 1920);

  await press(page, 'down', 'down');
  await expectFocus(page, /^Season 1/);
  await page.getByRole('button', { name: 'Try Again' }).waitFor();
  await press(page, 'right');
  await expectFocus(page, 'Try Again');
  // The delay has to be ordered before the press that repeats the request. It holds the answer
  // back until `calm`, so the loading state lasts long enough to check that the focus is on the
  // placeholder.
  await control({ delay: { path: 'season' } });
  await press(page, 'ok');
  await page.locator('[aria-busy=true]:focus').waitFor();
  await control({ calm: true });
  await expectFocus(page, /^S1 E/);
  await press(page, 'left');
  await expectFocus(page, /^Season 1/);
  await press(page, 'down', 'ok', 'right');
  await expectFocus(page, /^S2 E1/);
  await press(page, 'down');
  await expectFocus(page, /^S2 E2/);
  // "Back" from an episode leads up to the play button and doesn't leave the page yet.
  await press(page, 'back');
  await expectFocus(page, /Watch Now|Resume/);

  await press(page, 'down', 'right', 'ok', 'down');
  // Takes the name from the tile itself, so the test holds for whichever title the platform
  // recommends first.
  const similar = await focused(page);
  await press(page, 'ok');
  await page.getByRole('heading', { name: similar }).waitFor();
  await press(page, 'back');
  await expectFocus(page, 'Watch Now');
});

test('a title that was complete before the intro has ended begins on its play button', async () => {
  const page = await openApp({
    window: 'television',
    at: 'details/series/dark-tides/dark-tides',
    storage: await signedIn(),
    withIntro: true,
  });
  // This button shows that the title has loaded, which can be while the intro still covers it. The
  // focus check after it waits until the intro has let go of the focus.
  await page.getByRole('button', { name: 'More', exact: true }).waitFor();
  await expectFocus(page, 'Watch Now');
});

test('a film can be watched as soon as a phone has paid for it', async () => {
  const page = await openApp({
    window: 'television',
    at: 'details/movies/glass-mountain/glass-mountain',
    storage: await signedIn(),
  });
  await expectFocus(page, 'Rent Now');
  await press(page, 'ok');
  await expectFocus(page, 'Close');
  // Stands for the payment on the phone. The page isn't reloaded: closing the dialog has to be
  // enough for the button to change from renting to watching.
  await control({ purchase: { pack: 'rent-glass-mountain' } });
  await press(page, 'ok');
  await expectFocus(page, 'Watch Now');
});

test('a film for rent among the highlights plays once a phone has paid for it', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await press(page, 'right', 'right', 'right', 'right', 'left', 'left');
  await page.getByRole('heading', { name: 'Glass Mountain' }).waitFor();
  // Only the details of the film say what it costs.
  await control({ fail: { path: 'movies/glass-mountain', with: 503 } });
  await press(page, 'ok');
  // Without the details the app can't tell that the film has to be rented, so the first press has
  // to end in a message. The next press gets as far as the hint about the phone.
  await page.getByText('Something went wrong').waitFor();
  await press(page, 'ok');
  await page.getByText('Rent it in the Mivo app on your phone').waitFor();
  await expectFocus(page, 'Close');
  await control({ purchase: { pack: 'rent-glass-mountain' } });
  await press(page, 'ok');
  await expectFocus(page, 'Watch Now');
  await press(page, 'ok');
  // Waits until the video has run for more than half a second. A player that opens but never
  // starts doesn't pass.
  await playing(page);
});

test('titles like the one on the page come once the connection is back', async () => {
  // Holds the recommendations back, so that the page can be ready and have its focus before their
  // request fails.
  await control({ delay: { path: 'recommendation' } });
  const page = await openApp({
    window: 'television',
    at: 'details/movies/harbour-lights/harbour-lights',
    storage: await signedIn(),
  });
  await expectFocus(page, 'Watch Now');
  // The wait starts before the delay is lifted, because the response could otherwise arrive before
  // anyone listens for it.
  const isRefused = page.waitForResponse(/recommendation/);
  // One order lifts the delay and asks for the failure, so there is no moment in between in which
  // the request could succeed.
  await control({ calm: true, fail: { path: 'recommendation', with: 500 } });
  await isRefused;
  await page.context().setOffline(true);
  await expectFocus(page, 'Try Again');
  // No key is pressed after this. The connection alone has to bring the rail back and return the
  // focus from "Try Again" to the play button.
  await page.context().setOffline(false);
  await page.getByText('More Like This').waitFor();
  await expectFocus(page, 'Watch Now');
});

test('without recommendations for televisions, the page of a film shows others of its genres', async () => {
  await control({ fail: { path: 'recommendation', times: 99, with: 404 } });
  const page = await openApp({
    window: 'television',
    at: 'details/movies/harbour-lights/harbour-lights',
    storage: await signedIn(),
  });
  await page.getByText('More Like This').waitFor();
  await press(page, 'down');
  await expectFocus(page, 'More Like This');
  await press(page, 'down', 'ok');
  // Both pages have a "Watch Now" button, so the test first waits until the old title is gone. The
  // name of the new film isn't checked, because any other film of the same genres will do.
  await page.getByRole('heading', { name: 'Harbour Lights' }).waitFor({ state: 'detached' });
  await expectFocus(page, 'Watch Now');
});

test('the episodes of an open series have the same numbers as in the player', async () => {
  const page = await openApp({
    window: 'television',
    at: 'details/series/daily-kitchen/daily-kitchen',
    storage: await signedIn(),
  });
  await expectFocus(page, /Watch Now|Resume/);
  await press(page, 'down', 'down', 'down', 'down');
  // The dot in the pattern stands for any one character, so the kind of dash between 41 and 45
  // doesn't matter. The episodes are divided into groups, and this one has to begin with the E41
  // that the player shows as well.
  await expectFocus(page, /41.45/);
  await press(page, 'ok');
  await page.getByRole('button', { name: /^E41: / }).waitFor();
  // The list of episodes starts with the first one, whichever row the focus comes from.
  await press(page, 'right');
  await expectFocus(page, /^E41: /);
  await press(page, 'ok');
  await page.getByText('· E41').first().waitFor();
});

test('the search accepts text from the remote and from a keyboard', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  // The first request for the filters fails, and no step below presses a retry button. Typing and
  // searching have to work all the same.
  await control({ fail: { path: 'search/filters', times: 1, with: 500 } });
  await choose(page, 'Search');
  await expectFocus(page, 'Search');
  // Types with the on-screen keyboard: from Q to H and A, then to R.
  await press(page, 'ok', 'down', 'right', 'right', 'right', 'right', 'right', 'ok');
  // The row below Q begins with A, so five presses to the right lead to H, and five to the left
  // lead back to A. Up from there is Q again, and three presses to the right reach R. The text is
  // then "har", which is enough for a suggestion before the search is sent.
  await press(page, 'left', 'left', 'left', 'left', 'left', 'ok');
  await press(page, 'up', 'right', 'right', 'right', 'ok');
  await page.getByRole('button', { name: 'Harbour Lights' }).waitFor();
  await press(page, 'back', 'down', 'ok');
  await page.getByRole('heading', { name: 'Films' }).waitFor();
  await press(page, 'down', 'ok');
  await page.getByRole('heading', { name: 'Harbour Lights' }).waitFor();
  await press(page, 'back');
  await expectFocus(page, 'Harbour Lights');

  await press(page, 'up');
  // Selects the old text, so that the new word replaces it instead of being added to its end.
  await page.keyboard.press('Control+A');
  await page.keyboard.type('dark');
  await press(page, 'ok');
  await page.getByRole('button', { name: 'Dark Tides' }).first().waitFor();
  // Backspace deletes the last letter without going back to the previous page.
  await page.keyboard.press('Control+A');
  await page.keyboard.press('Backspace');
  // An empty field shows earlier searches in place of results. The first of them is the latest
  // one, "dark".
  await page.getByRole('heading', { name: 'Search History' }).waitFor();
  await press(page, 'down');
  await expectFocus(page, 'dark');
});

test('an episode in the search results is focused on the page of its series, also after a slow response', async () => {
  await control({ answersFor: 'phone' });
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await enterSearch(page, 'sungura snow globe');
  await press(page, 'ok');
  await page.getByRole('button', { name: 'Sungura Finds a Snow Globe' }).waitFor();
  await press(page, 'down', 'ok');
  await page.getByRole('heading', { name: 'Tembo & Friends' }).waitFor();
  await expectFocus(page, 'Watch Now');
  await press(page, 'down');
  // The list has to have scrolled to the episode before the focus enters it. The presses after
  // this lead straight to episode 120, not to the first one of the season.
  await inSight(page, page.getByRole('button', { name: 'S2 E120: Sungura Finds a Snow Globe' }));
  await press(page, 'down', 'right');
  await expectFocus(page, 'S2 E120: Sungura Finds a Snow Globe');
});

test('results of which the service sends only pictures can be opened, even if none of these loads', async () => {
  const storage = await signedIn();
  const page = await openApp({ window: 'television', storage, lacks: '**/*.webp*' });
  await expectFocus(page, 'Watch Now');
  await enterSearch(page, 'harbour lights');
  await press(page, 'ok');
  await page.getByRole('heading', { name: 'Films' }).waitFor();
  // The button could have the right name for a screen reader and still look empty. The line after
  // this looks for the name as text within the tile, because the pictures fail to load.
  const film = page.getByRole('button', { name: 'Harbour Lights' }).first();
  await film.getByText('Harbour Lights').waitFor();
  await press(page, 'down', 'ok');
  await page.getByRole('heading', { name: 'Harbour Lights' }).waitFor();
  await press(page, 'back');
  await page.getByRole('heading', { name: 'Films' }).waitFor();
  // The heading can be back before the focus is. A press on "up" without a focused tile might not
  // lead to the text field.
  await page.locator('button:focus').waitFor();
  await press(page, 'up');
  // A programme opens its channel.
  await page.keyboard.press('Control+A');
  await page.keyboard.type('scoreboard');
  await press(page, 'ok');
  await page.getByRole('button', { name: 'Scoreboard' }).first().waitFor();
  await press(page, 'down');
  await expectFocus(page, 'Scoreboard');
  await press(page, 'ok');
  await playing(page);
});

test('a series continues in the season in which another device has left it', async () => {
  const storage = await signedIn();
  // Plays the part of the other device with the same account. It comes before the page is opened,
  // so the first answers already contain the progress.
  await beginTitle(url(), storage, 'dark-tides-s2-e3');
  const at = 'details/series/dark-tides/dark-tides';
  const page = await openApp({ window: 'television', at, storage });
  await expectFocus(page, 'Resume S2 E3');
  await press(page, 'down', 'down');
  await expectFocus(page, /^Season 2/);
});

test('a series of which a search finds many episodes appears only once, if the service sends no names for them', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await enterSearch(page, 'sungura');
  await press(page, 'ok');
  await page.getByRole('heading', { name: 'Episodes' }).waitFor();
  // The tiles have no names here, so they are found by the address of their picture. Hidden copies
  // don't count, because the test is about what the viewer sees.
  const pictures = page.locator('img[src*=tembo]').filter({ visible: true });
  await pictures.first().waitFor();
  // `count` doesn't wait, so the line before has to make sure that the first picture is there. The
  // press to the right confirms the number: directly after the first tile comes "View All".
  expect(await pictures.count()).toBe(1);
  await press(page, 'down', 'right');
  await expectFocus(page, 'View All');
  await press(page, 'ok');
  await page.getByRole('heading', { name: 'Search Results' }).waitFor();
  await pictures.first().waitFor();
  expect(await pictures.count()).toBe(1);
});

test('in the settings the viewer changes the language, removes a device, reads the help and signs out', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await choose(page, 'Settings');
  await expectFocus(page, 'Language Settings');
  await page.getByText('Kiswahili').waitFor();
  await press(page, 'right', 'down', 'ok');
  // The heading in the other language proves that the choice applies at once. The next presses
  // change it back, because the names in the rest of the test are English.
  await page.getByRole('heading', { name: 'Mipangilio ya Lugha' }).waitFor();
  await press(page, 'up', 'ok');
  await page.getByRole('heading', { name: 'Language Settings' }).waitFor();

  await press(page, 'left', 'down', 'ok');
  const removals = page.getByRole('button', { name: /^Remove: / });
  await removals.first().waitFor();
  const count = await removals.count();
  // The first device in the list is this one.
  await press(page, 'right', 'down', 'ok');
  // An accidental second press doesn't remove the device, because "Cancel" has the focus.
  await expectFocus(page, 'Cancel');
  await press(page, 'left', 'ok');
  // Waits until the last index no longer exists. With three buttons that is index 2, which
  // disappears when one of them is removed, whichever it was.
  await removals.nth(count - 1).waitFor({ state: 'detached' });
  // The button that had the focus belonged to the removed device. The focus has to move to another
  // one instead of getting lost.
  await expectFocus(page, /^Remove: /);

  await press(page, 'left', 'down', 'ok');
  await page.getByRole('button', { name: 'View: FAQ' }).waitFor();
  await press(page, 'right');
  await expectFocus(page, 'View: FAQ');
  await press(page, 'ok');
  const heading = await page.getByText('On the television').elementHandle();
  // Runs within the page, so it may use nothing from the test but its argument. It checks only
  // whether the upper edge of the element is above the lower edge of the window. The type names
  // both forms because the test passes a handle and the page receives the element.
  const isOnShow = (element: typeof heading | Element) =>
    (element as Element).getBoundingClientRect().top < window.innerHeight;
  // The paragraph has to be out of view at first. Otherwise the presses on "down" would prove
  // nothing about scrolling.
  expect(await page.evaluate(isOnShow, heading)).toBe(false);
  await press(page, ...Array(20).fill('down'));
  await page.waitForFunction(isOnShow, heading);
  await press(page, 'back');
  await expectFocus(page, 'View: FAQ');

  await press(page, 'left', 'down', 'down', 'down', 'down');
  await expectFocus(page, 'Logout');
  // "Left" doesn't open the menu while a dialog is open.
  await press(page, 'ok');
  await page.getByRole('dialog').waitFor();
  await press(page, 'left', 'back');
  await expectFocus(page, 'Logout');
  // The same key that did nothing while the dialog was open now opens the menu, which shows that
  // the dialog no longer holds the focus.
  await press(page, 'left');
  await expectFocus(page, 'Settings');
  // The first "ok" opens the dialog, and the second confirms it. The viewer then goes on as a
  // guest on the start page, without passing the sign-in page.
  await press(page, 'right', 'ok', 'ok');
  await expectFocus(page, 'Watch Now');
  await choose(page, 'Settings');
  await page.getByText('Welcome, mivo Guest').waitFor();
  await press(page, 'up');
  await expectFocus(page, 'Login/ Register');
  await press(page, 'down');
  await expectFocus(page, 'Language Settings');
});

test('the classic account page explains how to change the password, and signs out', async () => {
  const page = await openApp({
    window: 'television',
    at: 'classic/AccountInfo',
    storage: await signedIn(),
  });
  await expectFocus(page, 'Change Password');
  await page.getByText('viewer@example.com').waitFor();
  await press(page, 'ok');
  await expectFocus(page, 'Close');
  await press(page, 'ok');
  await expectFocus(page, 'Change Password');
  await press(page, 'down', 'ok', 'ok');
  // Signing out here leads to the sign-in page, unlike in the settings, where the viewer stays in
  // the app as a guest.
  await expectFocus(page, /Web Browser/);
});

test('a key press only ends the intro, and a pairing code is renewed before it expires', async () => {
  const page = await openApp({ window: 'television', withIntro: true, clock: new Date() });
  await page.getByRole('button', { name: 'Skip Intro' }).waitFor();
  await press(page, 'ok');
  await page.clock.runFor(300);
  await page.locator('video').waitFor({ state: 'detached' });
  // The focus is still on the first button of the sign-in page, so the press that ended the intro
  // wasn't passed on to it.
  await expectFocus(page, /Web Browser/);

  let codes = 0;
  // Counts from before the first press on the button, so that the first code is included.
  page.on('request', (request) => {
    if (request.url().endsWith('smart-tv/pub/code')) codes += 1;
  });
  await press(page, 'ok');
  const code = page.getByText(/^\d{6}$/);
  const first = await code.textContent();
  await press(page, 'ok', 'ok', 'ok');
  await page.clock.runFor(1000);
  await page.getByText(first ?? '', { exact: true }).waitFor({ state: 'detached' });
  // One request for the first code and one for the three quick presses together. If each press
  // asked for a code, this would be 4.
  expect(codes).toBe(2);
  const second = await code.textContent();
  // Ten minutes pass without a key press, and then ten seconds in which all timers run. The second
  // code has to be replaced by itself, and the last line checks that a new code and not an empty
  // page follows.
  await page.clock.fastForward('10:00');
  await page.clock.runFor(10_000);
  await page.getByText(second ?? '', { exact: true }).waitFor({ state: 'detached' });
  await code.waitFor();
});

test('a phone in a second window signs in the television', async () => {
  const television = await openApp({ window: 'television' });
  await expectFocus(television, /Web Browser/);
  await television.getByText('Kiswahili').waitFor();
  await press(television, 'down', 'down', 'right');
  await expectFocus(television, 'Kiswahili');
  await press(television, 'ok');
  await television.getByRole('heading', { name: 'Ingia' }).waitFor();
  await press(television, 'left', 'ok');
  await television.getByRole('heading', { name: 'Sign In' }).waitFor();
  await press(television, 'up', 'up', 'ok');
  const address = await television.getByText(/\/tv$/).textContent();
  const code = await television.getByText(/^\d{6}$/).textContent();

  const session = await signedIn();
  // Both windows belong to one context and share their storage. The television app reads keys that
  // begin with `tv.`, so these entries without the prefix sign in only the phone.
  await television.evaluate((entries) => {
    for (const [key, value] of Object.entries(entries)) {
      localStorage.setItem(key, JSON.stringify(value));
    }
  }, session);
  const phone = await television.context().newPage();
  // A new page takes over the large window of its context, so the size of a phone has to be set
  // before the page loads.
  await phone.setViewportSize({ width: 390, height: 844 });
  await phone.goto(`http://${address}`);
  await phone.getByLabel('The code on your television').fill(`${code}`);
  await phone.getByRole('button', { name: 'LOGIN' }).click();
  await phone.getByRole('button', { name: 'Amani', exact: true }).click();
  await phone.getByRole('button', { name: 'Pair With TV' }).click();

  // No key is pressed on the television after the phone has confirmed, so it has to notice the
  // sign-in by itself.
  await expectFocus(television, 'Watch Now');
  await press(television, 'right', 'ok');
  await television.getByRole('button', { name: 'Added to My List' }).waitFor();
  await choose(television, 'Favourites');
  await expectFocus(television, 'Harbour Lights');
});

test('a guest can open a channel from its banner without signing in', async () => {
  const page = await openApp({ window: 'television' });
  // Set up before the guest enters the app, so that the request for the banner already meets it.
  // The real answer is kept except for its list, which becomes a single banner that leads to a
  // channel.
  await page.route('**/rail/promotions?*', async (route) => {
    const response = await route.fetch();
    const answer = await response.json();
    const [banner] = answer.data.results.contentList;
    answer.data.results.contentList = [{ ...banner, id: 'mivo-news', contentType: 'CHANNEL' }];
    await route.fulfill({ response, json: answer });
  });
  await enterAsGuest(page);
  await enterRails(page);
  // The banner is below three other rails. Before all of them have loaded, "down" may lead to another one.
  await hasSettled(page);
  await press(page, 'down', 'down', 'down', 'ok');
  // The focus on a button of the player shows that the channel opened directly, without the
  // sign-in page in between.
  await expectFocus(page, 'Pause');
});

test('a guest who signs in to watch a title can go back to the card that opened it', async () => {
  const page = await enterAsGuest();
  await choose(page, 'Series');
  await enterRails(page);
  await press(page, 'ok');
  await page.getByRole('button', { name: 'Watch Trailer' }).waitFor();
  await press(page, 'right', 'right', 'ok');
  const code = await page.getByText(/^\d{6}$/).textContent();
  await pairTelevision(url(), await signedIn(), code);
  // The list button now has its new label, so what the guest wanted to do was carried out after
  // signing in, without another press.
  await page.getByRole('button', { name: 'Added to My List' }).waitFor();
  await press(page, 'back');
  await page.getByRole('heading', { name: 'Series to Stay Up For' }).waitFor();
  // Two presses on "back" lead from the title to the page with its rail and on to the menu. The
  // sign-in page in between must not need a press of its own.
  await press(page, 'back');
  await expectFocus(page, 'Series');
});

test('the focus stays on a title that another device has moved within its rail', async () => {
  const storage = await signedIn('family@example.com');
  const page = await openApp({ window: 'television', storage });
  await enterRails(page);
  await press(page, 'right');
  await expectFocus(page, 'Orbit Nine');
  await press(page, 'ok');
  await expectFocus(page, 'Resume');
  // Watching the title elsewhere moves it to the front of "Continue Watching" while its page is
  // open here.
  await beginTitle(url(), storage, 'orbit-nine');
  await press(page, 'back');
  const rail = page
    .locator('[data-focus-group]')
    .filter({ has: page.getByRole('heading', { name: 'Continue Watching' }) })
    .last();
  // A group around the rail would also match the filter. The inner one comes later in the
  // document, so `last` picks the rail itself. Its first button now has to be the title that was
  // second before.
  await rail.getByRole('button').first().and(page.getByLabel('Orbit Nine')).waitFor();
  await expectFocus(page, 'Orbit Nine');
});

test('a page that loads late doesn’t take the focus from the menu or a dialog', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await control({ delay: { path: 'rail-hierarchy' } });
  const films = page.getByRole('heading', { name: 'Red Dust Highway' });
  await choose(page, 'Movies');
  // Opens the menu while the page is still loading and moves to the next entry. The delay ends
  // only after that, so the content arrives while the menu has the focus.
  await press(page, 'back', 'down');
  await control({ calm: true });
  await films.waitFor();
  await expectFocus(page, 'Series');
  await press(page, 'right');
  await expectFocus(page, 'Watch Now');

  await control({ delay: { path: 'rail-hierarchy' } });
  await choose(page, 'Movies');
  // The first press opens the menu, and the second asks whether to close the app. The content
  // arrives behind this dialog.
  await press(page, 'back', 'back');
  await control({ calm: true });
  await films.waitFor();
  await expectFocus(page, 'Not Now');
  // The key that closes the dialog must not press a button behind it.
  await hold(page, 'ok', 600);
  await expectFocus(page, 'Movies');
  await press(page, 'back');
  await expectFocus(page, 'Not Now');
  // In a browser the app can't be closed, so it restarts.
  await press(page, 'left');
  await page.keyboard.press('Enter');
  await expectFocus(page, 'Watch Now');
  await page.getByRole('heading', { name: 'Harbour Lights' }).waitFor();
});

test('the focus can enter a list that is still loading, and moves to its first tile', async () => {
  await control({ answersFor: 'phone' });
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await control({ delay: { path: 'rail/new-films' } });
  await choose(page, 'Movies');
  await expectFocus(page, 'Watch Now');
  await press(page, 'down', 'right');
  // While the rail is loading, its placeholder carries the name of the rail. The press to the
  // right must neither leave it nor make the focus skip the first tile later.
  await expectFocus(page, 'New Films');
  await control({ calm: true });
  await expectFocus(page, 'Night Ferry');

  await choose(page, 'Series');
  await enterRails(page);
  await press(page, 'ok');
  await page.getByRole('heading', { name: 'Dark Tides' }).waitFor();
  await expectFocus(page, 'Watch Now');
  await press(page, 'down', 'down');
  await expectFocus(page, /^Season 1/);
  await control({ delay: { path: 'season' } });
  // Chooses the second season and enters its list while that is still loading. The extra press
  // down must have no effect, since the first episode has to get the focus in the end.
  await press(page, 'down', 'ok', 'right', 'down');
  await expectFocus(page, 'Episodes');
  await control({ calm: true });
  await expectFocus(page, /^S2 E1/);

  await press(page, 'back');
  await expectFocus(page, 'Watch Now');
  await press(page, 'back');
  await expectFocus(page, 'Dark Tides');
  await enterSearch(page, 'harbour');
  // Ordered after the typing, so that the text is complete before answers are held back. The focus
  // stays on the button until the viewer moves into the loading results.
  await control({ delay: { path: 'search' } });
  await press(page, 'ok');
  await expectFocus(page, 'Search');
  await press(page, 'down', 'right');
  await page.locator('[aria-busy=true]:focus').waitFor();
  await control({ calm: true });
  await expectFocus(page, 'Harbour Lights');
});

test('when a rail disappears, the focus moves to the next one', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await press(page, 'right', 'ok');
  await page.getByRole('heading', { name: 'My List' }).waitFor();
  await press(page, 'down', 'down', 'down');
  await expectFocus(page, 'Harbour Lights');
  await press(page, 'ok');
  await expectFocus(page, 'Watch Now');
  await press(page, 'right', 'right', 'ok');
  // The changed label shows that the title has left the list. It was the only one there, so its
  // rail is gone when the viewer goes back, and the focus has to find a tile in the rail that
  // follows.
  await expectFocus(page, 'Add to My List');
  await press(page, 'back');
  await expectFocus(page, 'Dark Tides');
});

test('the large preview of a channel is updated when a programme ends', async () => {
  const page = await openApp({
    window: 'television',
    storage: await signedIn(),
    clock: new Date(),
  });
  await enterRails(page);
  await page.getByRole('heading', { name: 'On Now' }).waitFor();
  await press(page, 'down');
  // Reads the name of the focused tile at the moment of the call and looks for a heading with the
  // same name. The locator in `first` therefore keeps the old programme, while the second call at
  // the end finds the new one.
  const title = async () => page.getByRole('heading', { name: await focused(page), exact: true });
  const first = await title();
  await first.waitFor();
  await endProgrammes(page);
  await first.waitFor({ state: 'detached' });
  await (await title()).waitFor();
});

test('all coming programmes of a channel are still listed when the first one has ended', async () => {
  const page = await openApp({
    window: 'television',
    storage: await signedIn(),
    clock: new Date(),
  });
  await enterRails(page);
  const rail = page
    .locator('[data-focus-group]')
    .filter({ has: page.getByRole('heading', { name: 'Next on Mivo News' }) })
    .last();
  // The number of rails above this one isn't fixed here, so the loop goes down until the focus is
  // inside it. The locator is evaluated anew each time, so it may be defined before the rail has
  // its heading.
  while (!(await rail.locator(':focus').count())) {
    await press(page, 'down');
    // The rail only has a heading once it is loaded.
    await page.locator(':focus:not([aria-busy])').waitFor();
  }
  const first = await focused(page);
  await press(page, 'right');
  const second = await focused(page);
  while ((await focused(page)) !== 'View All') await press(page, 'right');
  await press(page, 'ok');
  await expectFocus(page, first);
  await endProgrammes(page);
  // The second programme is now the first that is still to come. Its tile has to take over the
  // focus when the one before it disappears.
  await expectFocus(page, second);
});

test('a series that was left open overnight has its new episode, and the chosen season stays open', async () => {
  const page = await openApp({
    window: 'television',
    at: 'details/series/dark-tides/dark-tides',
    storage: await signedIn(),
    clock: new Date(),
  });
  await expectFocus(page, 'Watch Now');
  const season = (name: string) => page.getByRole('button', { name });
  await season('Season 2 - 8 Episodes').click();
  await page.getByRole('button', { name: /^S2 E1/ }).waitFor();
  await page.route(/series\/dark-tides$/, async (route) => {
    const answer = await (await route.fetch()).text();
    // The pattern has only one group, so `$19` means group 1 followed by a 9, and
    // `"episodeCount":8` becomes `"episodeCount":9`. The first count of 8 is the one that changes,
    // with or without quotation marks around it.
    await route.fulfill({ body: answer.replace(/("episodeCount":"?)8/, '$19') });
  });
  await page.clock.fastForward('12:00:00');
  // Moving the clock isn't enough for new data: the app asks again when a key is pressed. The new
  // count in the name of the season shows that the answer has arrived.
  await press(page, 'down');
  await season('Season 2 - 9 Episodes').waitFor();
  await page.getByRole('button', { name: /^S2 E1/ }).waitFor();
});

test('a television that was left on only asks for its viewer when a key is pressed again', async () => {
  const page = await openApp({
    window: 'television',
    storage: await signedIn(),
    clock: new Date(),
  });
  await enterRails(page);
  // Requests that are left from the start would otherwise end up in the list below and look as if
  // the idle television had sent them.
  await hasSettled(page);
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  await page.clock.fastForward('02:00:00');
  await drawn(page, 100);
  // Looks only at addresses of the platform's services. Comparing with an empty list instead of a
  // count makes a failure print the addresses.
  expect(asked.filter((address) => address.includes('-service/'))).toEqual([]);
  // Starts to wait before the press, because the request may be sent before the press is over.
  const isAsked = page.waitForRequest(/continue-watch/);
  await press(page, 'right');
  await isAsked;
});

test('the remote reaches the retry buttons after a failure and without a connection', async () => {
  const page = await enterAsGuest();
  await enterRails(page);
  await press(page, 'right');
  const card = await focused(page);
  await page.context().setOffline(true);
  await expectFocus(page, 'Try Again');
  // The connection is enough to bring the page back, without a press on "Try Again". The focus has
  // to return to the second card and not to the start of the rail.
  await page.context().setOffline(false);
  await expectFocus(page, card);

  // First the request for the page fails, then those for its rails.
  for (const [tab, path, first] of [
    ['Movies', 'rail-hierarchy', 'Watch Now'],
    ['Movies', 'pub/v1/rail/', 'Watch Now'],
    ['Live TV', 'v1/category/', 'Mivo News'],
  ] as const) {
    await control({ fail: { path, times: 99, with: 500 } });
    await choose(page, tab);
    await expectFocus(page, 'Try Again');
    // The failure covers up to 99 requests, so repeated attempts by the app can't get past it. It
    // has to end before the press on "Try Again".
    await control({ calm: true });
    await press(page, 'ok');
    await expectFocus(page, first);
  }

  // The outage ends while further rails are on their way, which were requested before the first ones had failed.
  const furtherRails = /rail-hierarchy.*offset=[1-9]/;
  // Both waits are set up before the page is chosen, since they would miss anything that happens
  // earlier. Together they fix the order: further rails are requested, then the first one fails,
  // and only then does the outage end.
  const areAsked = page.waitForRequest(furtherRails);
  const haveFailed = page.waitForResponse(/rail\/new-films/);
  let isOut = true;
  await page.route(/pub\/v1\/rail\//, async (request) => {
    if (!isOut) return request.fallback();
    // Holds this failure back until the further rails have been requested. The other rails fail at
    // once.
    if (request.request().url().includes('new-films')) await areAsked;
    await request.fulfill({ status: 500 });
  });
  await page.route(furtherRails, async (request) => {
    if (isOut) {
      await haveFailed;
      await drawn(page, 100);
      // The app must not give up while further rails are still on their way, even though the first
      // ones have failed. The 100 ms before this give a message that comes too early the time to
      // appear.
      expect(await page.getByText('Something went wrong').count()).toBe(0);
      isOut = false;
    }
    await request.continue();
  });
  await choose(page, 'Movies');
  await page.getByRole('button', { name: 'Watch Now' }).waitFor({ state: 'attached' });

  // A list next to the content has the focus here, so the viewer first has to move to "Try Again".
  await control({ fail: { path: 'pub/language', times: 1, with: 500 } });
  await choose(page, 'Settings');
  await expectFocus(page, 'Language Settings');
  await page.getByRole('button', { name: 'Try Again' }).waitFor();
  await press(page, 'right');
  await expectFocus(page, 'Try Again');
  // The delay keeps the list loading for half a second after the press. The focus has to survive
  // that although "Try Again" is gone, and then land on the first language.
  await control({ delay: { path: 'pub/language', milliseconds: 500 } });
  await press(page, 'ok');
  await expectFocus(page, 'English');
});

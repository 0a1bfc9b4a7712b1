/*
 * Checks the page of a film or series: how it is opened and left, how it starts playback, how it
 * lists episodes, and how its buttons for likes and the personal list behave. The small helpers
 * find elements by role and name, and mostly wait until they appear. Tests use `control` to make
 * the service slow or failing before the press that depends on it. Pages opened within one test
 * share the state of the service, so a choice made on one device can be checked on another.
 */
import { drawn, inSight, openBrowser, type Page, playing } from './support';
import { beginTitle } from './visitors';

const { control, openApp, openTitle, signedIn, url } = openBrowser();

/**
 * Without `exact`, a string also matches as part of a longer name, whatever its case, so "Like"
 * would find "Dislike" too. It has no effect on patterns, which need their own limits: `/^Episode
 * 1: /` matches episode 1 but not episode 12.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const home = (page: Page) => page.getByRole('tab', { name: 'Home' });

/**
 * Waits for the state instead of reading it once, because a button may change only after an answer
 * from the service.
 */
const isOn = (page: Page, name: string, pressed: boolean) =>
  page.getByRole('button', { name, exact: true, pressed }).waitFor();

test('a guest who wants to watch signs in, and the film plays', async () => {
  const page = await openApp({ at: 'details/movies/Harbour-Lights/harbour-lights' });
  await heading(page, 'Harbour Lights').waitFor();
  // `count` doesn't wait, so the heading has to be there first. Otherwise 0 could just mean that
  // the page was still empty.
  expect(await button(page, 'My List').count()).toBe(0);
  await press(page, 'Watch Now');

  await page.getByLabel('Enter Email Address').fill('viewer@example.com');
  await page.keyboard.press('Enter');
  await press(page, 'Sign in with password');
  await page.getByLabel('Password', { exact: true }).fill('Mivo1234');
  await page.keyboard.press('Enter');
  await press(page, 'Amani');

  await playing(page);
  // Going back from the film has to lead to the title, not to one of the sign-in steps in between.
  await page.goBack();
  await heading(page, 'Harbour Lights').waitFor();
});

test('a link opens a title above the home page', async () => {
  const page = await openApp({ at: 'details/movies/Harbour-Lights/harbour-lights' });
  await heading(page, 'Harbour Lights').waitFor();
  expect(page.url()).toContain('details/movies');
  await press(page, 'Back');
  await home(page).waitFor();
  expect(page.url()).toBe(`${url()}app/`);
});

test('a film shows its director, and its shared link opens it again', async () => {
  const page = await openTitle('movies/Red-Dust-Highway/red-dust-highway');
  await press(page, 'More');
  await page.getByText('Director: Kofi Annor').waitFor();

  // The link is copied even if the browser refuses access to the clipboard.
  await press(page, 'Share');
  await page.getByText('Link copied').waitFor();
  // Only the test needs this permission, to read the link. The copying above happened before it
  // was granted.
  await page.context().grantPermissions(['clipboard-read']);
  const link = await page.evaluate(() => navigator.clipboard.readText());
  await page.goto(link);
  // The fresh load asks for a profile first, and must still remember the title of the link
  // afterwards.
  await press(page, 'Amani');
  await heading(page, 'Red Dust Highway').waitFor();
});

test('a series shows the episodes of its seasons, page by page', async () => {
  const page = await openTitle('series/Dark-Tides/dark-tides');
  await button(page, /Episode 10: /).scrollIntoViewIfNeeded();
  await button(page, 'Episode 12: Spring Flood').scrollIntoViewIfNeeded();
  // The season buttons have to be within reach even this far down the list.
  await inSight(page, button(page, 'Season 2'));
  await press(page, 'Season 2');
  // Both seasons can have an episode 1, so the old list must be gone before the next lines look
  // for one.
  await button(page, 'Episode 12: Spring Flood').waitFor({ state: 'detached' });
  await inSight(page, button(page, /^Episode 1: /));
  await button(page, /^Episode 1: /).click();
  await playing(page);
});

test('a wide window shows the lists beside the title', async () => {
  const page = await openTitle('series/Dark-Tides/dark-tides', { window: 'laptop' });
  await page.getByRole('tab', { name: 'More Like This' }).click();
  await press(page, 'House of Indigo');
  await heading(page, 'House of Indigo').waitFor();
});

test('an open series shows its episodes in groups', async () => {
  const page = await openTitle('series/Daily-Kitchen/daily-kitchen');
  await button(page, /^Episode 1: /).waitFor();
  const group = button(page, '41-45');
  // Centres the button beforehand, so that the click itself needn't scroll. The two boxes are
  // relative to the window, and their equality shows that the new episodes didn't make the page
  // jump.
  await group.evaluate((chip) => chip.scrollIntoView({ block: 'center' }));
  const place = await group.boundingBox();
  await group.click();
  await button(page, /^Episode 41: /).waitFor();
  await button(page, /^Episode 45: /).waitFor();
  expect(await group.boundingBox()).toEqual(place);
  // Episodes 41 to 45 make five, so the group replaces the episodes shown before instead of adding
  // to them.
  expect(await button(page, /^Episode /).count()).toBe(5);
});

test.each([
  { when: 'its list has not reached yet', isQuick: false },
  { when: 'a quick press asks for before the history has come', isQuick: true },
])('a series continues with an episode that $when', async ({ isQuick }) => {
  const storage = await signedIn();
  // Uses the same storage as the page below, so the begun episode is in the history of the viewer
  // who opens the series.
  await beginTitle(url(), storage, 'dark-tides-s1-e12');
  if (isQuick) await control({ delay: { path: 'content/recent' } });
  const page = await openTitle('series/Dark-Tides/dark-tides', { storage });
  // The label shows whether the history has arrived. While it is held back, the button still says
  // "Watch Now", but the press must lead to episode 12 all the same.
  await press(page, isQuick ? 'Watch Now' : 'Resume S1 E12');
  await control({ calm: true });
  await heading(page, 'Spring Flood').first().waitFor();
  await playing(page);
});

test('the pages of two titles don’t mix up their data, and likes are the same on all devices', async () => {
  const page = await openTitle('movies/Harbour-Lights/harbour-lights');
  await press(page, 'Like');
  await press(page, 'The Long Rains');
  await heading(page, 'The Long Rains').waitFor();
  await page.getByText('It rains for forty days').first().waitFor();
  await isOn(page, 'Like', false);

  const tablet = await openTitle('movies/Harbour-Lights/harbour-lights', { window: 'tablet' });
  await isOn(tablet, 'Like', true);
  // Starts to listen before the press, because the answer could come before a later call began to
  // wait. It is awaited before the phone goes back, which might otherwise fetch the old state.
  const isSaved = tablet.waitForResponse(/user\/like$/);
  await press(tablet, 'Dislike');
  await isOn(tablet, 'Like', false);
  await isSaved;
  await page.goBack();
  await heading(page, 'Harbour Lights').waitFor();
  await isOn(page, 'Dislike', true);
});

test('the bar still covers what is scrolled below it after a quick visit to another title', async () => {
  const page = await openTitle('movies/Harbour-Lights/harbour-lights');
  await button(page, 'The Long Rains').evaluate((card) => {
    card.scrollIntoView({ block: 'center' });
    // Clicks from within the page 50 ms after the scroll. Playwright's own click would first wait
    // until the card stood still, and the visit would no longer be quick.
    setTimeout(() => card.dispatchEvent(new MouseEvent('click', { bubbles: true })), 50);
  });
  await page.getByText('It rains for forty days').first().waitFor();
  await drawn(page, 200);
  await page.goBack();
  await page.waitForFunction(() => {
    const bars = [...document.querySelectorAll('[aria-hidden=true]')];
    // The bar is hidden from accessibility tools, so it can't be found by role. Its whole text
    // must equal the title.
    const bar = bars.find(({ textContent }) => textContent === 'Harbour Lights');
    return bar && getComputedStyle(bar).opacity === '1';
  });
});

test.each([
  { name: 'My List', path: 'v3/favourites' },
  { name: 'Like', path: 'user/like' },
])('"$name" changes at once, and changes back when the service refuses', async ({ name, path }) => {
  const page = await openTitle('movies/Harbour-Lights/harbour-lights');
  await isOn(page, name, false);
  // Two requests have to fail, because the page may still be fetching the current state.
  await control({ delay: { path, milliseconds: 500 }, fail: { path, times: 2, with: 400 } });
  // The answer takes 500 ms, which leaves time to see the button switched before the refusal
  // switches it back.
  await press(page, name);
  await isOn(page, name, true);
  await page.getByText('Something went wrong').waitFor();
  await isOn(page, name, false);
});

test('the page of a title that does not exist says so and has a way back', async () => {
  const page = await openApp({ at: 'details/movies/Nothing/nothing' });
  await page.getByText('Content not found').waitFor();
  await press(page, 'Back');
  await home(page).waitFor();
});

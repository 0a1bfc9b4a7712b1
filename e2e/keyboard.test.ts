import { drawn, hasFocus, openBrowser, type Page } from './support';

const { openApp, signedIn } = openBrowser();

type Role = Parameters<Page['getByRole']>[0];

const hears = (page: Page, role: Role, name: string | RegExp) =>
  hasFocus(page.getByRole(role, { name, exact: true }));

async function press(page: Page, key: string, times = 1) {
  for (let time = 0; time < times; time += 1) await page.keyboard.press(key);
}

async function open(page: Page, role: Role, name: string) {
  await page.getByRole(role, { name, exact: true }).first().focus();
  await press(page, 'Enter');
}

test('every page moves the focus to its heading, and its parts are reached with a few keys', async () => {
  // Sets the clock to noon. Late in the evening, the guide has no button for further hours.
  const clock = new Date(new Date().setHours(12));
  const page = await openApp({ window: 'laptop', storage: await signedIn(), clock });
  await hears(page, 'heading', 'Who is Watching?');
  await page.getByRole('button', { name: 'Amani' }).waitFor();
  await press(page, 'Tab');
  await press(page, 'Enter');
  await hears(page, 'heading', 'Home');
  expect(await page.title()).toBe('Home – Mivo');

  await press(page, 'Tab');
  await hears(page, 'button', 'Menu');
  await page.getByRole('button', { name: 'Watch Now: Harbour Lights' }).waitFor();
  // Only the visible slide of the banner can be reached with Tab.
  await press(page, 'Tab', 4);
  await hears(page, 'button', 'Watch Now: Harbour Lights');
  await press(page, 'Shift+Tab', 4);
  await press(page, 'Enter');
  await hears(page, 'tab', 'Home');
  await press(page, 'Tab', 4);
  await press(page, 'Enter');
  await open(page, 'button', 'Mivo News');
  await open(page, 'button', 'TV Guide');
  await hears(page, 'heading', 'TV Guide');
  const programme = /^\D+, Mivo News, \d+:\d\d – /;
  await page.getByRole('button', { name: programme }).first().waitFor();
  // The buttons for day, genre and other hours come first. Late in the evening there are fewer.
  const focused = page.getByRole('button', { name: programme }).and(page.locator(':focus'));
  for (let step = 0; step < 6 && !(await focused.isVisible()); step += 1) await press(page, 'Tab');
  await focused.waitFor();

  await page.goBack();
  await hears(page, 'button', 'TV Guide');
  // This time the code of the page is already loaded, so the heading appears at once. It must still get the focus.
  await press(page, 'Enter');
  await hears(page, 'heading', 'TV Guide');
  await page.goBack();
  await hears(page, 'button', 'TV Guide');
  await page.goBack();
  await hears(page, 'button', 'Mivo News');
  await open(page, 'tab', 'Settings');
  await page.getByRole('dialog', { name: 'Settings' }).waitFor();
  await press(page, 'Escape');
  await hears(page, 'tab', 'Settings');
  await press(page, 'Enter');
  await open(page, 'button', 'Logout');
  const question = page.getByRole('dialog', { name: 'Are you sure you want to log out now?' });
  await question.waitFor();
  await press(page, 'Escape');
  await question.waitFor({ state: 'detached' });
  await hears(page, 'button', 'Logout');
});

test('texts grow with the browser’s zoom, and a rail scrolls to show the whole focused card', async () => {
  const page = await openApp({ window: 'laptop' });
  const card = page.getByRole('button', { name: 'The Copper Vault', exact: true }).first();
  const isWhole = () =>
    card.evaluate((element) => element.getBoundingClientRect().right <= innerWidth);
  await card.waitFor();
  expect(await isWhole()).toBe(false);
  await page.getByRole('tab', { name: 'Home' }).focus();
  await press(page, 'Tab');
  await card.focus();
  expect(await isWhole()).toBe(true);

  const sizeOfLetters = () =>
    page
      .getByText('Movies', { exact: true })
      .evaluate((label) => parseFloat(getComputedStyle(label).fontSize));
  const usual = await sizeOfLetters();
  // The size of a small laptop window at a zoom of 400 %.
  await page.setViewportSize({ width: 341, height: 192 });
  await page.reload();
  expect(4 * (await sizeOfLetters())).toBeGreaterThan(3 * usual);
});

test('the banner changes its slides by itself, but not while the mouse or the focus is on it', async () => {
  const page = await openApp({ window: 'laptop', clock: new Date() });
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  const button = page.getByRole('button', { name: /^Watch Now: / });
  /** Lets the time for one slide pass, and returns the button of the slide that was visible before. */
  const passTurn = async () => {
    // Waits for the end of a running animation.
    await drawn(page, 700);
    const name = (await button.getAttribute('aria-label')) ?? '';
    await page.clock.runFor(9000);
    return page.getByRole('button', { name, exact: true });
  };
  const turns = async () => (await passTurn()).waitFor({ state: 'detached' });
  const stays = async () => {
    const slide = await passTurn();
    await drawn(page, 700);
    expect(await slide.count()).toBe(1);
  };
  await page.mouse.move(0, 0);
  await turns();
  await page.getByRole('button', { name: 'View All: New Films' }).focus();
  await press(page, 'Shift+Tab');
  await stays();
  await press(page, 'Tab');
  await turns();
  await button.hover();
  await stays();
});

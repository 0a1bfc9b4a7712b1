/*
 * Checks the pages on which viewers find titles: the tabs with their hero and rails, the grids
 * behind "View All", and the lists that belong to a viewer. Each test opens its own page, finds
 * elements by role and label as a viewer would, and compares them with answers fetched straight
 * from the server or with requests that the page makes. Failures, other devices, a new theme and
 * the passing of time are brought about by control, routes, further pages with the same storage
 * and a clock. Routes and listeners apply to later requests only, so they are set before the step
 * that causes the request.
 */
import { drawn, hasFocus, mayGoBack, openBrowser, type Page, scrollTo } from './support';
import { beginTitle } from './visitors';

const { control, endProgrammes, openApp, signedIn, url } = openBrowser();

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

/**
 * Returns right after the press, without waiting for the page that follows, so callers wait for
 * the element that they need.
 */
async function openSignedIn() {
  const page = await openApp({ storage: await signedIn() });
  await button(page, 'Zuri').click();
  return page;
}

test('rails are fetched when the viewer scrolls near them', async () => {
  const page = await openApp();
  const asked: string[] = [];
  page.on('request', (request) => {
    // Takes the name between "/rail/" and the next slash or question mark:
    // "/rail/for-you?limit=100" gives "for-you". Addresses with "/rail-hierarchy/" don't match,
    // because a slash has to follow "rail".
    const rail = /\/rail\/([^/?]+)/.exec(request.url())?.[1];
    if (rail) asked.push(rail);
  });
  await openTab(page, 'Movies');
  await heading(page, 'New Films').waitFor();
  // This means something only after the heading above has appeared. Checked earlier, it would pass
  // simply because the page hadn't asked for anything yet.
  expect(asked).not.toContain('families');
  await scrollTo(page, heading(page, 'For the Whole Family'));
  expect(asked).toContain('families');
});

test('a grid shows all items of a rail, and each card opens its title', async () => {
  const page = await openApp();
  await scrollTo(page, button(page, 'View All: Picked for You'));
  await button(page, 'View All: Picked for You').click();
  const answer = await fetch(`${url()}homescreen-service/pub/v1/rail/for-you?limit=100`);
  const names: string[] = (await answer.json()).data.results.contentList.map(
    ({ title }: { title: string }) => title,
  );
  // Makes sure that the list is long enough to need scrolling. With an empty answer the loop below
  // would check nothing and still pass.
  expect(names.length).toBeGreaterThan(20);
  await scrollTo(page, button(page, names.at(-1) ?? ''));
  // Exactly one per name: 0 would mean that a card is missing even after the scroll to the end, 2
  // that an item was added twice.
  for (const name of names) expect(await button(page, name).count()).toBe(1);
  // Turning the phone keeps the scroll position.
  const inSight = await page.evaluate(() =>
    document.elementFromPoint(60, 200)?.closest('[role=button]')?.getAttribute('aria-label'),
  );
  await page.setViewportSize({ width: 844, height: 390 });
  // Several elements may carry the same label, so it is enough if one of them has a height and its
  // upper edge lies within the window.
  await page.waitForFunction((name) => {
    const cards = [...document.querySelectorAll(`[aria-label="${name}"]`)];
    const places = cards.map((card) => card.getBoundingClientRect());
    return places.some(({ top, height }) => height > 0 && top > 0 && top < innerHeight);
  }, inSight);
  await button(page, names.at(-1) ?? '').click();
  await heading(page, names.at(-1) ?? '').waitFor();
});

test('a page loads up to its last rail after a fast scroll', async () => {
  const page = await openApp();
  await heading(page, 'New Films').waitFor();
  // Wheel events go to whatever is under the pointer, so it has to be over the page first.
  await page.mouse.move(200, 500);
  // Eight turns of 3000 pixels ask for 24,000 in all, without waiting for rails to load in
  // between.
  for (let turn = 0; turn < 8; turn += 1) await page.mouse.wheel(0, 3000);
  // At the bottom of the page, further rails appear.
  await heading(page, 'Turn It Up').waitFor({ state: 'attached' });
  await scrollTo(page, heading(page, 'Stories from the Field'));
});

test('a grid loads further items than those that its rail has shown', async () => {
  const page = await openApp();
  await openTab(page, 'Live TV');
  await scrollTo(page, button(page, 'View All: Channels'));
  await button(page, 'View All: Channels').click();
  // The list comes from the server, so its last channel is known without relying on what the rail
  // or the grid has drawn.
  const answer = await fetch(`${url()}homescreen-service/pub/v1/rail/channels?limit=100`);
  const channels = (await answer.json()).data.results.contentList;
  await scrollTo(page, button(page, channels.at(-1).title));
});

test('going back restores the focus of a viewer with a keyboard', async () => {
  const page = await openApp();
  const card = button(page, 'Night Ferry').last();
  // Focus and Enter instead of a click, because the test is about a viewer who uses the keyboard.
  // After going back, a card with this name has to have the focus again.
  await card.focus();
  await page.keyboard.press('Enter');
  await heading(page, 'Night Ferry').waitFor();
  await page.goBack();
  await hasFocus(button(page, 'Night Ferry'));
});

test('a page that fails to load has a retry button; a rail that fails is left out', async () => {
  const page = await openApp();
  await control({ fail: { path: 'rail-hierarchy/movies', with: 500 } });
  // Unlike the failure above, this one has a number of times, so that the rail is still missing
  // when the page has been loaded by the retry button.
  await control({ fail: { path: 'rail/trailers', times: 9, with: 500 } });
  await openTab(page, 'Movies');
  await button(page, 'Try Again').click();
  await scrollTo(page, heading(page, 'Who Was It?'));
  // The count doesn't wait, so the test first scrolls to another rail, which shows that the page
  // has been built.
  expect(await heading(page, 'Trailers').count()).toBe(0);
  await control({ calm: true });
  // The page fetches the rail again when the connection is back.
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  // Attached is enough here: the heading may be outside the part of the page that is in sight.
  await heading(page, 'Trailers').waitFor({ state: 'attached' });
});

test('rails of unknown types don’t hide the rails below them', async () => {
  const page = await openApp();
  // Changes the first batch of rails only, the one with offset=0. Since all of its types are
  // unknown, the expected heading can appear only if the page goes on to the batches after it.
  await page.route(/rail-hierarchy\/movies.*offset=0/, async (route) => {
    const answer = await (await route.fetch()).json();
    for (const rail of answer.data.results) rail.railType = 'OF_TOMORROW';
    await route.fulfill({ json: answer });
  });
  await openTab(page, 'Movies');
  await heading(page, 'For the Whole Family').waitFor();
});

test('the rail of live channels is updated when a programme ends', async () => {
  const page = await openApp({ clock: new Date() });
  await scrollTo(page, heading(page, 'On Now'));
  // Asks the server anew at each call, so the titles read before and after endProgrammes come from
  // two answers.
  const onAir = async () => {
    const answer = await fetch(`${url()}homescreen-service/pub/v1/rail/on-now?limit=1`);
    return (await answer.json()).data.results.contentList[0];
  };
  const showTitle = async () => (await onAir()).content.currentEpg.showTitle;
  const { title: channel } = await onAir();
  const title = await showTitle();
  await endProgrammes(page);
  const next = await showTitle();
  // If both titles were equal, the waits below couldn't tell an updated card from an old one.
  expect(next).not.toBe(title);
  // The label has to begin with channel and programme, followed by a digit. A longer title that
  // merely starts with the same words doesn't match.
  const card = (name: string) =>
    page.getByRole('button', { name: new RegExp(`^${channel} ${name} \\d`) });
  await card(next).first().waitFor();
  await card(title).waitFor({ state: 'detached' });
});

test('pressing the tab of the current page scrolls it to the top', async () => {
  const page = await openApp();
  await scrollTo(page, heading(page, 'Picked for You'));
  await openTab(page, 'Home');
  // Waits because scrolling may take a while. As long as there is no hero, undefined === 0 is
  // false and the wait goes on.
  await page.waitForFunction(() => {
    const hero = document.querySelector('[data-sideways]');
    return hero?.getBoundingClientRect().top === 0;
  });
  // Only now, because a trial click scrolls to the button itself and would stop the app's scrolling.
  await button(page, 'Watch Now: Harbour Lights').click({ trial: true });
});

test('a title can be removed from "Continue Watching"', async () => {
  const storage = await signedIn();
  // Comes before openApp, so that the title can be resumed when the page first loads.
  await beginTitle(url(), storage, 'harbour-lights');
  const page = await openApp({ storage });
  await button(page, 'Amani').click();
  await button(page, 'Resume: Harbour Lights').waitFor();
  await button(page, 'Remove: Harbour Lights').click();
  await page.getByText('Removed from Resume Watching').waitFor();
  await button(page, 'Remove: Harbour Lights').waitFor({ state: 'detached' });
  await button(page, 'Watch Now: Harbour Lights').waitFor();
});

test('"My List" is a rail that changes with the heart buttons', async () => {
  const page = await openSignedIn();
  // The state is part of the search: once pressed, the heart no longer matches this locator. That
  // is why the removal below looks for the same name with pressed set to true.
  const heart = page.getByRole('button', { name: 'My List: Harbour Lights', pressed: false });
  await heart.click();
  await page.getByText('Harbour Lights added to My List').waitFor();
  await scrollTo(page, heading(page, 'My List'));

  await openTab(page, 'Movies');
  await openTab(page, 'Home');
  // Goes up further than needed, as scrolling ends at the top anyway, where the heart is.
  await page.mouse.wheel(0, -9000);
  // The app ignores a second press that follows too soon.
  await drawn(page, 500);
  await page.getByRole('button', { name: 'My List: Harbour Lights', pressed: true }).click();
  await page.getByText('Harbour Lights removed from My List').waitFor();
  await heading(page, 'My List').waitFor({ state: 'detached' });
});

test('hearts and "Continue Watching" show changes made on other devices', async () => {
  const storage = await signedIn();
  const phone = await openApp({ storage });
  await button(phone, 'Amani').click();
  const television = await openApp({ storage, window: 'television', clock: new Date() });
  await heading(television, 'New Films').waitFor({ state: 'attached' });
  // Finds the heart in one state only, so waiting for it also checks whether that device shows the
  // title as listed.
  const heart = (page: Page, pressed: boolean) =>
    page.getByRole('button', { name: 'My List: Harbour Lights', pressed });
  await heart(phone, false).click();
  await phone.getByText('Harbour Lights added to My List').waitFor();

  const tablet = await openApp({ storage, window: 'tablet' });
  await button(tablet, 'Amani').click();
  await heart(tablet, true).click();
  await tablet.getByText('Harbour Lights removed from My List').waitFor();
  await beginTitle(url(), storage, 'harbour-lights');

  // Sends the event by hand, since nothing here hides the phone's page and shows it again. The app
  // has to take it as a reason to fetch hearts and titles anew.
  await phone.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await heart(phone, false).waitFor();
  await button(phone, 'Resume: Harbour Lights').waitFor();
  // The television has heard nothing of the change yet. This proves that the heading below comes
  // from the time that passes and wasn't there before.
  expect(await heading(television, 'Continue Watching').count()).toBe(0);
  // Televisions need a request for each heart, so an open page doesn't repeat these.
  const hearts: string[] = [];
  // The pattern needs a character after "favourites/", so it counts requests for single titles but
  // not one for an address that ends there.
  television.on('request', (request) => {
    if (/favourites\/./.test(request.url())) hearts.push(request.url());
  });
  // "03:00" means three minutes, which pass on the page's clock without a real wait.
  await television.clock.fastForward('03:00');
  await heading(television, 'Continue Watching').waitFor({ state: 'attached' });
  expect(hearts).toEqual([]);
});

test('links and buttons have the colours of the tenant', async () => {
  const page = await openApp();
  const theme = { tenantCode: 'blue', primaryColor: '#0000ff', secondaryColor: '#00ffff' };
  // The page has already loaded its theme, so the answer takes effect with the reload below.
  await page.route(/findByUrl/, (request) =>
    request.fulfill({ json: { status: true, data: theme } }),
  );
  await page.reload();
  for (const [text, colour] of [
    ['Watch Now', 'rgb(0, 255, 255)'],
    ['View All', 'rgb(0, 0, 255)'],
  ]) {
    const words = await page
      .getByText(text as string, { exact: true })
      .first()
      .elementHandle();
    // Computed colours are given as rgb(), so the primary #0000ff is expected as rgb(0, 0, 255) on
    // "View All" and the secondary #00ffff as rgb(0, 255, 255) on "Watch Now".
    await page.waitForFunction(
      ([element, wanted]) => getComputedStyle(element as Element).color === wanted,
      [words, colour] as const,
    );
  }
});

test('after a change of language the page is fetched again, with each rail once', async () => {
  const page = await openSignedIn();
  await heading(page, 'New Films').waitFor();
  await openTab(page, 'Settings');
  await button(page, 'App Settings').click();
  await page.getByRole('button', { name: 'App Language' }).click();
  await page.getByRole('radio', { name: 'Kiswahili' }).click();
  await page.getByRole('heading', { name: 'Chagua Lugha' }).waitFor();
  expect(await page.locator('html').getAttribute('lang')).toBe('sw');
  // A click fails if its locator matches several elements, so last() picks one where more than one
  // page in the document has such a button.
  await button(page, 'Rudi').last().click();
  await mayGoBack(page);
  await button(page, 'Rudi').last().click();
  await openTab(page, 'Nyumbani');
  await heading(page, 'Filamu Mpya').waitFor();
  await scrollTo(page, heading(page, 'Hadithi za Uwanjani'));
  const titles = await page.getByRole('heading').allTextContents();
  // A set drops repeated titles: with twelve headings of which two are equal, it has eleven, and
  // the test fails.
  expect(titles.length).toBe(new Set(titles).size);

  await page.setViewportSize({ width: 360, height: 640 });
  // A label is cut when its text is wider than its box. The names of these are collected, so that
  // a failure says which tabs are affected.
  const cutLabels = await page.getByRole('tab').evaluateAll((tabs) =>
    tabs
      .flatMap((tab) => [...tab.querySelectorAll('[dir]')])
      .filter((label) => label.scrollWidth > label.clientWidth)
      .map((label) => label.textContent),
  );
  expect(cutLabels).toEqual([]);
});

/** Waits until a slide is visible, and returns its label. */
async function slideInView(page: Page) {
  // Looks at the point in the middle of the window, 150 pixels down. Until a button with a label
  // is there the result is undefined, which keeps the wait going.
  const label = await page.waitForFunction(() => {
    const slide = document.elementFromPoint(innerWidth / 2, 150)?.closest('[role=button]');
    return slide?.getAttribute('aria-label');
  });
  return label.jsonValue();
}

test.each([
  {
    way: 'a link',
    change: async (page: Page) => {
      await page.goto(`${url()}app/details/movies/Night-Ferry/night-ferry`);
      await button(page, 'Zuri').click();
      await button(page, 'Back').click();
    },
  },
  {
    way: 'a phone that was turned on another page',
    // The size changes while another page is open, so the hero has to find its slide again for the
    // new width when the viewer returns.
    change: async (page: Page) => {
      await button(page, 'Harbour Lights').first().click();
      await heading(page, 'Harbour Lights').waitFor();
      await page.setViewportSize({ width: 844, height: 390 });
      await button(page, 'Back').click();
    },
  },
])('after $way the buttons of the hero apply to the visible slide', async ({ change }) => {
  const page = await openSignedIn();
  await heading(page, 'New Films').waitFor();
  await change(page);
  // Takes the slide that is really in sight, whichever it is. If the buttons belonged to a
  // neighbour, no heart with this name could be pressed.
  const slide = await slideInView(page);
  await button(page, `My List: ${slide}`).click();
  await page.getByText(`${slide} added to My List`).waitFor();
});

test('rails and the hero can be moved with a mouse', async () => {
  const page = await openApp({ window: 'laptop' });
  const { y: buttonTop } =
    (await button(page, 'Watch Now: Harbour Lights').boundingBox()) ?? fail('no button');
  expect(buttonTop).toBeLessThan(650);
  // A positive distance moves the pointer to the left, which brings later items into sight: from
  // 1200 by 900 it ends near 300.
  const drag = async (x: number, y: number, distance: number) => {
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x - distance, y, { steps: 4 });
    // Slows down before letting go, so that the row doesn't continue to scroll.
    await page.waitForTimeout(100);
    await page.mouse.move(x - distance + 1, y);
    await page.mouse.up();
  };
  expect(await slideInView(page)).toBe('Harbour Lights');
  await drag(1200, 300, 900);
  // The row carries this inline style while it is still being moved, so the slide is read only
  // after it is gone.
  await page.waitForFunction(() => !document.querySelector('[style*=scroll-snap-type]'));
  expect(await slideInView(page)).toBe('Dark Tides');

  const first = button(page, 'Night Ferry').first();
  await first.scrollIntoViewIfNeeded();
  const { x, y } = (await first.boundingBox()) ?? fail('no card');
  await drag(x + 500, y + 50, 400);
  // The drag covers 400 pixels. Asking for more than 300 leaves room for the start of the gesture
  // and the step back at its end.
  expect((await first.boundingBox())?.x).toBeLessThan(x - 300);
  await page.locator('.sideways-arrow.back').click();
  expect((await first.boundingBox())?.x).toBe(x);
});

test('the page of a sport opens that of another one, and back', async () => {
  const page = await openApp();
  await openTab(page, 'Sports');
  await button(page, 'Football').click();
  await heading(page, 'Football').waitFor();
  await button(page, 'Cycling').click();
  await heading(page, 'Cycling').waitFor();
  await heading(page, 'In This Sport').waitFor();
  await button(page, 'Back').last().click();
  await heading(page, 'Football').waitFor();
});

test('a banner opens the title that it is about', async () => {
  const page = await openApp();
  await scrollTo(page, button(page, 'Dark Tides: the new season'));
  await button(page, 'Dark Tides: the new season').click();
  await heading(page, 'Dark Tides').waitFor();
});

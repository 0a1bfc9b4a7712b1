/*
 * Drives the TV guide in a browser whose clock is set to a chosen time, and checks which hour,
 * day, genre and channels it shows. Most tests enter through `openGuide`, change a filter with
 * `choose`, and use `beginsWith` to wait until the grid has settled at an hour. Server failures
 * are set with `control`, while two tests intercept the page's own requests to rewrite or hold
 * back an answer.
 */
import { inSight, openBrowser, type Page, scrollTo } from './support';
import { speakSwahili } from './visitors';

const { control, openTitle, signedIn, url } = openBrowser();

/**
 * Playwright ignores `exact` for a regular expression, so this one helper takes both whole labels
 * and patterns.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** Opens the guide at a time of today, because the demo platform only has programmes from today on. */
async function openGuide(hour: number, minute: number, window?: 'smallPhone') {
  // `setHours` returns milliseconds, hence the outer `Date`. With 16 and 20 it is 4:20 PM today,
  // and the grid begins at 4:00 PM.
  const clock = new Date(new Date().setHours(hour, minute, 0, 0));
  const page = await openTitle('channel/Mivo-News/mivo-news', { clock, window });
  await button(page, 'TV Guide').click();
  await button(page, 'Mivo News').waitFor();
  return page;
}

/**
 * `field` is the label with its current value, such as 'Day: Today', so the click also proves what
 * was selected before.
 */
async function choose(page: Page, field: string, option: string) {
  await button(page, field).click();
  await page.getByRole('radio', { name: option, exact: true }).click();
}

/** Waits until the first column of the grid is an hour. */
const beginsWith = (page: Page, hour: string) =>
  page.waitForFunction(
    (text) =>
      [...document.querySelectorAll('div')].find(
        ({ childElementCount, textContent }) =>
          childElementCount === 0 && /^\d+:00 [AP]M$/.test(textContent),
      )?.textContent === text,
    hour,
  );

test('a viewer finds a programme of tomorrow evening, and returns to the same position of the guide', async () => {
  const page = await openGuide(16, 20);
  await beginsWith(page, '4:00 PM');
  await choose(page, 'Day: Today', 'Tomorrow');
  await button(page, 'Later').click();
  await beginsWith(page, '5:00 PM');
  await button(page, 'Later').dblclick();
  await beginsWith(page, '7:00 PM');
  await choose(page, 'Genre: All Channels', 'Kids');
  // Without this wait, the check of the hour could pass on the old grid, before the genre has
  // changed.
  await button(page, 'Mivo News').waitFor({ state: 'detached' });
  await beginsWith(page, '7:00 PM');

  // Programmes for children are short, so one of them begins in every hour.
  const programme = button(page, /^\D+, 7:\d+ – .*PM$/).first();
  const [title = ''] = (await programme.innerText()).split('\n');
  await programme.click();
  await page.getByRole('button', { expanded: true }).filter({ hasText: title }).waitFor();
  await page.getByRole('button', { name: 'Tomorrow', pressed: true }).waitFor();
  // The guide must come back with its hour, day and genre. `programme` is a locator, so it is
  // looked up again in the new grid.
  await button(page, 'Back').click();
  await beginsWith(page, '7:00 PM');
  await programme.waitFor();
  await button(page, 'Day: Tomorrow').waitFor();
  await button(page, 'Genre: Kids').waitFor();
});

test('the first programme of tomorrow opens the schedule at its card', async () => {
  // Changing the day keeps the hour, so a guide opened at 0:20 shows tomorrow from midnight.
  const page = await openGuide(0, 20, 'smallPhone');
  await choose(page, 'Day: Today', 'Tomorrow');
  await beginsWith(page, '12:00 AM');
  // At some hours, none of the first channels has a programme that begins at midnight.
  const programme = button(page, /, 12:00 – .*AM$/).first();
  await scrollTo(page, programme);
  await programme.click();
  // The card is above the next one, with all of its text.
  const card = page.getByRole('button', { expanded: true });
  // The `following` axis leaves out descendants, so a button inside the card isn't mistaken for
  // the next card.
  await inSight(page, card.locator('xpath=following::*[@role="button"][1]'));
});

test('a drag beyond the first hour leaves the grid as it was: it still rests at whole hours', async () => {
  const page = await openGuide(16, 20);
  await beginsWith(page, '4:00 PM');
  await page.mouse.move(150, 400);
  await page.mouse.down();
  // Moves 200 pixels to the right, towards earlier hours, in steps so that the page sees a drag
  // and not one jump.
  await page.mouse.move(350, 400, { steps: 4 });
  await page.mouse.up();
  await page.waitForFunction(() => !document.querySelector('[style*=scroll-snap-type]'));
});

test('the guide continues into the next day, and says when it can’t be loaded', async () => {
  const page = await openGuide(23, 55);
  await beginsWith(page, '11:00 PM');
  await control({ fail: { path: 'mybox', times: 99, with: 500 } });
  // Ten minutes, from 23:55 to 0:05 of the next day. The failure must be set before, as the page
  // may fetch as soon as the clock moves.
  await page.clock.fastForward('10:00');
  await button(page, 'Try Again').waitFor();
  await control({ calm: true });
  await button(page, 'Try Again').click();
  await beginsWith(page, '12:00 AM');
  await button(page, 'Day: Today').waitFor();
  await button(page, /^The (Half Hour|Long Question)|^(Market Watch|Coast to Coast)/)
    .first()
    .waitFor();
});

test('a guide of many channels opens at the viewer’s channel, and scrolls on to the last', async () => {
  const page = await openTitle('channel/Mivo-News/mivo-news');
  await page.route(/\/mybox\/\d+/, async (route) => {
    const url = new URL(route.request().url());
    const from = Number(url.searchParams.get('offset'));
    // The real answer is fetched from its start, whatever part the page asked for, because the 240
    // channels are built from its first entries.
    url.searchParams.set('offset', '0');
    const answer = await (await route.fetch({ url: `${url}` })).json();
    const [news, ...others] = answer.data.meta.meta;
    const channels = Array.from({ length: 240 }, (_, index) => ({
      ...others[index % 10],
      contentId: `channel-${index}`,
      title: `Channel ${index}`,
    }));
    // With 100 channels to an answer, number 130 is in the second one, so the guide has to open
    // beyond its first part. An offset of 200 yields the last 40.
    channels[130] = news;
    answer.data.meta.meta = channels.slice(from, from + 100);
    await route.fulfill({ json: answer });
  });
  await button(page, 'TV Guide').click();
  await inSight(page, button(page, 'Mivo News').last());
  await scrollTo(page, button(page, 'Channel 239'));
});

test('genres have names in the viewer’s language, and choosing one shows a loader until its channels are there', async () => {
  const storage = await signedIn();
  await speakSwahili(url(), storage);
  const page = await openTitle('channel/Mivo-News/mivo-news', { storage }, 'Zuri');
  await button(page, 'Ratiba ya Vipindi').click();
  await button(page, 'Mivo News').waitFor();
  const loader = page.getByRole('progressbar');
  // Holds the request until the loader is visible. If no loader appeared, the channels would never
  // arrive and the test would fail.
  await page.route(/genres=Sports/, async (route) => {
    await loader.waitFor();
    await route.continue();
  });
  await choose(page, 'Aina: Vituo Vyote', 'Michezo');
  await button(page, 'Mivo Sports').waitFor();
});

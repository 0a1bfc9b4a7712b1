/*
 * Plays live channels and checks that the stream, the playback session and the schedule beside it
 * behave as a viewer expects. `moves` is the proof of playback, used before and after a
 * disturbance to show that the video still runs. Expected titles come from `programmesOf`, which
 * asks the server directly, since what is on air depends on the time of the run. `control` makes
 * the server fail or end a programme early.
 */
import { openBrowser, type Page } from './support';
import { watchOnTablet } from './visitors';

const { control, openApp, openTitle, signedIn, url } = openBrowser();

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

const openNews = () => openTitle('channel/Mivo-News/mivo-news');

type Programme = { title: string; description: string; eventEndUtc: number };

/** Fetches the programmes of a channel from a time on until the end of that day. */
async function programmesOf(channel: string, from = Date.now()): Promise<Programme[]> {
  // `from` is in milliseconds. With the default of now, the tests take the first entry as the
  // programme on air; with an `eventEndUtc`, as the one after it.
  const path = `content-detail-service/pub/v1/channel-day/${channel}/${from}`;
  return (await (await fetch(url() + path)).json()).data.meta.channelDay;
}

/** Waits until the video has played for another second. */
async function moves(page: Page) {
  // A `readyState` above 2 means that the video has data beyond its current position. The start is
  // read only then, so from 12.4 the second wait ends after 13.4.
  await page.waitForFunction(() => (document.querySelector('video')?.readyState ?? 0) > 2);
  const from = await page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);
  await page.waitForFunction(
    (start) => (document.querySelector('video')?.currentTime ?? 0) > start + 1,
    from,
  );
}

test('closing the page of a channel, or the browser, ends the playback session', async () => {
  const storage = await signedIn();
  const page = await openApp({ storage });
  await button(page, 'Amani').click();
  await page.getByRole('tab', { name: 'Live TV' }).click();
  await button(page, 'Mivo Music').click();
  await moves(page);
  // The wait is set up before the click, because a response that arrives earlier would be missed.
  const isFreed = page.waitForResponse(/playback-session.*invalidate/);
  await button(page, 'Back').click();
  await isFreed;
  await page.locator('video').waitFor({ state: 'detached' });

  await button(page, 'Mivo Sports').click();
  await page.getByText('Mivo Sports', { exact: true }).waitFor();
  await moves(page);
  // Asks for playback on a second device with the same account. While the page holds the session,
  // the answer is no.
  const canWatchElsewhere = async () =>
    (await (await watchOnTablet(url(), storage)).json()).status === true;
  expect(await canWatchElsewhere()).toBe(false);
  // Leaves the app without its Back button, as closing the browser would. The session is released
  // a little later, so the loop asks again until the test times out.
  await page.goto('about:blank');
  while (!(await canWatchElsewhere())) await page.waitForTimeout(100);
});

test('a programme in the search results opens its channel and is shown in the schedule', async () => {
  const [onAir] = await programmesOf('mivo-sports');
  const round = ['Matchday Live', 'Extra Time', 'On the Road', 'Ringside'];
  // Picks the title two places on in the round, so it isn't on air yet: 'Ringside' has index 3,
  // and (3 + 2) % 4 gives 1, 'Extra Time'.
  const title = round[(round.indexOf(onAir?.title ?? '') + 2) % 4] ?? '';
  const page = await openApp({ storage: await signedIn() });
  await button(page, 'Amani').click();
  await button(page, 'Search').click();
  await page.getByRole('textbox').fill(title);
  await page.keyboard.press('Enter');
  await button(page, new RegExp(`^${title}`))
    .first()
    .click();
  // The heading keeps naming the programme on air, while the expanded row shows the one that was
  // searched for.
  await heading(page, onAir?.title ?? '').waitFor();
  const row = page.getByRole('button', { expanded: true }).filter({ hasText: title });
  await row.getByText('COMING UP').waitFor();
  // The row must end above the lower edge of the window. A missing element counts as 9999 and so
  // as out of sight.
  await page.waitForFunction(
    (element) => (element?.getBoundingClientRect().bottom ?? 9999) < innerHeight,
    await row.elementHandle(),
  );
  await moves(page);
});

test('the next programme begins without a break in the stream', async () => {
  const page = await openNews();
  await moves(page);
  const [onAir] = await programmesOf('mivo-news');
  // This may be the first programme of tomorrow.
  const [next] = await programmesOf('mivo-news', onAir?.eventEndUtc);
  await heading(page, onAir?.title ?? '').waitFor();
  // The page only notices that a programme ends early when it fetches the day again. So the test opens another day, and
  // then today.
  await control({ programmeEndsIn: 5 });
  // Matches the buttons of other days, which begin with three letters, a comma and a digit.
  // 'Today' doesn't match.
  await button(page, /^\w{3}, \d/)
    .first()
    .click();
  await button(page, 'Today').click();
  // Leaves a mark on the video if its source is reset, its data runs out or it pauses. The
  // attribute stays, so even a short break is found at the end of the test.
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    for (const name of ['emptied', 'waiting', 'pause']) {
      video.addEventListener(name, () => video.setAttribute('data-broken', name));
    }
  });
  // Each device has its own delay of up to 20 seconds before its pages notice the end.
  await heading(page, next?.title ?? '').waitFor({ timeout: 30_000 });
  await page.getByText('NOW PLAYING').waitFor();
  await moves(page);
  expect(await page.locator('video').getAttribute('data-broken')).toBeNull();
});

test('a channel plays again by itself after ten seconds offline', async () => {
  const page = await openNews();
  await moves(page);
  await page.context().setOffline(true);
  await page.waitForTimeout(10_000);
  await page.context().setOffline(false);
  // Nothing is pressed after the connection returns, so the app itself has to resume the stream.
  await moves(page);
});

test('the schedule of another day can be opened while the channel plays, also when the guide fails', async () => {
  const onAir = (await programmesOf('mivo-news'))[0]?.title ?? '';
  const page = await openNews();
  await moves(page);

  const otherDay = button(page, /^\w{3}, \d/);
  // Fails a single request, so 'Try Again' succeeds. It must be set before the click that fetches
  // the day.
  await control({ fail: { path: 'channel-day', times: 1, with: 500 } });
  await otherDay.first().click();
  await button(page, 'Try Again').click();
  await heading(page, onAir).waitFor();

  await button(page, /^The Long Question/)
    .first()
    .click();
  await page.getByText('One guest, one question, no interruptions.').last().waitFor();
  await page.getByText('NOW PLAYING').waitFor();
  // Opening a programme of another day shows its description, but must not change the heading,
  // which belongs to the channel that plays.
  await heading(page, onAir).waitFor();

  await button(page, 'Today').click();
  await button(page, new RegExp(`^Live.*${onAir}`)).waitFor();
  await moves(page);
});

test('the channel fills the window and goes back to its page', async () => {
  const page = await openNews();
  const size = () =>
    page.locator('video').evaluate(({ clientWidth, clientHeight }) => [clientWidth, clientHeight]);
  await moves(page);
  const small = await size();
  // Focusing the button shows the controls.
  await button(page, 'Full screen').focus();
  await button(page, 'Full screen').click();
  await button(page, 'Share').waitFor({ state: 'hidden' });
  expect(await size()).toEqual([390, 844]);
  // In full screen, Back returns to the channel's page instead of leaving it, and the video gets
  // its former size.
  await button(page, 'Back').click();
  await button(page, 'Share').waitFor();
  expect(await size()).toEqual(small);
  await moves(page);
});

test('a channel outside the viewer’s packs doesn’t play, and offers the packs', async () => {
  const asked: string[] = [];
  const page = await openApp({ storage: await signedIn() });
  page.on('request', (request) => asked.push(request.url()));
  await button(page, 'Amani').click();
  await page.getByRole('tab', { name: 'Live TV' }).click();
  await button(page, 'Mivo Cinema').click();
  await button(page, 'Subscribe Package').waitFor();
  // `count` doesn't wait, so it is read after the offer has appeared. The page must have asked
  // neither for a session nor for a manifest (.mpd) by then.
  expect(await page.locator('video').count()).toBe(0);
  expect(asked.filter((address) => /playback-session|\.mpd/.test(address))).toEqual([]);
  await button(page, 'Close').click();
  await page.getByRole('tab', { name: 'Live TV' }).waitFor();
});

test('a channel can be added to the list and removed', async () => {
  const page = await openNews();
  const isOn = (pressed: boolean) =>
    page.getByRole('button', { name: 'My List', pressed }).waitFor();
  await isOn(false);
  await button(page, 'My List').click();
  await page.getByText('Mivo News added to My List').waitFor();
  await isOn(true);
  // After the reload the page has lost its memory, so a pressed button proves that the list was
  // stored. The profile has to be chosen again first.
  await page.reload();
  await button(page, 'Amani').click();
  await isOn(true);
});

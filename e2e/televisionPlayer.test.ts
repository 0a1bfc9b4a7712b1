/*
 * Drives the television layout of the app in a real browser, mostly with the keys of a remote, and
 * checks what plays and which element has the focus. A typical test opens a signed-in page, waits
 * until a known element has the focus, presses keys and then waits for a heading, a label or a
 * position of the video. That order matters: a key acts on whatever has the focus, so a press that
 * comes too early would hit the wrong element. Faults and delays of the server are set through the
 * shared `control`, usually just before the step they should affect.
 */
import { choose, expectFocus, focused, hold, press } from './remote';
import { becomes, drawn, openBrowser, type Page, playing, reach } from './support';
import { watchOnTablet } from './visitors';

const { control, openApp, signedIn, url, urlForOthers } = openBrowser();

/** Plays the film that the home page shows first. */
async function watch() {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  // OK acts on the focused element, so the press has to wait until this button has the focus.
  await expectFocus(page, 'Watch Now');
  await press(page, 'ok');
  return page;
}

/**
 * Opens the page of a title and stops before playing it, so that a test can also pick the trailer
 * or an episode. `link` is the part of the address after `details/`, such as
 * `series/Dark-Tides/dark-tides`.
 */
async function openTitle(link: string) {
  const page = await openApp({
    window: 'television',
    storage: await signedIn(),
    at: `details/${link}`,
  });
  await expectFocus(page, 'Watch Now');
  return page;
}

/** Presses a direction until the wanted element has the focus. */
async function moveTo(page: Page, direction: 'down' | 'right', name: string) {
  // The focus is compared before each press, so nothing is pressed if the element already has it.
  // After ten presses the loop gives up, and the check below fails the test. `name` has to be the
  // full label, because it is compared with `!==`.
  for (let step = 0; step < 10 && (await focused(page)) !== name; step += 1) {
    await press(page, direction);
  }
  await expectFocus(page, name);
}

/**
 * Without `exact`, a name would also match as part of a longer heading.
 */
const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).waitFor();

test('a viewer pauses a film and jumps in it, and closing it restores the focus', async () => {
  const page = await watch();
  await reach(page);
  await expectFocus(page, 'Pause');
  await press(page, 'ok');
  await becomes(page, { paused: true });
  await press(page, 'playPause');
  await becomes(page, { paused: false });

  // While the controls are hidden, left and right seek.
  await press(page, 'back');
  // A press jumps about ten seconds, so three of them lead to 30. The test with the lost
  // connection likewise expects 60 after six.
  await press(page, 'right', 'right', 'right');
  await reach(page, 30);
  // With the controls hidden, OK brings them back and must not pause the film: the `playPause`
  // further down relies on a film that is still playing.
  await press(page, 'ok');
  await expectFocus(page, 'Pause');
  await press(page, 'up');
  await expectFocus(page, /^Position/);
  await hold(page, 'left', 2000);
  await reach(page, 0);
  await hold(page, 'right', 700);
  // The number of jumps depends on the speed of the machine.
  const place = await page
    .locator('video')
    .evaluate((video: HTMLVideoElement) => video.currentTime);
  // One jump from the start would end near 10, so a place beyond 20 shows that a held key repeats
  // its jump.
  expect(place).toBeGreaterThan(20);
  await reach(page, place);

  // While the film is paused, "back" leaves the player instead of hiding the controls.
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  // Both the listener and this wait start before the keys are pressed, because a request sent
  // earlier than that would be missed.
  const isAsked = page.waitForRequest(/continue-watch\/continue/);
  await press(page, 'playPause', 'back');
  await expectFocus(page, 'Watch Now');
  await isAsked;
  await page.locator('video').waitFor({ state: 'detached' });
  await press(page, 'ok');
  await reach(page, place);
  // The list has been recorded since before the player was closed, so it also covers the second
  // playback. Closing must refresh "Continue Watching" once, and resuming must not ask for it
  // again.
  expect(asked.filter((address) => address.includes('continue-watch/continue'))).toHaveLength(1);

  await page.reload();
  await heading(page, 'Harbour Lights');
  await expectFocus(page, 'Resume');
});

// The remote has to pause first, since "back" may otherwise just hide the controls. The button of
// the browser leaves the player directly.
test.each([
  ['its remote', (page: Page) => press(page, 'playPause', 'back')],
  ['the button of the browser', (page: Page) => page.goBack()],
])(
  'the home page waits for the last position of a player that was closed with %s',
  async (_, close) => {
    const page = await watch();
    await reach(page);
    await expectFocus(page, 'Pause');
    await press(page, 'back', 'right', 'right', 'right');
    await reach(page, 30);
    const position = 'subscriber-continue-watch';
    // Requests for "Continue Watching" themselves wait two seconds for unsent positions.
    await control({ delay: { path: position, milliseconds: 3000 } });
    // Both waits begin before the player is closed, and the race shows which ends first. The
    // answer to the position takes three seconds, longer than the two seconds mentioned above, so
    // a list request that didn't wait for that answer would win and fail the test.
    const asked = page.waitForRequest(/continue-watch\/continue/).then(() => 'asked');
    const sent = page.waitForResponse((answer) => answer.url().endsWith(position));
    await close(page);
    expect(await Promise.race([asked, sent])).not.toBe('asked');
    // The race would also pass if the list were never requested, so this makes sure that the
    // request does follow.
    await asked;
  },
);

test('two quick presses pause a film and play it again, also on a slow television', async () => {
  const page = await watch();
  await reach(page);
  await expectFocus(page, 'Pause');
  const tools = await page.context().newCDPSession(page);
  // A rate of 4 makes the processor four times slower for this page.
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  // The handle keeps the array inside the page, where the listeners go on adding to it. A plain
  // `evaluate` would return a copy made before the first event.
  const changes = await page.locator('video').evaluateHandle((video) => {
    const heard: string[] = [];
    for (const event of ['play', 'pause']) video.addEventListener(event, () => heard.push(event));
    return heard;
  });
  // The loop variable hides the imported `press` here, so the keys are sent through
  // `page.keyboard`.
  for (let press = 0; press < 6; press += 1) {
    await page.keyboard.press('Enter');
    await page.keyboard.press('Enter');
    await page.waitForTimeout(500);
  }
  // Six rounds of two presses make twelve, an even number, so the film must end up playing. A
  // press may cause one change at most, hence the limit of 12. Fewer are fine, as two quick
  // presses can cancel each other out.
  await becomes(page, { paused: false });
  expect(await changes.evaluate((heard) => heard.length)).toBeLessThanOrEqual(12);
});

test('a choice in a list is applied, and the button that opened the list gets the focus back', async () => {
  const page = await watch();
  await expectFocus(page, 'Pause');
  await moveTo(page, 'right', 'Playback Speed');
  await press(page, 'ok');
  await expectFocus(page, '1x (normal)');
  await press(page, 'down', 'ok');
  await expectFocus(page, 'Playback Speed');
  const rate = await page
    .locator('video')
    .evaluate((video: HTMLVideoElement) => video.playbackRate);
  expect(rate).toBe(1.5);

  // One step to the right is enough because the focus came back to "Playback Speed". The next list
  // is reached from "Video Quality" in the same way.
  await press(page, 'right', 'ok');
  await expectFocus(page, 'Auto');
  await press(page, 'down', 'ok');
  await expectFocus(page, 'Video Quality');
  await page.getByText('480P').waitFor();
  await press(page, 'right', 'ok');
  await expectFocus(page, 'English');
  await press(page, 'down', 'ok');
  await expectFocus(page, 'Audio and subtitles');
  await press(page, 'ok');
  await expectFocus(page, 'Kiswahili');
  // `all()` doesn't wait for elements, so it has to follow the focus check, which proves that the
  // list is open. If nothing matched, `sound` would be undefined and the next check would fail.
  const [sound] = await page.getByRole('radio', { name: 'Kiswahili' }).all();
  expect(await sound?.getAttribute('aria-checked')).toBe('true');
  await press(page, 'back');
  await expectFocus(page, 'Audio and subtitles');

  // The quality is saved for the television, not only for this film.
  await press(page, 'playPause', 'back');
  await expectFocus(page, 'Watch Now');
  await choose(page, 'Live TV');
  await expectFocus(page, 'Mivo News');
  await press(page, 'ok');
  await expectFocus(page, 'Pause');
  await page.getByText('480P').waitFor();
});

test.each([
  ['a stream that fails', 'media', 404, 'Unable to Play Content'],
  ['a server out of order', 'content-detail-service', 503, 'Server Not Available'],
])('%s shows a prompt that can be answered with the remote', async (_, path, manner, title) => {
  const page = await openApp({
    window: 'television',
    at: 'details/movies/Harbour-Lights/harbour-lights',
    storage: await signedIn(),
  });
  await expectFocus(page, 'Watch Now');
  // The fault is set after the page of the title has loaded, so it hits playback and not the page.
  // With 99 failures it outlasts the player's own attempts, and it ends with `calm` just before
  // "Retry" is pressed.
  await control({ fail: { path, times: 99, with: manner } });
  await press(page, 'ok');
  // The player requests a missing stream five times, which may take 25 seconds.
  await page.getByRole('heading', { name: title }).waitFor({ timeout: 30_000 });
  await expectFocus(page, 'Retry');
  await control({ calm: true });
  await press(page, 'ok');
  await reach(page);
  await expectFocus(page, 'Pause');
});

test('a viewer is told when too many devices are playing, and can go back', async () => {
  await control({ answersFor: 'phone' });
  const storage = await signedIn();
  const page = await openApp({ window: 'television', storage });
  await expectFocus(page, 'Watch Now');
  // The tablet uses the same stored sign-in, and it has to start before OK is pressed here, or the
  // television would have no other device to compete with.
  await watchOnTablet(url(), storage);
  await press(page, 'ok');
  await page.getByRole('heading', { name: 'Playback Restricted' }).waitFor();
  await expectFocus(page, 'Back');
  await press(page, 'ok');
  await expectFocus(page, 'Watch Now');
});

test('after its trailer, a protected title plays', async () => {
  const page = await openTitle('movies/The-Copper-Vault/copper-vault');
  await press(page, 'right');
  await expectFocus(page, 'Watch Trailer');
  await press(page, 'ok');
  await reach(page);
  // Jumps to one second before the end, so that the trailer finishes by itself and no key is
  // needed to get to the film.
  const { duration } = await page.locator('video').evaluate((video: HTMLVideoElement) => {
    const { duration } = video;
    video.currentTime = duration - 1;
    return { duration };
  });
  // The film is recognised by its length: after a trailer of 20 seconds, the video must be longer
  // than 21. While there is no video the length counts as 0, and an unknown length is NaN, so the
  // wait goes on in both cases.
  await page.waitForFunction(
    (trailer) => (document.querySelector('video')?.duration ?? 0) > trailer + 1,
    duration,
  );
  await reach(page);
});

test('an episode is chosen in the player, skips its intro, and starts the next one at its credits', async () => {
  await control({ answersFor: 'phone' });
  const page = await openTitle('series/Dark-Tides/dark-tides');
  await press(page, 'ok');
  await heading(page, 'High Water');
  await reach(page);
  await expectFocus(page, 'Pause');
  await moveTo(page, 'right', 'Episodes');
  await press(page, 'ok');
  await expectFocus(page, 'S1 E1 - High Water');
  await press(page, 'back');
  await expectFocus(page, 'Episodes');
  await press(page, 'ok');
  await expectFocus(page, 'S1 E1 - High Water');
  await press(page, 'right', 'right', 'ok');
  await heading(page, 'Salt');
  await reach(page);

  // Sets the position on the element itself, without a key, so the focus stays where it is. Second
  // 15 lies in the intro, skipping it leads to 23, and 83 lies in the credits.
  const seek = (second: number) =>
    page.locator('video').evaluate((video: HTMLVideoElement, place) => {
      video.currentTime = place;
    }, second);
  const offer = page.getByRole('button', { name: 'Skip Intro' });
  // The viewer is choosing a control, so the offer only gets the focus when the controls are hidden.
  await press(page, 'up', 'down');
  await moveTo(page, 'right', 'Audio and subtitles');
  await seek(15);
  await offer.waitFor();
  await expectFocus(page, 'Audio and subtitles');
  // No key is pressed between these two checks, so the focus moves when the controls hide by
  // themselves.
  await expectFocus(page, 'Skip Intro');
  await press(page, 'down', 'down');
  await expectFocus(page, /^Position/);
  // While the seek bar has the focus, the offer doesn't take it.
  await press(page, 'right');
  // A jump of about ten seconds from 15 or later passes 23, which ends the offer. The jump back
  // returns into the intro, so the offer appears again.
  await offer.waitFor({ state: 'detached' });
  await press(page, 'left');
  await offer.waitFor();
  await expectFocus(page, /^Position/);
  await press(page, 'up');
  await expectFocus(page, 'Skip Intro');
  // The key that presses this button must not press the one that gets the focus next.
  await hold(page, 'ok', 600);
  await reach(page, 23);
  await seek(83);
  await expectFocus(page, /^Next Episode · /);
  // The focus stays on the button when the controls are hidden.
  await page.getByRole('button', { name: 'Pause' }).waitFor({ state: 'hidden' });
  await drawn(page);
  await expectFocus(page, /^Next Episode · /);
  await press(page, 'playPause');
  // While the episode is paused, the label has nothing after its name. The part behind the dot is
  // back as soon as it plays.
  await expectFocus(page, 'Next Episode');
  await press(page, 'playPause');
  await expectFocus(page, /^Next Episode · /);
  await press(page, 'ok');
  await heading(page, 'Undertow');
  await reach(page);
  await press(page, 'playPause', 'back');
  await expectFocus(page, /^Resume S1 E/);
});

test('an episode of another season plays from the page of its series', async () => {
  const page = await openTitle('series/Dark-Tides/dark-tides');
  // This path depends on the layout of the page, so the next line checks that it ended at the
  // first episode of season two.
  await press(page, 'down', 'down', 'left', 'down', 'ok', 'right');
  await expectFocus(page, /^S2 E1: /);
  await press(page, 'down', 'down');
  await expectFocus(page, /^S2 E3: /);
  // The label without its prefix is the name of the episode, which the player must then show as
  // its heading.
  const name = (await focused(page)).replace('S2 E3: ', '');
  await press(page, 'ok');
  await heading(page, name);
  await reach(page);
  await press(page, 'playPause', 'back');
  // Either label is accepted, since the test doesn't control how much of the episode was played.
  await expectFocus(page, /^(Watch Now|Resume S2 E3)$/);
});

test('a channel plays in browsers of other machines, which have no key systems without https', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  // Browsers offer key systems in secure contexts only. Localhost counts as one even without
  // https, but the address for other machines does not.
  await page.goto(`${urlForOthers()}app/details/channel/Mivo-News/mivo-news?device=tv`);
  await playing(page);
});

test('a channel outside the packs of the viewer does not play', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await choose(page, 'Live TV');
  await expectFocus(page, 'Mivo News');
  // Takes the first match, because focusing a locator that matches several buttons would throw.
  await page.getByRole('button', { name: 'Mivo Cinema' }).first().focus();
  await press(page, 'ok');
  await page.getByText('Choose a pack in the Mivo app on your phone').waitFor();
  await expectFocus(page, 'Close');
  await press(page, 'ok');
  await expectFocus(page, 'Mivo Cinema');
});

test('a channel can be paused, and then returns to the live edge', async () => {
  const page = await openApp({ window: 'television', storage: await signedIn() });
  await expectFocus(page, 'Watch Now');
  await choose(page, 'Live TV');
  await expectFocus(page, 'Mivo News');
  await press(page, 'ok');
  await expectFocus(page, 'Pause');
  // While the channel plays, it is up to eight seconds behind the end of the stream.
  const isBehind = (least: number, most = Number.MAX_VALUE) =>
    page.waitForFunction(
      ([from = 0, to = 0]) => {
        const video = document.querySelector('video');
        if (!video || video.seeking) return false;
        // With a stream that ends at 100 and a position of 92, the channel is 8 behind: within 0
        // and 11, but not beyond 14. `end(0)` throws while nothing is seekable, so the first call
        // comes after playback has started.
        const behind = video.seekable.end(0) - video.currentTime;
        return behind > from && behind < to;
      },
      [least, most],
    );
  await playing(page);
  await press(page, 'ok');
  await page.getByRole('button', { name: 'Back to Live', disabled: false }).waitFor();
  // The end of the stream moves on while the position stands still. From eight seconds at most,
  // the distance has to grow beyond 14, which normal playback doesn't reach.
  await isBehind(14);
  await press(page, 'ok');
  await press(page, 'right');
  await expectFocus(page, 'Back to Live');
  await press(page, 'ok');
  await expectFocus(page, 'Pause');
  await isBehind(0, 11);

  await moveTo(page, 'right', 'TV Guide');
  await press(page, 'ok');
  await expectFocus(page, /^Mivo News: /);
  await press(page, 'down');
  await expectFocus(page, /^Mivo Sports: /);
  // Past programmes can't be chosen, so the next one is a future programme.
  await press(page, 'right', 'ok');
  await page.getByText(/^Coming Up: /).waitFor();
  await page
    .getByText(/^Mivo Sports {2}[|]/)
    .first()
    .waitFor();
  await expectFocus(page, 'Pause');
  await press(page, 'playPause', 'back');
  // Even after a choice in the row of another channel, closing the player returns the focus to the
  // button that opened it.
  await expectFocus(page, 'Mivo News');
});

/** Whether the focused programme of the guide is on air at a time of the day, according to its label. */
const isOnAt = (page: Page, hour: number, minute: number) =>
  page.evaluate(
    (wanted) => {
      const words = document.activeElement?.textContent ?? '';
      // The four groups are the hours and minutes of the start and the end; AM and PM are ignored.
      // A label without times falls back to the span from 0:00 to 12:00.
      const [, ...times] = /(\d+):(\d+)(?: [AP]M)? – (\d+):(\d+)/.exec(words) ?? [];
      const [fromHour = 0, fromMinute = 0, toHour = 12, toMinute = 0] = times.map(Number);
      // Twelve o'clock counts as hour 0 at the start: "12:30 – 3:00 PM" becomes 30 to 180, which
      // contains 2:31, or 151. The end itself is excluded.
      const from = (fromHour % 12) * 60 + fromMinute;
      return from <= wanted && wanted < toHour * 60 + toMinute;
    },
    hour * 60 + minute,
  );

test('the guide has a retry button, and keeps its time when the focus moves to another channel', async () => {
  // The clock is set to 14:31 today so that the current programme is known. The labels use twelve
  // hours, so `isOnAt` is asked about 2:31.
  const page = await openApp({
    window: 'television',
    storage: await signedIn(),
    at: 'details/channel/Corner-Nine/corner-nine',
    clock: new Date(new Date().setHours(14, 31, 0, 0)),
  });
  await expectFocus(page, 'Pause');
  await moveTo(page, 'right', 'TV Guide');
  await control({ fail: { path: 'pub/v1/mybox', times: 1, with: 500 } });
  await press(page, 'ok');
  await expectFocus(page, 'Try Again');
  // Delaying the answer keeps the button busy long enough to be seen, until `calm` ends the delay.
  await control({ delay: { path: 'pub/v1/mybox' } });
  await press(page, 'ok');
  await page
    .getByRole('button', { name: 'Try Again' })
    .and(page.locator('[aria-busy=true]'))
    .waitFor();
  await control({ calm: true });
  await expectFocus(page, /^Corner Nine: /);
  for (let row = 0; row < 6; row += 1) {
    await press(page, 'up');
    expect(await isOnAt(page, 2, 31)).toBe(true);
  }

  // Six rows up and five down leave the focus one row above Corner Nine, so a single "down" leads
  // there later.
  await press(page, 'down', 'down', 'down', 'down', 'down');
  await press(page, ...Array(9).fill('right'));
  const programme = await focused(page);
  await press(page, 'down');
  await expectFocus(page, /^Corner Nine: /);
  // Scrolling may take a while, so this waits until the text of the programme is well inside the
  // width of the screen.
  await page.waitForFunction(() => {
    const words = document.activeElement?.querySelector('[dir]')?.getBoundingClientRect();
    return !!words && words.left > 300 && words.left < 1500;
  });
  // Going down and up again must lead to the same programme, although the programmes of the two
  // channels may start at different times.
  await press(page, 'up');
  await expectFocus(page, programme);
});

test('guests get at most 480 lines, and are told why', async () => {
  const page = await openApp({ window: 'television' });
  // Changes the manifest, so that the best quality claims to be higher than it is.
  await page.route('**/mivo-news.mpd*', async (route) => {
    const answer = await route.fetch();
    const manifest = (await answer.text()).replace('height="480"', 'height="720"');
    await route.fulfill({ response: answer, body: manifest });
  });
  // Without a stored sign-in, another screen comes before the home page, and "down" and OK lead
  // past it.
  await expectFocus(page, /Web Browser/);
  await press(page, 'down', 'ok');
  await expectFocus(page, 'Watch Now');
  await choose(page, 'Live TV');
  await expectFocus(page, 'Mivo News');
  await press(page, 'ok');
  await expectFocus(page, 'Pause');
  await moveTo(page, 'right', 'Video Quality');
  await press(page, 'ok', 'down');
  await expectFocus(page, '720P (VIP)');
  await press(page, 'ok');
  await page.getByText('Please login to stream video on high quality.').waitFor();
  await expectFocus(page, '720P (VIP)');
  const lines = await page
    .locator('video')
    .evaluate((video: HTMLVideoElement) => video.videoHeight);
  // `videoHeight` is the real height of the picture, whatever the manifest claims. The stream
  // relabelled as 720 would still show 480 here, so 240 proves that the guest was kept on the
  // lower one.
  expect(lines).toBe(240);
});

test('a film continues by itself after a lost connection', async () => {
  const page = await watch();
  await reach(page);
  await expectFocus(page, 'Pause');
  await press(page, 'back');
  await page.context().setOffline(true);
  // Seeks beyond what has been loaded.
  await press(page, ...Array(6).fill('right'));
  await page.getByRole('heading', { name: 'Network Connection Lost' }).waitFor({ timeout: 40_000 });
  await expectFocus(page, 'Retry');
  await page.context().setOffline(false);
  // "Retry" has the focus but is never pressed, so reaching 60 shows that the film went on as soon
  // as the connection was back.
  await reach(page, 60);
});

test('a problem can be reported without a keyboard', async () => {
  const page = await watch();
  await expectFocus(page, 'Pause');
  await moveTo(page, 'right', 'Report an issue');
  await press(page, 'ok');
  await expectFocus(page, /^The picture/);
  // Choosing a reason leaves the form open, so "Submit" can then be reached with "down" alone.
  await press(page, 'ok');
  await moveTo(page, 'down', 'Submit');
  await press(page, 'ok');
  await page.getByText('Your query has been raised to our support team').waitFor();
  await expectFocus(page, 'Report an issue');
});

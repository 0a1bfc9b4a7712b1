/*
 * Plays radio stations in a browser and judges them by the media elements themselves, not only by
 * the labels of the buttons. openRadio signs in, picks a profile, opens the tab and then patches
 * the play method in the page, so it has to come before the first station is started. The set that
 * the patch fills is what sounds, isSilent and the test of the sleeping laptop read. Trouble with
 * the service is ordered through control before the click that should meet it.
 */
import { drawn, openBrowser, type Page } from './support';

const { control, openApp, signedIn } = openBrowser();

/**
 * The exact option affects strings only; a regular expression matches by its own anchors, so
 * /^City FM/ accepts whatever follows the name.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** All media elements that the page has played. Those for sound aren't in the document. */
type Listened = Window & { played?: Set<HTMLMediaElement> };

/**
 * Records each element before the original method runs. The patch belongs to the current document:
 * a reload would drop it.
 */
async function listen(page: Page) {
  await page.evaluate(() => {
    const { prototype } = HTMLMediaElement;
    const { play } = prototype;
    const played = new Set<HTMLMediaElement>();
    Object.assign(window, { played });
    prototype.play = function () {
      played.add(this);
      return play.call(this);
    };
  });
}

/** Waits until exactly one media element is playing. */
async function sounds(page: Page, name: 'AUDIO' | 'VIDEO') {
  await page.waitForFunction((expected) => {
    // An element that isn't paused may still be waiting for data, so it counts only with a
    // readyState above 2, when it has data beyond the current position.
    const sounding = [...((window as Listened).played ?? [])].filter(
      ({ paused, readyState }) => !paused && readyState > 2,
    );
    const [only, another] = sounding;
    if (!only || another || only.tagName !== expected) return false;
    // The first poll that finds the element notes its position, and later ones compare with it:
    // seen first at 12 seconds, it passes after 13. The attribute stays, so a later call measures
    // from the same position.
    const from = Number(only.getAttribute('data-from') ?? only.currentTime);
    only.setAttribute('data-from', String(from));
    return only.currentTime > from + 1;
  }, name);
}

/**
 * An empty set passes too, so this says something only after a station has played.
 */
const isSilent = (page: Page) =>
  page.waitForFunction(() =>
    [...((window as Listened).played ?? [])].every(({ paused }) => paused),
  );

async function openRadio(clock?: Date) {
  const page = await openApp({ storage: await signedIn(), clock });
  await button(page, 'Amani').click();
  await page.getByRole('tab', { name: 'Radio' }).click();
  await button(page, 'Play Coast FM').waitFor();
  await listen(page);
  return page;
}

test('a station plays until another one is chosen, it is paused or a film starts', async () => {
  const page = await openRadio();
  await button(page, /^City FM/).click();
  await button(page, 'Pause City FM').waitFor();
  await sounds(page, 'AUDIO');
  await button(page, /^Coast FM/).click();
  // Two playing elements would not pass, so this also proves that City FM has stopped.
  await sounds(page, 'AUDIO');
  await button(page, 'Pause Coast FM').click();
  await isSilent(page);
  await button(page, 'Play Coast FM').click();
  await sounds(page, 'AUDIO');

  await page.getByRole('tab', { name: 'Movies' }).click();
  await isSilent(page);
  await button(page, 'Watch Now: Red Dust Highway').click();
  await sounds(page, 'VIDEO');
  await page.goBack();
  await page.getByRole('tab', { name: 'Radio' }).click();
  await button(page, 'Play Coast FM').click();
  await sounds(page, 'AUDIO');
});

test('a station plays again by itself after its server has failed', async () => {
  const page = await openRadio();
  await control({ fail: { path: 'city-fm', times: 3, with: 503 } });
  await button(page, /^City FM/).click();
  // The station was clicked once, so sound after the failures can only come from the app trying
  // again.
  await sounds(page, 'AUDIO');
});

test('a station continues live after the laptop has slept', async () => {
  const page = await openRadio();
  await button(page, 'Play Coast FM').click();
  await sounds(page, 'AUDIO');
  // Moves the position back and returns its distance to the end of the seekable range; with 0 it
  // only measures. Without an element the result is NaN, which the expectation below rejects.
  const secondsBehind = (rewound: number) =>
    page.evaluate((seconds) => {
      const [sound] = (window as Listened).played ?? [];
      if (!sound) return Number.NaN;
      sound.currentTime -= seconds;
      return sound.seekable.end(0) - sound.currentTime;
    }, rewound);
  expect(await secondsBehind(100)).toBeGreaterThan(90);
  // Playing at normal speed keeps the distance to a live end that moves on as well, so the loop
  // ends once the app has jumped forward.
  while ((await secondsBehind(0)) > 30) await page.waitForTimeout(100);
});

test('the programmes are fetched again after another page was open for a while', async () => {
  const page = await openRadio(new Date());
  await page.getByRole('tab', { name: 'Movies' }).click();
  await button(page, 'Watch Now: Red Dust Highway').waitFor();
  await page.clock.fastForward('04:00');
  const isAsked = page.waitForRequest(/radio\/mybox/);
  await page.getByRole('tab', { name: 'Radio' }).click();
  await isAsked;
});

test('the programmes of the new day are fetched at midnight', async () => {
  // The seconds are kept: started at 23:58:40, the clock stands at about 00:00:50 after a jump of
  // 2 minutes and 10 seconds.
  const page = await openRadio(new Date(new Date().setHours(23, 58)));
  const isAsked = page.waitForRequest(/v1\/radio/);
  await page.clock.fastForward('02:10');
  await isAsked;
});

test('a station outside the viewer’s packs plays after one was bought', async () => {
  const page = await openRadio();
  await button(page, /^Taarab FM/).click();
  await button(page, 'Subscribe Package').click();
  await page.getByRole('radio', { name: /TZS 9,000/ }).click();
  await button(page, 'Subscribe').click();
  await page.getByRole('radio', { name: /card/ }).click();
  await button(page, /^Proceed/).click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();
  await button(page, 'Access OTT Content').click();
  // The station isn't clicked again after the purchase, so the app has to remember which one was
  // wanted.
  await button(page, 'Pause Taarab FM').waitFor();
  await sounds(page, 'AUDIO');
});

test('a station whose check takes long doesn’t play after the viewer has left the radio', async () => {
  const page = await openRadio();
  await control({ purchase: { pack: 'mivo-live-month' }, delay: { path: 'currentSubscription' } });
  const asked = page.waitForRequest(/currentSubscription/);
  await button(page, /^Taarab FM/).click();
  const request = await asked;
  await page.getByRole('tab', { name: 'Movies' }).click();
  await button(page, 'Watch Now: Red Dust Highway').waitFor();
  await control({ calm: true });
  await (await request.response())?.finished();
  // Gives the page time to act on the late answer; a station that started wrongly would show
  // below.
  await drawn(page, 100);
  await page.getByRole('tab', { name: 'Radio' }).click();
  await button(page, 'Play Coast FM').waitFor();
});

test('a station in the search results plays, whichever one played before', async () => {
  const page = await openRadio();
  // Runs once with nothing playing and once with Coast FM playing, which has to stop for sounds to
  // pass.
  const find = async () => {
    await button(page, 'Search').click();
    await page.getByRole('textbox').fill('City FM');
    await page.keyboard.press('Enter');
    await button(page, 'City FM').click();
    await sounds(page, 'AUDIO');
    await button(page, 'Pause City FM').waitFor();
  };
  await find();
  await button(page, /^Coast FM/).click();
  await button(page, 'Pause Coast FM').waitFor();
  await find();
});

test('a station that has lost its connection can be switched off', async () => {
  const page = await openRadio();
  await control({ fail: { path: 'city-fm', times: 99, with: 503 } });
  await button(page, /^City FM/).click();
  const pause = page.getByRole('button', { name: 'Pause City FM' });
  // Both conditions hold for the same button: it offers to pause while the station is still being
  // connected.
  await pause.and(page.locator('[aria-busy=true]')).waitFor();
  await page.context().setOffline(true);
  await page.getByText('Playback goes on by itself').waitFor();
  await pause.click();
  await button(page, 'Play City FM').waitFor();
});

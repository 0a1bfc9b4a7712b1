/*
 * Exercises the search page with typed terms, suggestions, filters, further result pages and
 * spoken words. Most tests go through search and then found, whose count in the heading shows that
 * the results of this query have arrived. watchRequests sees only requests sent after its call, so
 * it is set up before the search. For speech the order is fixed: the clock is installed, giveEars
 * reloads the page with its artificial recogniser, and stopClock halts the time before the voice
 * button is pressed.
 */
import { drawn, hasFocus, inSight, openBrowser, type Page, scrollTo } from './support';
import { closeWelcome } from './visitors';

const { control, openApp, signedIn } = openBrowser();

/**
 * Several buttons can have the same name. The last one in the document is taken, because a click
 * on a locator with more than one match is refused.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const press = (page: Page, name: string) => button(page, name).click();
const field = (page: Page) => page.getByRole('textbox', { name: 'Search' });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const found = (page: Page, count: number) => heading(page, `Search Results (${count})`).waitFor();

/** Replaces all texts of the page, as browsers do when they translate it. */
const translate = (page: Page) =>
  page.locator('#root').evaluate((root) => {
    const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
    // The nodes are collected before the first one is replaced. Replacing the walker's current
    // node during the walk would detach it from the tree and end the walk early.
    const texts: Node[] = [];
    while (walker.nextNode()) texts.push(walker.currentNode);
    for (const text of texts) {
      // The wording stays the same, but each text node gives way to a new element. An app that
      // still holds the old nodes then meets a changed tree at its next update.
      const translation = document.createElement('font');
      translation.textContent = text.textContent;
      text.parentNode?.replaceChild(translation, text);
    }
  });

/** Opens the search page and waits until its field can be used. */
async function openSearch(storage?: Record<string, unknown>) {
  const page = await openApp({ storage });
  await press(page, 'Search');
  await hasFocus(field(page));
  return page;
}

async function search(page: Page, text: string) {
  await field(page).fill(text);
  await field(page).press('Enter');
}

/** Returns a list to which the page number of every search request is added. */
function watchRequests(page: Page) {
  // The caller gets this array at once and the listener fills it later, so it has to be read after
  // the requests of interest were sent.
  const pages: unknown[] = [];
  page.on('request', (request) => {
    if (request.url().includes('global-content-search')) {
      pages.push(request.postDataJSON().pageNumber);
    }
  });
  return pages;
}

test('a suggestion opens its title, and search terms are stored, the newest first', async () => {
  const page = await openSearch({ RECENT_SEARCHES: ['a', 'b', 'c', 'Harbour Lights', 'orbit'] });
  await heading(page, 'Recommendations').waitFor();
  await page.keyboard.type('  ');
  // The count below doesn't wait. Half a second gives a search for blanks the time to replace the
  // recommendations, if there were one.
  await drawn(page, 500);
  expect(await heading(page, 'Recommendations').count()).toBe(1);
  await page.keyboard.type('lights & harb');
  await heading(page, 'Recommendations').waitFor({ state: 'detached' });
  await button(page, 'Harbour Lights').waitFor();
  await page.keyboard.press('ArrowDown');
  // The focus stays in the field while the arrow keys move through the suggestions, so the reached
  // one is known only by the id in this attribute.
  const reached = await field(page).getAttribute('aria-activedescendant');
  expect(await page.locator(`[id="${reached}"]`).textContent()).toBe('Harbour Lights');
  await page.keyboard.press('Enter');
  await heading(page, 'Harbour Lights').waitFor();

  await page.goBack();
  await search(page, 'ferry');
  await found(page, 1);
  await press(page, 'Clear');
  await button(page, 'orbit').waitFor();
  // The storage has the newest term last. Opening Harbour Lights moved it behind orbit, and ferry
  // then pushed out a, the oldest, so that five terms remain.
  expect(await page.evaluate(() => localStorage.getItem('RECENT_SEARCHES'))).toBe(
    JSON.stringify(['b', 'c', 'orbit', 'Harbour Lights', 'ferry']),
  );
  // The page shows the newest term first. The pattern leaves out c, so the expected list skips it,
  // and buttons that have a label but no text are filtered out.
  const terms = page.getByRole('button', { name: /^(ferry|orbit|Harbour Lights|b|Clear: .*)$/ });
  expect((await terms.allTextContents()).filter(Boolean)).toEqual([
    'ferry',
    'Harbour Lights',
    'orbit',
    'b',
    'Clear',
  ]);

  await press(page, 'orbit');
  await found(page, 1);
  expect(await field(page).inputValue()).toBe('orbit');
  await press(page, 'Clear');
  await press(page, 'Clear: Recent Searches');
  await heading(page, 'Recent Searches').waitFor({ state: 'detached' });
});

test('the search history of a profile is hidden from other profiles', async () => {
  const page = await openApp({ storage: await signedIn() });
  // Starts and ends at the choice of profiles, so that calls can follow one another. It returns
  // the terms that were on offer before its own search.
  const searchAs = async (profile: string, text: string) => {
    await press(page, profile);
    await press(page, 'Search');
    // The texts below are read without waiting, so the page has to be complete first.
    await heading(page, 'Recommendations').waitFor();
    const recent = await page.getByRole('button', { name: /^(ferry|orbit)$/ }).allTextContents();
    await search(page, text);
    await found(page, 1);
    await page.goBack();
    await press(page, profile);
    return recent;
  };
  expect(await searchAs('Zuri', 'ferry')).toEqual([]);
  expect(await searchAs('Amani', 'orbit')).toEqual([]);
  // Zuri's own term is back, while orbit, searched by Amani in between, is missing.
  expect(await searchAs('Zuri', 'orbit')).toEqual(['ferry']);
});

test('filters reduce the results, also without a search text, and can be removed one by one', async () => {
  const page = await openSearch();
  await press(page, 'Filters');
  await button(page, 'Apply').and(page.locator('[aria-disabled]')).waitFor();
  await press(page, 'Close');
  await button(page, 'Apply').waitFor({ state: 'detached' });
  await press(page, 'Filters');
  // The browser's back button closes the sheet, not the page.
  await page.goBack();
  await button(page, 'Apply').waitFor({ state: 'detached' });
  await press(page, 'Filters');
  await page.getByRole('checkbox', { name: 'Thriller' }).click();
  await page.getByRole('radio', { name: 'Free' }).click();
  // These are radio buttons, so this choice replaces Free. Thriller and In a Pack together leave
  // one title, Thriller alone leaves three.
  await page.getByRole('radio', { name: 'In a Pack' }).click();
  await press(page, 'Apply');
  await found(page, 1);
  await button(page, 'Night Ferry').waitFor();
  // From here on the app has to update a page whose text nodes were exchanged. The buttons are
  // still found, by their names.
  await translate(page);
  await press(page, 'Remove: In a Pack');
  await found(page, 3);
  await press(page, 'Remove: Thriller');
  await heading(page, 'Recommendations').waitFor();

  await search(page, 'the');
  await found(page, 5);
  await press(page, 'Filters');
  await page.getByRole('checkbox', { name: 'Romance' }).click();
  await press(page, 'Apply');
  await found(page, 1);
  await button(page, 'The Long Rains').waitFor();

  // The filters also apply to the next search, until they are cleared.
  await search(page, 'night ferry');
  await page.getByText('Sorry, there are no search results found.').waitFor();
  // Clears the filter together with the text: the same words found nothing under Romance and find
  // one title now.
  await press(page, 'Clear');
  await search(page, 'night ferry');
  await found(page, 1);
});

test('a genre on the search page lists its titles', async () => {
  const page = await openApp();
  await page.getByRole('tab', { name: 'Movies' }).click();
  await scrollTo(page, button(page, 'Romance'));
  await press(page, 'Romance');
  await button(page, 'Remove: Romance').waitFor();
  await button(page, 'The Long Rains').waitFor();
});

test('further results load up to the last page, and a failed page can be fetched again', async () => {
  const page = await openSearch();
  const requests = watchRequests(page);
  await search(page, 'the');
  await found(page, 5);
  // Comes after the first page has arrived, so the failure hits the second one.
  await control({ fail: { path: 'global-content-search', with: 500 } });
  await page.getByRole('tab', { name: 'Episodes' }).click();
  await press(page, 'Try Again');
  // The wheel scrolls whatever is under the mouse, so the mouse has to be over the list.
  await button(page, 'The Pilot’s Chair').hover();
  await page.mouse.wheel(0, 5000);
  const last = button(page, 'The Shooter');
  // The page may still be scrolling when the last item appears.
  await last.scrollIntoViewIfNeeded();
  const place = await last.boundingBox();
  // Page 1 for the search, page 2 that failed, and page 2 again after Try Again. Another entry
  // would be a request beyond the last page.
  expect(requests).toEqual([1, 2, 2]);

  await page.getByRole('tab', { name: 'Films' }).click();
  await button(page, 'The Copper Vault').waitFor();
  await page.getByRole('tab', { name: 'Episodes' }).click();
  // A bounding box is relative to the window, so equal boxes mean that the list has kept its
  // scroll position.
  expect(await last.boundingBox()).toEqual(place);

  const again = page.waitForRequest(/global-content-search/);
  // The same text sent again starts a new search at page 1 instead of continuing after page 2.
  await field(page).press('Enter');
  expect((await again).postDataJSON().pageNumber).toBe(1);
});

test('a late response is ignored, and recommendations are shown if nothing is found', async () => {
  const page = await openSearch();
  await control({ delay: { path: 'global-content-search', milliseconds: 700 } });
  await search(page, 'the');
  await control({ calm: true });
  await search(page, 'qqqqq');
  await page.getByText('Sorry, there are no search results found.').waitFor();
  // Longer than the delay of 700 milliseconds, so that the response to the first search has
  // arrived and could have replaced the message.
  await page.waitForTimeout(900);
  await press(page, 'Orbit Nine');
  await heading(page, 'Orbit Nine').waitFor();
});

test.each([
  ['riptide', 'Dark Tides', 5, 'Riptide'],
  ['snow globe', 'Tembo & Friends', 120, 'Sungura Finds a Snow Globe'],
])('a found episode opens its series at that episode: %s', async (words, series, number, title) => {
  const page = await openApp({ storage: await signedIn() });
  await press(page, 'Amani');
  await press(page, 'Search');
  await search(page, words);
  await press(page, title);
  await heading(page, series).waitFor();
  // The test never chooses a season, so the app itself has to open the one with the episode.
  await page.getByRole('button', { name: 'Season 2', pressed: true }).waitFor();
  await inSight(page, button(page, `Episode ${number}: ${title}`));
  await press(page, 'Watch Now');
  await heading(page, title).waitFor();
});

/** Mocks the speech recognition of the browser, which would need a microphone and a service of its manufacturer. */
async function giveEars(page: Page, script: { words?: string; isRefused?: boolean }) {
  // An init script runs only when a document loads, before the page's own scripts, hence the
  // reload below.
  await page.addInitScript(({ words, isRefused }) => {
    // Browsers reject with an error of this name when the viewer denies the microphone.
    const refusal = new DOMException('refused', 'NotAllowedError');
    const getUserMedia = async () => {
      if (isRefused) throw refusal;
      return { getTracks: () => [] };
    };
    // Without configurable, a second definition of the property would throw. Each call of giveEars
    // adds its script to the earlier ones, so several can run in one document.
    Object.defineProperty(navigator, 'mediaDevices', {
      value: { getUserMedia },
      configurable: true,
    });
    class Recogniser {
      onresult?: (event: object) => void;
      start() {
        // Delivers the words once, 100 milliseconds after the start. Without words no result ever
        // comes, which is how silence is played.
        if (words) setTimeout(() => this.onresult?.({ results: [[{ transcript: words }]] }), 100);
      }
      stop() {}
      abort() {
        // Leaves a mark that the test can read later to see that the recogniser was switched off.
        window.name = 'microphone off';
      }
    }
    Object.assign(window, { SpeechRecognition: Recogniser });
  }, script);
  await page.reload();
  await closeWelcome(page);
  await press(page, 'Search');
}

/** Stops the clock of the page, so that a pause in speech is equally long on slow machines. */
async function stopClock(page: Page) {
  // The clock can only be paused at a time that is still ahead. The extra second covers what
  // passes between reading the time and pausing.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
}

test('spoken words are searched after a pause; if there are none, the viewer can try again', async () => {
  const page = await openApp();
  await page.clock.install();
  await giveEars(page, { words: ' harbour lights ' });
  await stopClock(page);
  await press(page, 'Search by voice');
  await page.getByText('Speak Now ...').waitFor();
  // Lets the recogniser's timer fire, and hardly more, so the words are seen before the pause in
  // speech is over.
  await page.clock.runFor(100);
  await page.getByText('harbour lights', { exact: true }).waitFor();
  await page.clock.runFor(3000);
  // The results page may need timers of its own, which stand still as long as the clock does.
  await page.clock.resume();
  await found(page, 1);
  expect(await field(page).inputValue()).toBe('harbour lights');
  expect(await page.evaluate(() => window.name)).toBe('microphone off');

  await giveEars(page, {});
  await stopClock(page);
  await press(page, 'Search by voice');
  await page.getByText('Speak Now ...').waitFor();
  await page.clock.runFor(3000);
  await page.getByText('Didn’t get any response').waitFor();
  await press(page, 'Try Again');
  await page.getByText('Speak Now ...').waitFor();
  await page.keyboard.press('Escape');
  await heading(page, 'Recommendations').waitFor();
  await page.clock.resume();

  await giveEars(page, { isRefused: true });
  await press(page, 'Search by voice');
  await heading(page, 'Permission Required').waitFor();
  await press(page, 'Open Settings');
  await page.getByText('Allow the microphone for this page').waitFor();
});

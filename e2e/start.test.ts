import { openBrowser } from './support';

const { control, openApp } = openBrowser();

test('the first start shows the intro, then the tabs of the menu', async () => {
  const page = await openApp({ withIntro: true });
  await page.locator('video').waitFor();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await page.getByRole('tab', { name: 'Movies' }).waitFor();
});

test.each([
  // A browser itself repeats a request that got no answer.
  { manner: 'nothing', times: 2 },
  { manner: 500, times: 1 },
  { manner: 'html', times: 1 },
  { manner: 'cut', times: 1 },
])('a start that meets "$manner" says so and can be tried again', async ({ manner, times }) => {
  await control({ fail: { path: 'platform-configs', times, with: manner } });
  const page = await openApp();
  await page.getByRole('button', { name: 'Try Again' }).click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});

test('damaged values in the storage do not keep the app from starting', async () => {
  const page = await openApp();
  await page.evaluate(() => {
    for (const key of ['TOKEN_DETAILS', 'SUBSCRIBER_INFO', 'SELECTED_LANGUAGE']) {
      localStorage.setItem(key, '{"accessTo');
    }
  });
  await page.reload();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});

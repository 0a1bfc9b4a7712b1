/*
 * Checks the security policy that is sent with the app, and the demo page that shows the app in a
 * frame.
 */
import { openBrowser } from './support';

const { openApp, signedIn, url } = openBrowser();

test('only its own site can show the app in a frame, and only its own scripts run', async () => {
  const { headers } = await fetch(`${url()}app/`);
  const policy = headers.get('content-security-policy');
  expect(policy).toContain("frame-ancestors 'self'");
  // One hash must follow `'self'` and end the directive, so an added source such as
  // `'unsafe-inline'` fails the test.
  expect(policy).toMatch(/script-src 'self' 'sha256-[^' ]+';/);
});

test('the device frame of the demo turns for a film, and back', async () => {
  const page = await openApp({ storage: await signedIn() });
  await page.setViewportSize({ width: 1366, height: 768 });
  await page.goto(url());
  const isLandscape = () =>
    page.locator('iframe').evaluate(({ clientWidth, clientHeight }) => clientWidth > clientHeight);
  // A frame locator looks the frame up again at each use, so it still works if the frame loads
  // another page.
  const app = page.frameLocator('iframe');
  const press = (name: string) => app.getByRole('button', { name, exact: true }).click();

  await press('Amani');
  await press('Watch Now: Harbour Lights');
  await app.locator('video').waitFor();
  expect(await isLandscape()).toBe(true);
  await press('Back');
  await app.getByRole('heading', { name: 'Harbour Lights' }).waitFor();
  expect(await isLandscape()).toBe(false);

  // A television always stays in landscape.
  await page.getByText('Television', { exact: true }).click();
  await app.getByRole('button').first().waitFor();
  expect(await isLandscape()).toBe(true);
});

/*
 * Checks where playback begins when another device has already paid, with a real watch history
 * from a demo platform and a mocked navigation.
 */
import { openAboveHome } from '#/navigation/navigationRef';
import { envConfig } from '#/services/environment';
import { installInterceptors } from '#/services/interceptors';
import { keepSession } from '#/services/session';
import { socialLogin } from '#/services/signIn';
import { sendPosition } from '#/services/watching/calls';
import { createDemoPlatform } from '../../../demo/server';
import { watchPaidElsewhere } from './openWanted';

jest.mock('#/navigation/navigationRef');

const platform = createDemoPlatform();

beforeAll(async () => {
  // The address has to be set before the sign-in below, which already sends a request.
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  keepSession(await socialLogin({ socialLoginAccessToken: 'viewer', socialLoginType: 'GOOGLE' }));
});
afterAll(() => platform.close());

const chosen = 'dark-tides-s2-e1';

// The cases share one platform and its history, so the one without any watching has to come first.
test.each([
  ['plays if it was not watched there', 0, chosen],
  ['plays if it was half watched there', 10, chosen],
  [
    'gives way to the viewer’s place in the series if it was watched there to the end',
    19,
    undefined,
  ],
])('after another device has paid, the chosen episode %s', async (_, seconds, episodeId) => {
  if (seconds) await sendPosition({ contentId: chosen, watchDuration: seconds });
  const episode = { contentId: chosen, seasonId: 'dark-tides-s2' };
  await watchPaidElsewhere({ contentId: 'dark-tides', contentType: 'series', episode });
  // An undefined `episodeId` means that the series page opens without a chosen episode, which
  // leaves the choice to the viewer's place in the series.
  expect(openAboveHome).toHaveBeenLastCalledWith(
    'DetailsPage',
    expect.objectContaining({ contentId: 'dark-tides', episodeId, plays: true }),
  );
});

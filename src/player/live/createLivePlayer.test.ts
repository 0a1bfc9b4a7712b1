import { reloadConfiguration } from '#/services/configuration';
import { envConfig } from '#/services/environment';
import { fetchChannelData } from '#/services/guide';
import { installInterceptors } from '#/services/interceptors';
import { keepSession } from '#/services/session';
import { socialLogin } from '#/services/signIn';
import { createDemoPlatform } from '../../../demo/server';
import { createLivePlayer } from './createLivePlayer';

const platform = createDemoPlatform();

beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  await reloadConfiguration();
  keepSession(await socialLogin({ socialLoginAccessToken: 'asha', socialLoginType: 'GOOGLE' }));
});
afterAll(() => platform.close());

async function until(isTrue: () => unknown) {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 5));
}

test('the next programme gets a new session and licence token, but the stream is not reloaded', async () => {
  const channel = await fetchChannelData({ contentId: 'mivo-news' });
  const [programme, next] = channel.channelDay;
  const player = createLivePlayer({ ...channel, isDrm: true }, () => {});
  const source = () => player.playing.get('source');
  const session = () => [...platform.state.catalogue.playing.values()][0]?.token;
  player.start();
  player.showProgramme(programme);
  await until(() => source() && session());
  const before = { source: source(), token: source()?.drm?.authorization, session: session() };

  player.showProgramme(next);
  await until(() => source()?.drm?.authorization !== before.token && session() !== before.session);
  expect(source()).toBe(before.source);
  player.close();
});

test('a retry fetches a new stream address, because the old one may have expired', async () => {
  const channel = await fetchChannelData({ contentId: 'mivo-news' });
  const player = createLivePlayer({ ...channel, playUrls: 'run out' }, () => {});
  player.start();
  const { control$, tryAgain } = player.operations;
  await until(() => control$.get('failure') !== 'NONE');
  tryAgain();
  await until(() => player.playing.get('source'));
  player.close();
});

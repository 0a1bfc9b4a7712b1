/*
 * Tests the live player together with the real service functions, which send their requests to a
 * demo platform started for this file. The tests act as the page and the video view: they call
 * `start`, `showProgramme` and the `videoEvents` themselves, then look at the control store, the
 * source and the platform's sessions. The platform's state is shared, so a test that leaves
 * sessions or delays behind would affect the tests after it.
 */
import platformFlags from '#/platform/flags';
import * as pageClose from '#/platform/pageClose';
import { reloadConfiguration } from '#/services/configuration';
import { envConfig } from '#/services/environment';
import { fetchChannelData } from '#/services/guide';
import { installInterceptors } from '#/services/interceptors';
import { initializePlaybackSession } from '#/services/playbackRights';
import { keepSession } from '#/services/session';
import { socialLogin } from '#/services/signIn';
import { sealContent } from '../../../demo/catalogue/fields';
import { createDemoPlatform } from '../../../demo/server';
import { createLivePlayer } from './createLivePlayer';

const platform = createDemoPlatform();

// The base URL comes first, because the configuration and the sign-in are requested from it.
beforeAll(async () => {
  envConfig.baseUrl = await platform.listen();
  installInterceptors();
  await reloadConfiguration();
  keepSession(await socialLogin({ socialLoginAccessToken: 'asha', socialLoginType: 'GOOGLE' }));
});
afterAll(() => platform.close());

/**
 * Checks every 5 milliseconds and has no limit of its own. A condition that never comes true ends
 * in Jest's timeout.
 */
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
  // There is no source yet, so this only changes the metadata. The first session comes from
  // `start`.
  player.showProgramme(programme);
  await until(() => source() && session());
  // The token is kept separately, because its renewal changes the source in place and
  // `before.source` would show the new one.
  const before = { source: source(), token: source()?.drm?.authorization, session: session() };

  player.showProgramme(next);
  await until(() => source()?.drm?.authorization !== before.token && session() !== before.session);
  // `toBe` compares identity: even an equal copy would make the video view reload the stream.
  expect(source()).toBe(before.source);

  // After midnight the schedule of the new day has to be fetched first.
  const opened = session();
  // The spy still sends the requests, and records only those from here on.
  const sent = jest.spyOn(globalThis, 'fetch');
  // A gap in the guide opens no session, so the two calls together may send just one 'initialize'
  // request.
  player.showProgramme(undefined);
  player.showProgramme(programme);
  await until(() => session() !== opened);
  const addresses = sent.mock.calls.map(([address]) => `${address}`);
  expect(addresses.filter((address) => address.includes('initialize'))).toHaveLength(1);
  player.close();
});

test.each([
  ['', []],
  [' without a guide', [{ path: 'channel-day', times: 1, with: 404 }]],
])(
  'a retry%s fetches a new stream address, because the old one may have expired',
  async (_, failures) => {
    const channel = await fetchChannelData({ contentId: 'mivo-news' });
    platform.state.control.failures = failures;
    // These `playUrls` make the first start fail. That start has also noted the record as played,
    // so `tryAgain` fetches it anew.
    const player = createLivePlayer({ ...channel, playUrls: 'run out' }, () => {});
    player.start();
    const { control$, tryAgain } = player.operations;
    await until(() => control$.get('failure') !== 'NONE');
    tryAgain();
    await until(() => player.playing.get('source'));
    player.close();
  },
);

const openNews = async () =>
  createLivePlayer(await fetchChannelData({ contentId: 'mivo-news' }), () => {});

test('a channel that has played before is retried after any error', async () => {
  const player = await openNews();
  const { control$ } = player.operations;
  const gone = { errorCode: '1001', errorString: 'Not found' };
  player.videoEvents.onError(gone);
  expect(control$.get('failure')).toBe('PLAYBACK_ERROR');
  // A single progress event marks the channel as played. The same error then counts as server
  // trouble and ends in 'ERROR' instead of 'PLAYBACK_ERROR'.
  player.videoEvents.onProgress({ currentTime: 100 });
  player.videoEvents.onError(gone);
  expect(control$.get('failure')).toBe('ERROR');
  player.close();
});

test.each([
  ['a phone', false, 1],
  ['a television, which can play with a delay', true, 0],
])('after the device slept, a channel returns to live on %s', async (_, isTV, jumps) => {
  jest.replaceProperty(platformFlags, 'isTV', isTV as false);
  const now = jest.spyOn(Date, 'now');
  const player = await openNews();
  const seekToLiveEdge = jest.fn();
  player.video.current = { seek() {}, exitPictureInPicture() {}, seekToLiveEdge };
  const { onProgress } = player.videoEvents;
  onProgress({ currentTime: 100, liveEdge: 105 });
  // 170 seconds without progress exceed the usual delay of 30, so the player takes this for an
  // absence.
  now.mockReturnValue(Date.now() + 170_000);
  // The live edge is outdated until the player has fetched the manifest again.
  onProgress({ currentTime: 100, liveEdge: 105 });
  expect(seekToLiveEdge).not.toHaveBeenCalled();
  // The stream is now 175 seconds behind, which causes the seek. The seek also ends the
  // comparison, so the identical second report must not cause another. Before, the outdated edge
  // showed a delay of only 5 seconds.
  onProgress({ currentTime: 101, liveEdge: 276 });
  onProgress({ currentTime: 101, liveEdge: 276 });
  expect(seekToLiveEdge).toHaveBeenCalledTimes(jumps);
  player.close();
  jest.restoreAllMocks();
});

test('a browser page that closes gives its session back, although it plays on until it is gone', async () => {
  const onPageClose = jest.spyOn(pageClose, 'onPageClose');
  const player = await openNews();
  const { playing } = platform.state.catalogue;
  player.start();
  player.showProgramme(undefined);
  await until(() => playing.size);

  // Takes the callback that the player registered first and calls it as a closing page would.
  const [[closePage] = []] = onPageClose.mock.calls;
  closePage?.();
  await until(() => !playing.size);
  const sent = jest.spyOn(globalThis, 'fetch');
  player.videoEvents.onProgress({ currentTime: 100 });
  // Gives promises that are already settled time to run, so that a request sent a little later
  // would be noticed too.
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(sent).not.toHaveBeenCalled();

  // It has stayed open after all.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 11_000);
  // With the clock 11 seconds ahead, progress opens a session again.
  player.videoEvents.onProgress({ currentTime: 111 });
  await until(() => playing.size);
  player.close();
  jest.restoreAllMocks();
});

test('a refused playback session stops the channel, even if the licence token arrives later', async () => {
  const { catalogue, control } = platform.state;
  // Another device plays first, which makes the platform refuse the session of the player below.
  await initializePlaybackSession({ deviceId: 'tablet', contentDtl: sealContent('mivo-news') });
  const channel = await fetchChannelData({ contentId: 'mivo-news' });
  control.delays.push({ path: 'auth-token', milliseconds: 100 });
  const player = createLivePlayer({ ...channel, isDrm: true }, () => {});
  player.start();
  await until(() => player.operations.control$.get('failure') === 'CONCURRENCY');
  // Outlasts the token's delay of 100 milliseconds. `stop` has cancelled the pending fetch by
  // then, so the late token must not bring the source back.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(player.playing.get('source')).toBeUndefined();
  player.close();
  // Removes the tablet's session and the delay, which would otherwise stay for later tests.
  catalogue.playing.clear();
  control.delays = [];
});

test('"Close" below "Playback Restricted" leaves the channel, also in full screen', async () => {
  const onLeave = jest.fn();
  const channel = await fetchChannelData({ contentId: 'mivo-news' });
  const player = createLivePlayer(channel, onLeave);
  const { control$, onBackPress } = player.operations;
  control$.set('fullScreen', true);
  // Without a refusal, the first press only ends full screen.
  onBackPress();
  expect(onLeave).not.toHaveBeenCalled();
  // Full screen is set again, to show that a refusal takes precedence over it.
  control$.assign({ fullScreen: true, failure: 'CONCURRENCY' });
  onBackPress();
  expect(onLeave).toHaveBeenCalledTimes(1);
  player.close();
});

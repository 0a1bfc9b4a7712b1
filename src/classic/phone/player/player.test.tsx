/*
 * Checks the classic player's rules for the next-episode offer, picture quality, audio tracks and
 * advertiser visits. The first two are pure functions tested by table; the others depend on device
 * state that the tests set up themselves.
 */
import { openBrowserAsync, WebBrowserResultType } from 'expo-web-browser';
import platformFlags from '#/platform/flags';
import { attachMediaTypes, supportedMediaTypeStore } from '#/platform/supportedMediaTypes';
import { createOnDemandControl } from '#/player/controlStore';
import type { QualityEntry } from '#/player/tracks/entries';
import { openAdvertiser } from './advertiser';
import { shouldActivateNextEpisodeOverlay } from './NextEpisodeCard';
import { pictureFor } from './qualities';
import { filterSupportedAudioTracks } from './soundTracks';

jest.mock('expo-web-browser');

// Both limits must hold. 950 of 1000 is exactly 0.95, which isn't above the share, and 971 leaves
// 29 seconds, fewer than 30. 580 of 600 passes the share but leaves only 20. For 0 of 0 the
// division gives NaN, so the comparison is false.
test.each([
  [950, 1000, false],
  [951, 1000, true],
  [970, 1000, true],
  [971, 1000, false],
  [580, 600, false],
  [0, 0, false],
])('at second %d of %d the next episode is offered: %s', (position, duration, isOffered) => {
  expect(shouldActivateNextEpisodeOverlay(position, duration)).toBe(isOffered);
});

// 720 falls to 480, the best available, and 100 rises to 240, the lowest. 0 means automatic and
// picks the entry without a height.
test.each([
  [720, 480],
  [360, 360],
  [270, 240],
  [100, 240],
  [0, ''],
])('for a preferred video height of %d the player chooses "%s"', (wanted, seen) => {
  const quality = (height: number | '') => ({ height }) as QualityEntry;
  const offered = (['', 240, 360, 480] as const).map(quality);
  expect(pictureFor(quality(wanted), offered).height).toBe(seen);
});

test('offers the audio tracks that the device can decode, each language once', async () => {
  const track = (index: number, language: string, mediaType: string) => ({
    index,
    language,
    mediaType,
    title: language,
    type: 'language' as const,
  });
  const tracks = [
    track(0, 'eng', 'audio/eac3'),
    track(1, 'eng', 'audio/mp4a-latm'),
    track(2, 'eng', 'audio/mp4a-latm'),
    track(3, 'swa', 'audio/mp4a-latm'),
  ];
  const offered = () => filterSupportedAudioTracks(tracks).map(({ index }) => index);
  // Before the supported types are loaded, nothing is filtered, not even the repeated language.
  expect(offered()).toEqual([0, 1, 2, 3]);
  attachMediaTypes(async () => ['audio/mp4a-latm']);
  await supportedMediaTypeStore.set();
  // Track 0 can't be decoded and track 2 repeats the language of track 1.
  expect(offered()).toEqual([1, 3]);
});

test.each([
  ['continues a film', false],
  ['doesn’t continue a paused film', true],
])('an iPhone %s when the page of an advertiser is closed', async (_what, wasPaused) => {
  jest.replaceProperty(platformFlags, 'isIOS', true);
  const control$ = createOnDemandControl();
  control$.set('isPaused', wasPaused);
  let close = () => {};
  jest.mocked(openBrowserAsync).mockReturnValue(
    new Promise((resolve) => {
      // Keeps the browser open until the test calls `close`, so the state during the visit can be
      // checked.
      close = () => resolve({ type: WebBrowserResultType.CANCEL });
    }),
  );
  const visit = openAdvertiser(control$, 'https://advertiser.example/');
  expect(control$.get('isPaused')).toBe(true);
  close();
  await visit;
  // Playback resumes only if the visit caused the pause.
  expect(control$.get('isPaused')).toBe(wasPaused);
});

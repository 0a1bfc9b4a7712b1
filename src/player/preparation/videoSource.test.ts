/*
 * Checks which addresses count as playable and how an address, its token and the licence details
 * are combined into a source. The expected results hold where `platformFlags.isIOS` is false:
 * there .mpd addresses pass, and the type of the source is 'mpd'.
 */
import { checkVideoStreamUrlIsValid, videoSource } from './videoSource';

// The dot in the token `a.b` must not be mistaken for the start of the extension.
test.each([
  ['https://example.com/film.mpd', true],
  ['https://example.com/film.m3u8', true],
  ['https://example.com/film.mp4', true],
  ['https://example.com/film.mpd?token=a.b', true],
  ['https://example.com/film.MP4', false],
  ['https://example.com/film.mkv', false],
  ['https://example.com/{{contentId}}.mpd', false],
  ['', false],
])('%s can be played: %s', (address, isValid) => {
  expect(checkVideoStreamUrlIsValid(address)).toBe(isValid);
});

test('appends the token to the address, and adds a licence server only to protected streams', () => {
  const playbackUrl = { dash: { playready: 'film.mpd' }, hls: { fairplay: 'film.m3u8' } };
  const credentials = {
    cdnToken: '?token=1',
    authXmlToken: 'proof',
    widevineLicenseServer: 'https://example.com/licence',
  };
  const sourceOf = (drm: boolean) =>
    videoSource({ playbackUrl, drmCredentials: { ...credentials, drm } });
  expect(sourceOf(true)).toMatchObject({
    uri: 'film.mpd?token=1',
    type: 'mpd',
    drm: { licenseServer: 'https://example.com/licence', authorization: 'proof' },
  });
  expect(sourceOf(false)).toMatchObject({ uri: 'film.mpd?token=1', drm: undefined });
});
